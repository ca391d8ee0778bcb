import { expect, vi } from 'vitest';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { BagMrg } from '#game/Manager/BagMrg';
import { Visit } from './Visit';
import { wordsOf } from './words';
import type { TestWorld } from './world';

/** What a screen shows of something that grows. */
interface Climb {
  /** The price of the next step; null at the end. */
  price: () => ItemAmount | null;
  /** Whether the step is to change the first attribute in the list. */
  changesValue?: () => boolean;
}

/** A player who raises what he has, whatever happens to the connection. */
export class GrowthVisit extends Visit {
  /** What he has been told since it was last looked at. */
  private readonly told: string[] = [];

  constructor(world: TestWorld) {
    super(world);
    vi.spyOn(GeneralTips, 'show').mockImplementation(text => void this.told.push(text));
  }

  takeTips(): string[] {
    return this.told.splice(0);
  }

  words(panel: PanelName, path = ''): string[] {
    return wordsOf(path ? this.node(panel, path) : UIMrg.getPanel(panel)!.view);
  }

  /** Loses the connection. Afterwards the screen tells the same. */
  async reconnect(panel: PanelName): Promise<void> {
    const before = this.words(panel);
    await this.world.reconnect();
    this.world.game.run(0.2);
    expect(this.words(panel)).toEqual(before);
  }

  /**
   * Raises what a screen shows to its end: first without the price, then with it, and with a lost connection before
   * every step, for which he taps twice. What the screen has promised must have come. Answers how many steps it took.
   */
  async climb(panel: PanelName, { price, changesValue = () => true }: Climb): Promise<number> {
    const value = 'level/attrs/uiAttributeItem/layout';
    const seen = () => this.text(panel, `${value}/cur/txtValue`);
    let steps = 0;
    for (let cost = price(); cost; cost = price()) {
      const words = this.words(panel, 'level');
      if (cost.some(([id, count]) => BagMrg.ins.getCount(id) < count)) {
        await this.pressIn(panel, 'level/btnUpgrade');
        expect(this.takeTips()).toEqual([expect.stringMatching(/ 数量不足$/)]);
        expect(this.words(panel, 'level')).toEqual(words);
        await this.world.give(cost);
      }
      await this.reconnect(panel);
      // Where a step changes nothing, there is no next value to see.
      const hasNext = UIMrg.getPanel(panel)!.getNode(`${value}/next`) !== null;
      const promised = hasNext && changesValue() ? this.text(panel, `${value}/next/txtValue`) : seen();
      const show = vi.spyOn(UIMrg, 'show');
      await this.pressTwiceIn(panel, 'level/btnUpgrade');
      expect(this.takeTips()).toEqual([]);
      expect(show).toHaveBeenCalledWith('UpgradeSucceed', expect.any(Number));
      show.mockRestore();
      expect(seen()).toBe(promised);
      steps++;
    }
    expect(['btnUpgrade', 'expend'].map(name => this.node(panel, `level/${name}`).active)).toEqual([
      false,
      false,
    ]);
    return steps;
  }
}
