import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ItemType } from '#game/Config/Ids/ItemType';
import type { FabaoInfo } from '#game/Info/FabaoInfo';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import { toldTips } from '#kit/reading/told';
import { TestWorld } from '#kit/world';

/** A crown of good quality. */
const CROWN = 60015;
const SKIN = 102;

let world: TestWorld;
const texts = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
});

/** The server agrees when a new login tells just what the client knows. */
afterEach(async () => {
  const before = structuredClone(state());
  await world.reconnect();
  expect(state()).toEqual(before);
  expect(texts.splice(0)).toEqual([]);
});

afterAll(() => world.close());

function state(): object {
  const { level, artifact, formation, fabaos, skins, skin } = HeroMrg.ins;
  return {
    cards: CardMrg.ins.items.map(card => [card.cardId, card.level, card.isBattle, card.jobAddition?.id]),
    slots: CardMrg.ins.slots.map(slot => slot.card?.cardId),
    king: [level.id, skin?.fashionId, skins.map(({ level }) => level)],
    treasures: [...artifact, ...formation].map(info => [info.id, info.level.level, info.stage?.stage]),
    equipment: fabaos.map(({ level, fabao }) => [level, fabao?.id, fabao?.ext]),
    pets: PetMrg.ins.pets.map(pet => [pet.petId, pet.level, pet.stage?.stage, pet.slot]),
    pieces: pieces().map(({ id, ext }) => [id, ext]),
  };
}

const pieces = () => BagMrg.ins.getItemsByType(ItemType.Fabao) as FabaoInfo[];

async function ask(request: () => void): Promise<void> {
  request();
  await world.settle();
}

/** Buys something, and checks that exactly the price was paid. */
async function buy(price: ItemAmount | null, request: () => void): Promise<void> {
  const counts = () => price!.map(([id]) => BagMrg.ins.getCount(id));
  const before = counts();
  await world.give(price!);
  await ask(request);
  expect(counts()).toEqual(before);
}

test('cards join, grow and change places', async () => {
  const cards = CardMrg.ins;
  const [monk, archer] = [104, 102].map(id => cards.getInfo(id)!);
  expect(cards.slots.map(slot => slot.card?.cardId)).toEqual([
    102,
    105,
    108,
    undefined,
    undefined,
    undefined,
  ]);
  await buy(monk.levelUp, () => monk.upgrade());
  await buy(monk.levelUp, () => monk.upgrade());
  await ask(() => cards.execute(monk, archer));
  expect([monk.level, monk.isBattle, cards.slots[0].card]).toEqual([2, true, monk]);
  await ask(() => cards.execute(null, monk));
  await ask(() => cards.execute(archer, null));
  expect(cards.slots[0].card).toBe(archer);
});

test('the king and his treasures grow, stage by stage, for the price that is shown', async () => {
  const king = HeroMrg.ins;
  await buy(king.level.costChip, () => king.upgrade());
  expect(king.level.id).toBe(2);

  const [weapon] = king.artifact;
  const [chart] = king.formation;
  while (weapon.level.level < 11) await buy(weapon.price, () => king.artifactUpgrade(weapon));
  while (chart.level.level < 11) await buy(chart.price, () => king.formationUpgrade(chart));
  expect([weapon.stage?.stage, chart.stage?.stage]).toEqual([1, 1]);

  const skin = king.skins.find(({ fashionId }) => fashionId === SKIN)!;
  await buy(skin.costChip, () => king.upgradeSkin(SKIN));
  await ask(() => king.dressSkin(SKIN));
  expect(king.skin).toBe(skin);
});

test('what cannot be paid for, or is not owned, is refused', async () => {
  const king = HeroMrg.ins;
  const before = structuredClone(state());
  await ask(() => king.artifactUpgrade(king.artifact[0]));
  await ask(() => king.dressSkin(103));
  await ask(() => GameClient.ins.send(Command.CardBattleReq, { upId: 120, downId: 102 }));
  await ask(() => GameClient.ins.send(Command.PetBattleReq, { upId: 301, downId: 0 }));
  expect(texts.splice(0)).toHaveLength(4);
  expect(state()).toEqual(before);
});

test('pets join, grow, and two of them fight', async () => {
  const pets = PetMrg.ins;
  const [first, second, third] = pets.pets;
  for (const pet of [first, second, third]) await buy(pet.costChip, () => pets.upgradeLevelCmd(pet));
  while (first.getUpgradeType() === UpgradeType.LEVEL)
    await buy(first.costChip, () => pets.upgradeLevelCmd(first));
  await buy(first.nextStage!.costChip, () => pets.upgradeStageCmd(first));
  expect([first.level, first.stage?.stage]).toEqual([10, 1]);

  await ask(() => pets.execute(first, null));
  await ask(() => pets.execute(second, null));
  expect(pets.execute(third, null)).toBe(false);
  await ask(() => pets.execute(third, first));
  expect(pets.battles).toEqual([third, second]);
});

test('equipment is worn, strengthened, refined and broken up', async () => {
  const king = HeroMrg.ins;
  const [place] = king.fabaos;
  await world.give([[CROWN, 2]]);
  const [first, second] = pieces();
  // New pieces have the king's level.
  expect([first.ext?.lv, first.ext?.rfId1?.length]).toEqual([king.level.id, expect.any(Number)]);
  await ask(() => king.wearFabao(first, null));
  await ask(() => king.wearFabao(second, place.fabao));
  expect([place.fabao, pieces().map(({ id }) => id)]).toEqual([second, [first.id]]);
  await buy(place.consume, () => king.upgradeFabao(0));

  const refine = () => buy(second.refinePrice, () => king.refineFabao(second.id));
  const { id } = second;
  while (!second.ext!.nrfId2!.length) await refine();
  await ask(() => king.refineReplaceFabao(id));
  const [special] = second.ext!.rfId2!;
  await ask(() => king.refineLockFabao(id, special));
  await refine();
  expect([second.ext!.lockId, second.ext!.nrfId2![0]]).toEqual([[special], special]);

  await ask(() => BagMrg.ins.recoveryItem([first.id]));
  expect(pieces()).toEqual([]);
});
