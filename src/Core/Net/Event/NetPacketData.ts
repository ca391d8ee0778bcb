import { LangCfg } from '../../Config/LangCfg';
import { say } from '../../Utils/say';

/** The event that is emitted for the packets of a command. */
export type CommandEvent = `cmd:0x${string}`;

/** "cmd:0x" and the command's number in at least four hexadecimal digits. */
export function formatCmdName(cmd: number): CommandEvent {
  return `cmd:0x${cmd.toString(16).toUpperCase().padStart(4, '0')}`;
}

/** One received packet. */
export class NetPacketData {
  constructor(
    readonly cmd: number,
    readonly stamp: number,
    readonly body: any,
  ) {}

  get type(): CommandEvent {
    return formatCmdName(this.cmd);
  }

  get isError(): boolean {
    return this.errorCode !== null;
  }

  get errorCode(): number | null {
    return this.body?.errCode ?? null;
  }

  /** The server's explanation of a refusal, for the player. */
  get error(): string | null {
    if (this.body == null) return null;
    const code = this.errorCode ?? 0;
    return code > 0 ? LangCfg.ins.getContent(code) : this.body.errMsg == null ? null : say(this.body.errMsg);
  }
}

declare module '../../Base/AbsObject' {
  interface ObjectEvents {
    [event: CommandEvent]: [body: any, stamp: number];
  }
}
