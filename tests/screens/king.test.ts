import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { HeroCfg } from '#game/Config/HeroCfg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import '#game/modules';
import { GrowthVisit } from '#kit/visit/GrowthVisit';
import { TestWorld } from '#kit/world';
import { giftToArcher } from './giftToArcher';

const FIRST_SKIN = 101;
const FROST_SKIN = 102;

let world: TestWorld;
let player: GrowthVisit;
let king: HeroMrg;

beforeAll(async () => {
  world = await TestWorld.open();
  player = new GrowthVisit(world);
  king = HeroMrg.ins;
  // His treasures open in the course of the campaign.
  await world.order('chapter 12');
});

beforeEach(async () => {
  UIMrg.closeAll();
  await world.pass(1000);
  expect(player.takeTips()).toEqual([]);
});

afterAll(() => world.close());

test('the king is raised to his last level, and goes into battle with it', async () => {
  await player.show('HeroPanel');
  const steps = await player.climb('HeroPanel', {
    price: () => (king.level.id < HeroCfg.ins.maxId ? king.level.costChip : null),
  });
  expect([steps + 1, king.level.id, giftToArcher().level]).toEqual(Array(3).fill(HeroCfg.ins.maxId));
  expect(player.text('HeroPanel', 'dibantu/txtLabel')).toBe(`国王 ${HeroCfg.ins.maxId}级`);
});

test.each([
  ['ShenBingPanel', 'btnShenBing', () => king.artifact],
  ['ZhenFaPanel', 'btnZhenFa', () => king.formation],
] as const)(
  '%s: a treasure is activated and raised through its stages to the end',
  async (panel, way, list) => {
    const before = giftToArcher().atk;
    await player.show('HeroPanel');
    await player.pressIn('HeroPanel', `level/${way}`);
    await player.see(panel);
    const [first, second] = list();
    const stages = () =>
      player.node(panel, 'level/scroll/view/content').children.map(line => line.find('imgLock')!.active);
    expect(stages()).toEqual([true, true, true, true]);
    const steps = await player.climb(panel, {
      price: () => first.price,
      changesValue: () => first.getUpgradeType() !== UpgradeType.STAGE,
    });
    expect([steps, first.level.level, stages()]).toEqual([44, 40, [false, false, false, false]]);
    expect(giftToArcher().atk - before).toBeGreaterThanOrEqual(first.level.atk);

    // It opens at what can still be raised.
    await player.pressIn(panel, 'dibantu/btnRight');
    expect(player.text(panel, 'dibantu/txtLabel')).toBe(second.level.name);
    expect(player.node(panel, 'dibantu/btnRight').active).toBe(true);
    await player.pressIn(panel, 'bottom/btnExit');
    await player.show(panel);
    expect(player.text(panel, 'dibantu/txtLabel')).toBe(second.level.name);
    await player.pressIn(panel, 'dibantu/btnLeft');
    expect(player.text(panel, 'dibantu/txtLabel')).toBe(`${first.level.name} 40级`);
  },
);

test('a skin is activated, worn and given all its stars', async () => {
  const panel = 'SkinPanel';
  const label = (button: string) => player.text(panel, `level/${button}/Background/txtLabel`);
  const cell = (index: number) => player.node(panel, 'level/scroll/view/content').children[index];
  await player.show('HeroPanel');
  await player.pressIn('HeroPanel', 'level/btnSkin');
  await player.see(panel);
  expect([label('btnBattle'), label('btnUpgrade')]).toEqual(['使用中', '升星']);

  const frost = king.skins.find(({ fashionId }) => fashionId === FROST_SKIN)!;
  await player.press(cell(1));
  expect([label('btnBattle'), label('btnUpgrade')]).toEqual(['使用', '激活']);
  await player.pressIn(panel, 'level/btnBattle');
  await player.pressIn(panel, 'level/btnUpgrade');
  expect([king.skin?.fashionId, player.takeTips()]).toEqual([
    FIRST_SKIN,
    [expect.stringMatching(/数量不足$/)],
  ]);

  const before = giftToArcher().atk;
  while (!frost.isMax) {
    await world.give(frost.costChip);
    await player.reconnect(panel);
    const promised = player.text(panel, 'dibantu/details/attrs/Item/next/txtValue');
    await player.pressIn(panel, 'level/btnUpgrade');
    expect(player.text(panel, 'dibantu/details/attrs/Item/txtValue')).toBe(promised);
  }
  expect(frost.level).toBe(FashionCfg.ins.getMaxLevel(FROST_SKIN));
  expect(player.node(panel, 'level/btnUpgrade').active).toBe(false);
  expect(giftToArcher().atk - before).toBe(frost.data!.atk);

  await player.pressIn(panel, 'level/btnBattle');
  await player.reconnect(panel);
  expect([king.skin, label('btnBattle')]).toEqual([frost, '使用中']);
  await player.press(cell(0));
  expect(label('btnBattle')).toBe('使用');
});

test('the screens follow what the server has made of the king while the connection was lost', async () => {
  await player.show('ZhenFaPanel');
  const chart = king.formation.find(({ isMax }) => !isMax)!;
  const star = () => player.node('ZhenFaPanel', 'dibantu/imgIcon').children[0].scale;
  expect(star()).toBe(0);
  world.role.king.charts[chart.id] = { lv: 3, stage: 0 };
  await world.reconnect();
  world.game.run(0.6);
  expect([player.text('ZhenFaPanel', 'dibantu/txtLabel'), star()]).toEqual([`${chart.level.name} 3级`, 1]);
});
