import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { say } from '#core/Utils/say';
import { LoginMrg } from '../../Manager/LoginMrg';
import { type ServerEntry, ServerStatus } from '../../Protocol/LoginCentre';

/** How a server's state is shown, and why the server cannot be entered. */
interface ServerState {
  /** On the login screen: the state in words, their colour and the colour of their outline. */
  words?: [text: string, color: number, outline: number];
  /** In the list of servers. */
  icon: string;
  refusal?: string;
}

const STATES: Partial<Record<number, ServerState>> = {
  [ServerStatus.Maintenance]: {
    words: ['维护', 0xa7b9d3, 0x044496],
    icon: 'state1',
    refusal: '服务器维护中',
  },
  [ServerStatus.Full]: { words: ['爆满', 0xfd7655, 0xbd3c1f], icon: 'state1', refusal: '服务器已爆满' },
  [ServerStatus.Smooth]: { words: ['流畅', 0xa9fb7f, 0x367d2d], icon: 'state3' },
  4: { icon: 'state2' },
  5: { icon: 'state2' },
  [ServerStatus.New]: { icon: 'state3' },
};

export function stateOf(server: ServerEntry): ServerState | undefined {
  return STATES[server.status];
}

/** What a touch on a server does, wherever it is shown. */
export function chooseServer(server: ServerEntry): void {
  const refusal = stateOf(server)?.refusal;
  if (refusal) GeneralTips.show(say(refusal));
  else if (server.status === ServerStatus.Smooth) LoginMrg.ins.loginToGame(server);
}
