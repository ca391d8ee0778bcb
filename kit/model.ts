import { vi } from 'vitest';
import { ConfigData } from '#core/Config/ConfigData';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import type { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { packArchives } from '../tools/tables/pack';
import { readTables } from '../tools/tables/readTables';
import { type Headless, installHeadless } from './headless';
import { push } from './push';

type Rows = Record<string, Record<string, unknown>[]>;

/**
 * A client without screens and without a server. The test plays the part of the server, and whatever managers send and
 * show is recorded. For single managers; `TestWorld` is for whole stories.
 */
export class TestModel {
  readonly game: Headless = installHeadless();
  private readonly requests: [command: Command, body: object][] = [];
  private readonly texts: string[] = [];
  private readonly panels: [name: string, data: unknown][] = [];

  /** Columns that are missing in a table are empty. */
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

  /** Delivers a reply or push, with the fields that the test needs. */
  tell<C extends keyof Replies>(command: C, body: Partial<Replies[C]>): void {
    push(command, body as Replies[C]);
  }

  /** The requests since the last call. */
  takeRequests(): [command: Command, body: object][] {
    return this.requests.splice(0);
  }

  /** The toasts since the last call. */
  takeTexts(): string[] {
    return this.texts.splice(0);
  }

  /** The panels that were opened since the last call, with their data. */
  takePanels(): [name: string, data: unknown][] {
    return this.panels.splice(0);
  }
}
