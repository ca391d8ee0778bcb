import { beforeEach, describe, expect, test, vi } from 'vitest';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import type { PetActor } from '#game/Actor/PetActor';
import type { BattleInfo } from '#game/Info/BattleInfo';
import type { SkillInfo } from '#game/Info/SkillInfo';
import { BattleHpBarCom } from '#game/Module/Battle/Com/BattleHpBarCom';
import type { PetSkillItemCom } from '#game/Module/Battle/Com/PetSkillItemCom';
import { PetSkillsCom } from '#game/Module/Battle/Com/PetSkillsCom';
import { RecordCom } from '#game/Module/Battle/Com/RecordCom';
import { BattleLayout } from '#game/Module/Battle/Operation/BattleLayout';
import type { BoardCell } from '#game/Scene/BoardCell';
import { type BattlePath, PathType } from '#game/Utils/AStar';
import { pathRuns } from '#game/Utils/pathRuns';
import { elementNode } from '#kit/element';
import { openScreen, tap } from '#kit/screen';
import battleView from '../../resources/View/Battle/BattleView';

const { game, root } = openScreen();
const pictures: (string | null)[] = [];
vi.spyOn(ResMrg, 'loadSprite').mockImplementation((_sprite, path) => void pictures.push(path));
vi.spyOn(SoundMrg, 'click').mockImplementation(() => {});

let view: Node;
beforeEach(() => {
  view?.destroy();
  view = elementNode(battleView);
  root.addChild(view);
  pictures.length = 0;
});

describe("the monsters' ways", () => {
  /** Cells by column and row, with a "b" those of the second team. */
  const cells = new Map<string, BoardCell>();
  function way(places: string, landTypes: Record<string, number> = {}): BattlePath {
    const path = places.split(' ').map(name => {
      const [x, y] = [Number(name[0]) * 75, -Number(name[1]) * 75];
      const cell = { x, y, team: name[2] === 'b' ? 1 : 0, landType: landTypes[name] ?? 1, name };
      if (!cells.has(name)) cells.set(name, cell as unknown as BoardCell);
      return cells.get(name)!;
    });
    return { type: PathType.Everything, path };
  }
  const drawn = (...paths: BattlePath[]) =>
    pathRuns(paths).map(({ team, angle, from, to }) => {
      const nameOf = (cell: BoardCell) => (cell as unknown as { name: string }).name;
      return `${nameOf(from)}-${nameOf(to)} ${angle} ${team}`;
    });

  beforeEach(() => cells.clear());

  test('are drawn as straight runs that meet where they turn', () => {
    expect(drawn(way('00 01 02 12 22 21'))).toEqual(['00-02 270 0', '02-22 0 0', '22-21 90 0']);
  });

  test('are drawn once where several go together', () => {
    expect(drawn(way('00 10 11 12 13'), way('20 10 11 12 13'))).toEqual([
      '00-10 0 0',
      '10-13 270 0',
      '20-10 180 0',
    ]);
  });

  test('join where they enter the land of another team', () => {
    expect(drawn(way('00 01 02b 03b'))).toEqual(['00-01 270 0', '01-03b 270 1']);
  });

  test('follow a way that comes back to a land', () => {
    expect(drawn(way('00 01 11b 21b 22 32'))).toEqual([
      '00-01 270 0',
      '21b-22 270 0',
      '22-32 0 0',
      '01-21b 0 1',
    ]);
  });

  test('begin at the last step into the city', () => {
    expect(drawn(way('00 01 02 03', { '00': 4, '01': 3, '02': 3 }))).toEqual(['02-03 270 0']);
  });
});

