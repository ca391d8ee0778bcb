import { vi } from 'vitest';
import { type DataOf, type PanelName, UIMrg } from '#core/Manager/UIMrg';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { CardMrg } from '#game/Manager/CardMrg';
import { Beginner } from '../battle/Beginner';
import type { TestWorld } from '../world';
import { centreOf, tap, tapAt } from './tap';

/** Milliseconds until an order is paid. */
export const PAYING = 3000;
/** Seconds until a screen is still. */
const REST = 0.4;

/** A player who uses screens: opens, presses and reads them by the names of their nodes. */
export class Visit {
  /** The result of the last fight. */
  lastWon = false;

  constructor(protected readonly world: TestWorld) {}

  /** Waits until a screen has been opened. */
  async see(name: PanelName): Promise<void> {
    await this.world.until(() => UIMrg.isShowPanel(name), name);
    await this.rest();
  }

  async show<Name extends PanelName>(name: Name, data: DataOf<Name> | null = null): Promise<void> {
    UIMrg.show(name, data);
    await this.see(name);
  }

  node(name: PanelName, path: string): Node {
    const found = UIMrg.getPanel(name)?.getNode(path);
    if (!found) throw new Error(`${name} has no ${path}`);
    return found;
  }

  text(name: PanelName, path: string): string {
    const node = this.node(name, path);
    return (node.getComponent(Label) ?? node.getComponent(RichText))!.text;
  }

  /** Presses something, and waits for the server and the end of animations. */
  async press(target: Node): Promise<void> {
    // Rewards cover everything else until they are closed.
    UIMrg.close('GainPanel');
    tap(target);
    await this.rest();
  }

  /** Presses a button that sells something for money, and waits until it is paid. */
  async buy(button: Node): Promise<void> {
    await this.press(button);
    await this.world.pass(PAYING);
  }

  async pressIn(name: PanelName, path: string): Promise<void> {
    await this.press(this.node(name, path));
  }

  /**
   * Presses twice on a slow line, before the server can answer. The second time is a double tap, whose second half is only
   * noticed after the answer.
   */
  async pressTwice(target: Node): Promise<void> {
    UIMrg.close('GainPanel');
    tap(target);
    this.world.game.run(0.5);
    const place = centreOf(target);
    const { now } = this.world.game;
    tapAt(place);
    await this.rest();
    tapAt(place, now + 300);
    await this.world.settle();
  }

  async pressTwiceIn(name: PanelName, path: string): Promise<void> {
    await this.pressTwice(this.node(name, path));
  }

  /** Presses, and loses the connection after the server has handled the request, but before the answer arrives. */
  async pressAndLose(target: Node): Promise<void> {
    const { switches } = this.world.server.world;
    const { profile, ...rest } = this.world.role;
    const before = JSON.stringify(rest);
    UIMrg.close('GainPanel');
    switches.delay = 300;
    tap(target);
    // The request may come from a panel that has yet to open.
    this.world.game.run(0.1);
    await vi.waitUntil(() => JSON.stringify({ ...this.world.role, profile: undefined }) !== before);
    switches.delay = 0;
    await this.world.reconnect();
    this.world.game.run(0.5);
  }

  /** Gets every hero at a level, and fills the empty slots of the line-up. */
  async fillLineup(level = 1): Promise<void> {
    await this.world.order(`cards ${level}`);
    for (const card of CardMrg.ins.items) {
      if (card.isBattle || !CardMrg.ins.slots.some(slot => slot.isOpen && !slot.card)) continue;
      CardMrg.ins.execute(card, null);
      await this.world.settle();
    }
  }

  /** Fights a battle to its end and leaves its result. */
  async fight(): Promise<void> {
    await this.see('BattlePanel');
    const wait = async (seconds: number) => {
      this.world.game.run(seconds);
      await this.world.settle();
    };
    await new Beginner(wait).play();
    await wait(2);
    const { win, awards } = UIMrg.getPanel('BattleResultPanel')!.getData()!;
    const way = awards.length > 0 ? 'btnReceive' : 'btnExit';
    this.lastWon = win;
    await this.pressIn('BattleResultPanel', `root/bottom/${way}`);
  }

  private async rest(): Promise<void> {
    this.world.game.run(REST);
    await this.world.settle();
    this.world.game.run(REST);
  }
}
