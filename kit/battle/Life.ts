import { deployment } from '#core/deployment';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameClient } from '#core/Net/GameClient';
import '#game/modules';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { loadTables } from '../../server/tables';
import { openOnline, TestClient } from '../TestClient';
import { tap } from '../visit/tap';
import { Beginner } from './Beginner';
import { openBattles } from './openBattles';

/** The data that remains on a device when the page is closed. */
export interface Device {
  texts: ReadonlyMap<string, string>;
  /** The time that it shows. */
  now: number;
}

const FRAMES = 6;

/** One run of the game, from its start until the page is closed. Each run needs freshly loaded modules. */
export class Life {
  private constructor(private readonly client: TestClient) {}

  static async begin(address: string, { texts, now }: Device): Promise<Life> {
    Object.assign(deployment, { serverHosts: [address], logUrl: `${address}/api/` });
    loadTables('build/resources');
    const client = new TestClient(openOnline('tester'));
    const { game } = client;
    for (const [name, text] of texts) game.storage.texts.set(name, text);
    game.now = now;
    await client.logIn();
    openBattles();
    await client.hear();
    return new Life(client);
  }

  get device(): Device {
    const { storage, now } = this.client.game;
    return { texts: storage.texts, now };
  }

  /** Whether the result is being reported to the server. */
  get isReporting(): boolean {
    return SceneMrg.ins.endReport.isOpen;
  }

  /** Resumes the interrupted battle; returns false if the game does not offer it. */
  async resume(): Promise<boolean> {
    UIMrg.show('MainPanel');
    await this.client.until(() => UIMrg.isShowPanel('MainPanel'), 'the main screen');
    await this.wait(0.5);
    if (!UIMrg.isShowPanel('AlertPanel')) return false;
    this.press('AlertPanel', 'root/bottom/btnConfirm');
    await this.client.until(() => UIMrg.isShowPanel('BattlePanel'), 'the battle');
    return true;
  }

  async enter(): Promise<void> {
    SceneMrg.ins.enterScene(1);
    await this.client.until(() => UIMrg.isShowPanel('BattlePanel'), 'the battle');
  }

  /**
   * Plays until the result is shown. `onTime` is called every tenth of a second, and may stop it by throwing an error.
   */
  async play(onTime: () => Promise<void>): Promise<number> {
    const wait = async (seconds: number) => {
      for (let frames = Math.round(seconds * 60); frames > 0; frames -= FRAMES) {
        this.client.game.step(FRAMES);
        await onTime();
      }
      await this.client.until(() => GameClient.ins.connected, 'the next connection');
      await this.client.hear();
    };
    await new Beginner(wait).play();
    const { awards } = UIMrg.getPanel('BattleResultPanel')!.getData()!;
    return awards.find(([id]) => id === 1)?.[1] ?? 0;
  }

  async leaveResult(): Promise<void> {
    await this.wait(2);
    UIMrg.close('BattleResultPanel');
    await this.wait(0.5);
  }

  private async wait(seconds: number): Promise<void> {
    this.client.game.run(seconds);
    await this.client.hear();
  }

  private press(panel: 'AlertPanel', path: string): void {
    tap(UIMrg.getPanel(panel)!.getNode(path)!);
  }
}
