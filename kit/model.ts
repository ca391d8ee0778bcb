import { vi } from 'vitest';
import { ConfigData } from '#core/Config/ConfigData';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import type { Command } from '#core/Net/Command';
import { formatCmdName } from '#core/Net/Event/NetPacketData';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { packArchives } from '../tools/tables/pack';
import { readTables } from '../tools/tables/readTables';
import { type Headless, installHeadless } from './headless';

type Rows = Record<string, Record<string, unknown>[]>;

/**
 * A client without screens and without a server: the test plays the server's part, and what managers send, say
 * and show is taken down. For one manager by itself; whole stories are told with `TestWorld`.
 */
export class TestModel {
  readonly game: Headless = installHeadless();
  private readonly requests: [command: Command, body: object][] = [];
  private readonly texts: string[] = [];
  private readonly panels: [name: string, data: unknown][] = [];

  /** Columns that a table does not name are empty. */
  constructor(tables: Rows) {
    const source = readTables('', [{ file: 'test', tables: () => tables }]);
    if (source.faults.length > 0) throw new Error(source.faults.join('\n'));
    ConfigData.init(packArchives(source).data);
    vi.spyOn(GameClient.ins, 'send').mockImplementation((command, body = {}) => {
      this.requests.push([command, body]);
      return this.requests.length;
    });
    vi.spyOn(GeneralTips, 'show').mockImplementation(text => void this.texts.push(text));
    vi.spyOn(UIMrg, 'show').mockImplementation((panel, data) => {
      this.panels.push([String(panel), data]);
    });
  }

  /** A reply or push of the server, with as much in it as the test needs. */
  tell<C extends keyof Replies>(command: C, body: Partial<Replies[C]>): void {
    GameClient.ins.emit(formatCmdName(command), body, 0);
  }

  /** The requests since the last look. */
  takeRequests(): [command: Command, body: object][] {
    return this.requests.splice(0);
  }

  /** The toasts since the last look. */
  takeTexts(): string[] {
    return this.texts.splice(0);
  }

  /** The panels that were opened since the last look, with their data. */
  takePanels(): [name: string, data: unknown][] {
    return this.panels.splice(0);
  }
}