test("a boss's hit points are eight bars, one beneath the other", () => {
  const bar = BattleHpBarCom.create(view.find('top/enemyHpBar')!);
  bar.setSegment(8);
  /** The length of the bar, whether there is another one beneath it, and the loaded pictures. */
  const shown = (hp: number) => {
    bar.setProgress(hp, 800);
    const { progress } = bar.getComponent(ProgressBar)!;
    return [progress, bar.getNode('imgNextBar')!.active, ...pictures.splice(0).map(path => path!.slice(-1))];
  };
  expect(shown(800)).toEqual([1, true, '0', '1']);
  expect(shown(799)).toEqual([0.99, true]);
  expect(shown(700)).toEqual([0, true]);
  expect(shown(650)).toEqual([0.5, true, '1', '2']);
  expect(shown(0)).toEqual([0, false, '7']);
  expect(shown(800)).toEqual([1, true, '0', '1']);
  expect(bar.getComponent(Label, 'txtValue')!.text).toBe('800/800');
});

test('the statistics share the damage out among the units, in the order of their first hits', () => {
  const unit = (cardId: number) => ({ cardId, name: `card ${cardId}`, image: '' }) as BattleInfo;
  const record = view.find('top/record')!;
  const shares = () =>
    record
      .find('layout')!
      .children.filter(({ active }) => active)
      .map(row => ['txtName', 'txtProgress'].map(name => row.find(name)!.getComponent(Label)!.text).join());
  RecordCom.init(record);
  expect(RecordCom.isShow).toBe(false);
  RecordCom.show();
  const isEmpty = () => record.find('empty')!.live;
  expect(isEmpty(), 'nobody has hit yet').toBe(true);
  RecordCom.addRecord(unit(5), 100);
  RecordCom.addRecord(unit(7), 100);
  RecordCom.addRecord(unit(7), 100);
  RecordCom.addRecord(unit(0), 0);
  expect([isEmpty(), ...shares()]).toEqual([false, 'card 5,33.3%', 'card 7,66.7%', 'card 0,0%']);
  RecordCom.init(record);
  expect([RecordCom.isShow, shares()]).toEqual([false, []]);
});

describe("a pet's skill", () => {
  let skill: SkillInfo;
  let bar: PetSkillsCom;
  let button: PetSkillItemCom;
  const heard: string[] = [];

  beforeEach(() => {
    heard.length = 0;
    // While a wave is fought the player's bar is away.
    view.find('bottom')!.active = false;
    const data = { name: 'storm', icon: 'storm', range: 120, cd: 10 };
    skill = { data, coolTime: 12, isCooldowning: true } as unknown as SkillInfo;
    bar = PetSkillsCom.create(view.find('battle/skills')!);
    const ready = { data, coolTime: 0, isCooldowning: false } as unknown as SkillInfo;
    bar.addPet({ extraSkills: [skill, ready] } as unknown as PetActor);
    button = bar.coms[0] as PetSkillItemCom;
    const listener = { hear: (name: string) => () => void heard.push(name) };
    bar.on(UIEvent.Changed, listener.hear('ready'), listener);
    bar.on(TouchType.End, listener.hear('touch'), listener);
    game.run(0.1);
  });

  const cool = (coolTime: number) => {
    Object.assign(skill, { coolTime, isCooldowning: coolTime > 0 });
    bar.update(0);
  };

  test('cools down, and is told of when it is ready for the first time', () => {
    expect(button.getComponent(Label, 'txtTime')!.text).toBe('00:12');
    tap(button.view);
    cool(3.2);
    expect(button.getComponent(Label, 'txtTime')!.text).toBe('00:04');
    expect(heard).toEqual([]);
    cool(0);
    cool(10);
    cool(0);
    expect(heard).toEqual(['ready']);
    expect(bar.ChangedCom).toBe(button);
    tap(button.view);
    expect(heard).toEqual(['ready', 'touch']);
  });

  test('brings its reach along to the field, and returns', () => {
    const picture = button.getNode('dragItem')!;
    cool(0);
    button.startDrag();
    button.onDrag({ x: 100, y: 700 });
    expect(picture.toWorld()).toEqual({ x: 100, y: 700 });
    const scope = picture.find('scopeNode')!;
    new BattleLayout(view).show(true, { x: 0, y: 0 }, 0, true);
    const field = view.find('scrollView/view/content')!;
    expect([scope.active, scope.scale], 'as large as on the field').toEqual([true, field.scale]);
    bar.stopDrag();
    expect([picture.parent, picture.x, picture.y]).toEqual([button.view, 0, 0]);
  });
});
