import { expect, vi } from 'vitest';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { BagMrg } from '#game/Manager/BagMrg';
import { wordsOf } from '../reading/words';
import type { TestWorld } from '../world';
import { Visit } from './Visit';

/** How a screen shows something that can be upgraded. */
interface Climb {
  /** The price of the next step; null after the last one. */
  price: () => ItemAmount | null;
  /** Whether the step should change the first attribute in the list. */
  changesValue?: () => boolean;
}

/** A player who upgrades things, even with a bad connection. */
export class GrowthVisit extends Visit {
  /** The texts shown since they were last checked. */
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

  /** Loses the connection, and checks that the screen shows the same afterwards. */
  async reconnect(panel: PanelName): Promise<void> {
    const before = this.words(panel);
    await this.world.reconnect();
    this.world.game.run(0.2);
    expect(this.words(panel)).toEqual(before);
  }

  /**
   * Upgrades what a screen shows until the last step, and returns the number of steps. Each one is tried without the
   * price first, then with a double tap after a lost connection. The result must be the one that the screen announced.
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
      // If a step changes nothing, no next value is shown.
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
