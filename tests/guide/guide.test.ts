import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { engine } from '#engine/Engine';
import { seededRandom } from '#engine/Math/seededRandom';
import type { Vec2 } from '#engine/Math/Vec2';
import { Node } from '#engine/Scene/Node';
import { GuideId } from '#game/Config/Ids/GuideId';
import { PieceType } from '#game/Config/Ids/PieceType';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import type { BattlePanel } from '#game/Module/Battle/BattlePanel';
import type { SelfOpr } from '#game/Module/Battle/Operation/SelfOpr';
import { handOf } from '#game/Module/Battle/Operation/tutorialHands';
import '#game/modules';
import { Beginner } from '#kit/battle/Beginner';
import { Follower } from '#kit/browser/Follower';
import { centreOf, tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';
import { bubbleFaults } from './bubbleFaults';

let world: TestWorld;
beforeAll(async () => {
  world = await TestWorld.open();
  SceneMrg.ins.init(new Node('Scene'));
  return () => world.close();
});

const wait = async (seconds: number) => {
  world.game.run(seconds);
  await world.settle();
};
const follower = new Follower(wait);

/** Each battle is paid for. */
beforeEach(() => world.order('power 100'));

/** The step that is shown, "1-4". */
function currentStep(): string | null {
  const guide = UIMrg.getPanel('GuidePanel')?.['script']?.guide;
  return guide ? `${guide.id}-${guide.step}` : null;
}

/** Comes to the home screen, as after a login. */
async function comeHome(): Promise<void> {
  UIMrg.closeAll();
  UIMrg.show('MainPanel');
  await wait(0.2);
}

/** The first battle with its guide, and the home screen and battle of the second chapter with theirs. */
const LESSONS = [
  [1, GuideId.FirstBattle],
  [2, GuideId.Land],
] as const;

/** Follows the first three guides as a new player, and does something else at the beginning of every step. */
async function play(other: () => unknown): Promise<Record<string, string>[]> {
  PlayerMrg.ins.getData().guides = {};
  const seen = new Set<string>();
  const meanwhile = async () => {
    const step = currentStep();
    if (!step || seen.has(step)) return;
    seen.add(step);
    await other();
  };
  const boards = [];
  for (const [chapter, guide] of LESSONS) {
    await world.order(`chapter ${chapter}`);
    await comeHome();
    await follower.follow(() => !PlayerMrg.ins.hasGuide(guide), 2000, meanwhile);
    boards.push(heroesOnBoard());
  }
  return boards;
}

/** Cards with their stars, by the first of their cells. */
function heroesOnBoard(): Record<string, string> {
  const heroes = new Map<unknown, [place: string, hero: string]>();
  for (const [row, cells] of UIMrg.getPanel('BattlePanel')!.selfGrid.entries()) {
    for (const [col, { data }] of cells.entries()) {
      const isHero = data instanceof CardBattleInfo && data.type === PieceType.Fighter;
      if (isHero && !heroes.has(data))
        heroes.set(data, [`${col},${row}`, `${data.cardId} ${data.battleLevel}`]);
    }
  }
  return Object.fromEntries(heroes.values());
}

/** What stands after the first guide and after the third one. */
const TAUGHT = [
  { '4,0': '102 1', '2,1': '105 2', '3,2': '108 1', '5,3': '105 4', '0,4': '102 1', '1,6': '108 1' },
  { '7,1': '102 1', '4,4': '105 1' },
];

/** Places all over the window, but for the testers' corner. */
function everywhere(): Vec2[] {
  const { width, height } = engine.stage;
  const places: Vec2[] = [];
  for (let y = 30; y < height - 100; y += 80) for (let x = 30; x < width; x += 60) places.push({ x, y });
  return places;
}

function drag(from: Vec2, to: Vec2): void {
  engine.touch.start(1, from);
  engine.touch.move(1, { x: from.x, y: from.y + 20 });
  engine.touch.move(1, to);
  engine.touch.end(1, to);
}

const others: Record<string, () => unknown> = {
  'taps twice': async () => {
    await follower.obey();
    world.game.run(0.1);
    await follower.obey();
  },
  'taps all over the window': async () => {
    for (const place of everywhere()) {
      await follower.tap(place);
      world.game.step();
    }
  },
  'drags everybody everywhere': async () => {
    const battle = UIMrg.getPanel('BattlePanel');
    if (!battle?.isShow) return;
    const cells = battle.selfGrid.flat();
    for (const item of [...battle.selfItem].reverse()) {
      for (const cell of [cells[0], cells[20], battle.getGridItem(5, 3)]) {
        if (currentStep() && item.isValid) drag(item.view.toWorld(), cell.view.toWorld());
        await wait(0.2);
      }
    }
    for (const { tower, view } of cells) {
      if (currentStep() && tower) drag(view.toWorld(), centreOf(battle.getNode('bottom/items')!));
    }
  },
  'does nothing for a minute': () => wait(60),
  'closes the page': async () => {
    await world.order('power 5');
    await comeHome();
  },
  'loses the line': () => world.reconnect(),
  'loses the line while touching': async () => {
    world.server.world.presenceOf(world.role.rid)!.drop();
    await follower.obey();
    await world.settle();
  },
  'is defeated in the first wave': async () => {
    const battle = UIMrg.getPanel('BattlePanel');
    if (!battle?.isBattle) return;
    battle.getSelfHero()!.hurt(1e9);
    await world.until(() => UIMrg.isShowPanel('BattleResultPanel'), 'the defeat');
  },
  'has no stamina': async () => {
    await world.order('power -1000');
    for (let time = 0; time < 5; time++) {
      await follower.obey();
      await wait(1);
    }
    await world.order('power 100');
  },
  'gets a popup': async () => {
    UIMrg.show('JointPanel');
    await wait(1);
  },
  'gets a reward': async () => {
    UIMrg.show('GainPanel', [[1, 100]]);
    await wait(1);
  },
};

test.each(Object.entries(others))('at every step a beginner who %s gets on', async (_name, other) => {
  expect(await play(other)).toEqual(TAUGHT);
});

test('what the lessons have built is of use: the second chapter is won with it', async () => {
  let wins = 0;
  for (let seed = 1; seed <= 3 && wins < 2; seed++) {
    world.game.random = seededRandom(seed);
    await play(() => {});
    await new Beginner(wait).play();
    if (UIMrg.getPanel('BattleResultPanel')!.getData()!.win) wins++;
  }
  expect(wins).toBe(2);
});

test('the first lesson says why it cannot be paused', async () => {
  const said = vi.spyOn(GeneralTips, 'show');
  PlayerMrg.ins.getData().guides = {};
  await world.order('chapter 1');
  await comeHome();
  await follower.follow(() => UIMrg.getPanel('BattlePanel')?.isBattle === true);
  await wait(1);
  tap(UIMrg.getPanel('BattlePanel')!.getNode('top/btnPause')!);
  expect([said.mock.calls, UIMrg.isShowPanel('PausePanel')]).toEqual([[['打完这一课就能暂停了']], false]);
  said.mockRestore();
});

/** Gives the player another hand than the lesson expects. */
const deal =
  (...items: Parameters<typeof handOf>[0]) =>
  (side: SelfOpr) =>
    side.setItemsData(handOf(items));

test.each([
  [1, 'sunlight to summon with', '1-7', (side: SelfOpr) => void (side.purse.money = 0)],
  [1, 'twins to merge', '1-13', deal([105, 3], [102, 1])],
  [2, 'land in the hand', '3-1', deal([102, 1])],
])('a lesson of chapter %i that misses %s leaves the board to the player', async (id, _what, step, take) => {
  PlayerMrg.ins.getData().guides = id > 1 ? { [GuideId.FirstBattle]: 1, [GuideId.Cards]: 1 } : {};
  await world.order(`chapter ${id}`);
  await comeHome();
  await follower.follow(() => currentStep() === step);
  const battle = UIMrg.getPanel('BattlePanel')!;
  take(battle['selfOpr']!);
  await follower.follow(() => !UIMrg.isShowPanel('GuidePanel'));
  expect([battle.isShow, battle.selfGrid.flat().every(({ enabled }) => enabled)]).toEqual([true, true]);
});

/** The touches of an impatient player, and the seconds between two of them. */
const QUICK = 12;
const HASTE = 0.05;

test.each([1, 2, 3, 4, 5, 6, 7, 8])('who touches the board at random gets on as well (%i)', async seed => {
  const random = seededRandom(seed);
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];
  const seen = new Set<string | null>();
  let touches = 0;
  const touch = (battle: BattlePanel) => {
    touches--;
    const places = [...battle.selfItem, ...battle.selfGrid.flat()].map(({ view }) => view.toWorld());
    const from = pick([centreOf(battle.getSummonBtn()), centreOf(battle.getBattleBtn()), pick(places)]);
    drag(from, pick([from, pick(places)]));
  };
  const hasty = new Follower(async seconds => {
    for (let time = 0; time < seconds; time += HASTE) {
      const battle = UIMrg.getPanel('BattlePanel');
      if (touches > 0 && battle?.isShow && random() < 0.5) touch(battle);
      world.game.run(HASTE);
      seen.add(currentStep());
    }
    await world.settle();
  });
  PlayerMrg.ins.getData().guides = {};
  for (const [chapter, guide] of LESSONS) {
    await world.order(`chapter ${chapter}`);
    await comeHome();
    touches = QUICK;
    await hasty.follow(() => !PlayerMrg.ins.hasGuide(guide), 400);
  }
  // The lessons are there before he can spoil them.
  expect([...seen]).toEqual(expect.arrayContaining(['1-17', '3-6']));
});

test.each([1280, 1600])(
  'in a window of 720 × %i each bubble stands beside what it speaks of',
  async height => {
    engine.stage.fit(720, height);
    const faults: string[] = [];
    const read = async () => {
      await wait(0.5);
      for (const language of [LanguageEnum.English, LanguageEnum.TW, LanguageEnum.Chinese]) {
        LangCfg.setLang(language);
        world.game.step(2);
        faults.push(...bubbleFaults().map(fault => `${currentStep()}: ${fault}`));
      }
    };
    await play(read);
    engine.stage.fit(720, 1280);
    expect(faults).toEqual([]);
  },
);
