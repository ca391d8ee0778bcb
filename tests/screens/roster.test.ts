import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { GameClient } from '#core/Net/GameClient';
import { Node } from '#engine/Scene/Node';
import { BattleCfg } from '#game/Config/BattleCfg';
import type { BattleUnit } from '#game/Info/BattleUnit';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { PetBattleInfo } from '#game/Info/PetBattleInfo';
import { CardMrg } from '#game/Manager/CardMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { RoleMrg } from '#game/Manager/RoleMrg';
import { CardMenuVo } from '#game/Module/Card/Vo/CardMenuVo';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import '#game/modules';
import { wordsOf } from '#kit/reading/words';
import { GrowthVisit } from '#kit/visit/GrowthVisit';
import { tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';

const ARCHER = 102;
const MONK = 104;
const FOX = 301;
const OWL = 302;
const CAT = 303;

let world: TestWorld;
let player: GrowthVisit;

beforeAll(async () => {
  world = await TestWorld.open();
  player = new GrowthVisit(world);
});

beforeEach(async () => {
  UIMrg.closeAll();
  await world.pass(1000);
  expect(player.takeTips()).toEqual([]);
});

afterAll(() => world.close());

/** Finds the cell that shows a name. */
function cellOf(roster: PanelName, name: string): Node {
  const lists = ['battles', 'scrollView/view/content/acquire', 'scrollView/view/content/noacquire'];
  const cells = lists.flatMap(list => player.node(roster, `${list}/layout`).children);
  return cells.find(cell => wordsOf(cell).includes(name))!;
}

type Member = { name: string; isBattle: boolean };

/** Swaps somebody into a full line-up, takes him out and puts him back. */
async function changeLineup(
  roster: 'CardPanel' | 'PetPanel',
  menu: 'CardMenuPanel' | 'PetMenuPanel',
  up: Member,
  down: Member,
): Promise<void> {
  const lists = player.node(roster, 'scrollView');
  const tapMenu = async (button: string) => {
    await player.press(cellOf(roster, up.name));
    await player.pressIn(menu, `root/${button}`);
  };
  await tapMenu('btnBattle');
  expect([lists.active, up.isBattle]).toEqual([false, false]);
  // A touch beside the slots ends the wait, one on a slot swaps.
  await player.pressIn(roster, 'swapNode');
  expect([lists.active, up.isBattle]).toEqual([true, false]);
  await tapMenu('btnBattle');
  await player.reconnect(roster);
  await player.press(cellOf(roster, down.name));
  expect([lists.active, up.isBattle, down.isBattle]).toEqual([true, true, false]);

  await player.reconnect(roster);
  await tapMenu('btnRemove');
  expect([up.isBattle, player.takeTips()]).toEqual([false, ['已下阵']]);
  await tapMenu('btnBattle');
  expect([up.isBattle, player.takeTips()]).toEqual([true, ['上阵成功']]);
  expect(wordsOf(player.node(roster, 'battles'))).toContain(up.name);
}

describe('cards', () => {
  const monk = () => CardMrg.ins.getInfo(MONK)!;
  const unit = () => CardBattleInfo.create(BattleCfg.ins.getDataByLevel(MONK)!);

  test('a card is won, raised to the end, deployed, and fights with what it has got', async () => {
    await player.show('CardPanel');
    const { name } = monk();
    await player.press(cellOf('CardPanel', name));
    const first = unit().attr.atk;
    const steps = await player.climb('CardInfoPanel', {
      price: () => (monk().isMaxLevel ? null : monk().levelUp),
    });
    expect([steps, monk().level]).toEqual([monk().level, steps]);
    expect(unit().attr.atk - first).toBeGreaterThan(monk().data.atk / 2);

    await player.pressIn('CardInfoPanel', 'bottom/btnExit');
    await changeLineup('CardPanel', 'CardMenuPanel', monk(), CardMrg.ins.getInfo(ARCHER)!);
  });

  test('a menu gives way to that of the card touched next, and opens only with room beneath', async () => {
    await world.order('cards 1');
    await player.show('CardPanel');
    const menu = () =>
      UIMrg.isShowPanel('CardMenuPanel') ? UIMrg.getPanel('CardMenuPanel')!.getData()!.info : null;
    const [first, , , second] = player.node('CardPanel', 'scrollView/view/content/acquire/layout').children;
    await player.press(first);
    const touched = menu();
    expect(touched).not.toBeNull();
    await player.press(second);
    expect(menu()).not.toBe(touched);
    expect(wordsOf(second)).toContain(menu()!.name);

    const { root } = UIMrg;
    const cell = new Node('cell');
    root.addChild(cell);
    const opensAt = (height: number) => {
      UIMrg.close('CardMenuPanel');
      cell.y = height - root.height / 2;
      UIMrg.show('CardMenuPanel', new CardMenuVo(cell, monk(), []));
      world.game.run(0.3);
      return menu() !== null;
    };
    expect([opensAt(224), opensAt(225)]).toEqual([false, true]);
    cell.destroy();
  });

  test('the screen follows what the server has made of a card while the connection was lost', async () => {
    await player.show('CardPanel');
    await player.press(cellOf('CardPanel', monk().name));
    await player.pressIn('CardMenuPanel', 'root/btnInfo');
    world.role.cards.find(({ id }) => id === MONK)!.lv = 2;
    await world.reconnect();
    world.game.run(0.2);
    expect(player.text('CardInfoPanel', 'dibantu/txtLevel')).toMatch(/等级2$/);
    expect(wordsOf(cellOf('CardPanel', monk().name))).toContain('2');
  });
});

describe('pets', () => {
  const pet = (id: number) => PetMrg.ins.getPet(id)!;

  test('a pet is won, raised through its stages to the end, deployed, and fights with what it has got', async () => {
    await player.show('PetPanel');
    const [fox, owl, cat] = [FOX, OWL, CAT].map(pet);
    await player.press(cellOf('PetPanel', fox.name));
    const isStage = () => fox.getUpgradeType() === UpgradeType.STAGE;
    await player.climb('PetInfoPanel', {
      price: () => (fox.isMax ? null : isStage() ? fox.nextStage!.costChip : fox.costChip),
      changesValue: () => !isStage(),
    });
    await player.pressIn('PetInfoPanel', 'bottom/btnExit');

    for (const other of [owl, cat]) {
      await world.give(other.costChip);
      await player.press(cellOf('PetPanel', other.name));
      await player.pressIn('PetInfoPanel', 'level/btnUpgrade');
      await player.pressIn('PetInfoPanel', 'bottom/btnExit');
      await player.press(cellOf('PetPanel', other.name));
      await player.pressIn('PetMenuPanel', 'root/btnBattle');
    }
    expect(player.takeTips()).toEqual(['上阵成功', '上阵成功']);
    await changeLineup('PetPanel', 'PetMenuPanel', fox, owl);
    RoleMrg.ins.start(PlayerMrg.ins.chapter);
    const [info] = RoleMrg.ins
      .getRole(PlayerMrg.ins.rid)!
      .battlePets.map(({ data }) => PetBattleInfo.create(data));
    const unit = { type: ActorType.Pet, rid: PlayerMrg.ins.rid, info } as unknown as BattleUnit;
    const { incDmg, crit } = RoleMrg.ins.getExtraAttr(unit);
    // Two of its stages make it hit harder, one more surely.
    expect([info.attr.atk, incDmg, crit]).toEqual([fox.data.atk, 70, 15]);
  });
});

async function pressPlus(roster: PanelName): Promise<string[]> {
  const slots = player.node(roster, 'battles/layout').children;
  await player.press(slots.find(slot => slot.find('unused/unlock')!.live)!);
  return player.takeTips();
}

test.each([
  ['CardPanel', () => CardMrg.ins.execute(null, CardMrg.ins.slots[0].card)],
  ['PetPanel', () => PetMrg.ins.execute(null, PetMrg.ins.battles[0])],
] as const)('the plus of a free slot of %s calls somebody who waits', async (roster, withdraw) => {
  await player.show(roster);
  const count = () => player.text(roster, 'battles/title/txtCount');
  const before = count();
  withdraw();
  await world.settle();
  world.game.run(0.2);
  expect(count()).not.toBe(before);
  expect([await pressPlus(roster), count()]).toEqual([['上阵成功'], before]);
});

test('without a connection nobody hears of a change that will not come', async () => {
  await player.show('CardPanel');
  const [{ card }] = CardMrg.ins.slots;
  await player.press(cellOf('CardPanel', card!.name));
  world.server.world.presenceOf(world.role.rid)!.drop();
  await world.until(() => !GameClient.ins.connected);
  tap(player.node('CardMenuPanel', 'root/btnRemove'));
  expect([PetMrg.ins.execute(null, PetMrg.ins.battles[0]), player.takeTips()]).toEqual([false, []]);
  await world.settle();
});

test('without a connection a free slot does not count as taken', async () => {
  await player.show('CardPanel');
  const { card } = CardMrg.ins.slots[0];
  CardMrg.ins.execute(null, card);
  await world.settle();
  world.game.run(0.2);
  await player.press(cellOf('CardPanel', card!.name));
  world.server.world.presenceOf(world.role.rid)!.drop();
  await world.until(() => !GameClient.ins.connected);
  tap(player.node('CardMenuPanel', 'root/btnBattle'));
  expect(player.node('CardPanel', 'swapNode').active).toBe(false);
  await world.reconnect();
  CardMrg.ins.execute(card, null);
  await world.settle();
});

test('the plus says so when nobody waits, and then the tab does not call', async () => {
  await player.show('MainPanel');
  await player.show('ChapterPanel');
  const isCalling = () => player.node('MainPanel', 'bottomCom/layout/btnCard/flag').active;
  const { cards } = world.role;
  CardMrg.ins.execute(null, CardMrg.ins.slots[0].card);
  await world.settle();
  expect(isCalling()).toBe(true);
  world.role.cards = world.role.cards.filter(({ slot }) => slot > 0);
  await world.reconnect();
  expect(isCalling()).toBe(false);
  UIMrg.closeAll();
  await player.show('CardPanel');
  expect(await pressPlus('CardPanel')).toEqual(['没有可上阵的英雄，先激活或招募一位吧']);

  // Whoever can be won is shown instead.
  const monk = CardMrg.ins.getInfo(MONK)!;
  await world.give(monk.levelUp);
  expect([await pressPlus('CardPanel'), UIMrg.isShowPanel('CardInfoPanel')]).toEqual([[], true]);
  UIMrg.getPanel('MainPanel')!.btnBattle.selected = true;
  expect(isCalling()).toBe(true);
  world.role.cards = cards;
  await world.reconnect();
});
