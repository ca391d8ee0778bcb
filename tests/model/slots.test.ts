import { expect, onTestFinished, test } from 'vitest';
import { Command } from '#core/Net/Command';
import { CardMrg } from '#game/Manager/CardMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { TestWorld } from '#kit/world';

/** Chapters whose wins open all slots for heroes. */
const LAST_OPENER = 6;

test('whoever has spent everything can still fill each slot that a win opens', async () => {
  const world = await TestWorld.open();
  onTestFinished(() => world.close());
  for (let sid = 1; sid <= LAST_OPENER; sid++) {
    await world.ask(Command.FbStartReq, { sid });
    await world.ask(Command.FbEndReq, { sid, win: 1, round: 1, harm: 0 });
    for (const card of CardMrg.ins.items.filter(({ own, canUpgrade }) => !own && canUpgrade)) {
      card.upgrade();
      await world.settle();
      CardMrg.ins.execute(card, null);
      await world.settle();
    }
    expect(SceneMrg.ins.checkFbCost(PlayerMrg.ins.chapter, true), `after chapter ${sid}`).toBe(true);
    world.role.belongings.bag = [];
    await world.reconnect();
  }
  expect(CardMrg.ins.getDeployedIds().length).toBe(6);
});
