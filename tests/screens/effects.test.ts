import { expect, test, vi } from 'vitest';
import { AbsObject } from '#core/Base/AbsObject';
import { InfoEvent } from '#core/Info/InfoEvent';
import { UIMrg } from '#core/Manager/UIMrg';
import { assets } from '#engine/Assets/assets';
import { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { HpBarCom } from '#game/Module/Coms/Effect/HpBarCom';
import { HurtValueCom } from '#game/Module/Coms/Effect/HurtValueCom';
import { UIMoneyEffect } from '#game/Module/Coms/Effect/UIMoneyEffect';
import { UiEffectCom } from '#game/Module/Coms/Effect/UiEffectCom';
import { HurtType } from '#game/Utils/HurtType';
import { openScreen } from '#kit/screen';

const { game, root } = openScreen();

function nodeAt(x: number, y: number): Node {
  const node = new Node();
  root.addChild(node);
  node.setPosition(x, y);
  return node;
}

const unit = nodeAt(30, 40);

function openNumbers(): Node {
  const place = nodeAt(0, 0);
  const item = new Node('HurtItem');
  for (const name of ['txtIcon', 'txtValue']) {
    const label = new Node(name);
    label.addComponent(Label);
    item.addChild(label);
  }
  place.addChild(item);
  HurtValueCom.init(place, item);
  return place;
}

test('a number says how much and in which way, and is used again', () => {
  const place = openNumbers();
  const read = () =>
    place.children.map(view => {
      const [icon, value] = view.children;
      const textOf = (node: Node) => (node.active ? node.getComponent(Label)!.text : null);
      return [textOf(icon), textOf(value), value.color.toNumber()];
    });
  const cases: [side: number, amount: number, type: HurtType, seen: unknown[]][] = [
    [2, 15_000, HurtType.Crit, ['暴', '15K', 0xffc700]],
    [1, 987, HurtType.Common, [null, '987', 0xff0000]],
    [2, 12_345, HurtType.Burnt, ['烧', '12.3K', 0xffffff]],
    [1, 5, HurtType.Recover, [null, '5', 0x00ff00]],
  ];
  for (const [side, amount, type, seen] of cases) {
    HurtValueCom.show(side, unit, amount, type);
    expect(read()).toEqual([seen]);
    game.run(0.8);
    expect(place.children).toEqual([]);
  }
  const misses = [1, 2].map(side => {
    HurtValueCom.show(side, unit, 0, HurtType.Miss);
    return read().at(-1)!.slice(0, 2);
  });
  expect(misses).toEqual([
    ['躲', null],
    ['闪', null],
  ]);
  HurtValueCom.show(1, unit, 5, HurtType.Invincible);
  HurtValueCom.show(1, null, 5);
  expect(place.children).toHaveLength(2);
  game.run(0.8);
  HurtValueCom.clear();
});

test('a critical number goes further, in its own direction', () => {
  const place = openNumbers();
  HurtValueCom.show(2, unit, 1, HurtType.Crit);
  game.run(0.4);
  const { x, y, scale } = place.children[0];
  expect([Math.hypot(x - 30, y - 60), scale]).toEqual([expect.closeTo(62.5), 1.25]);
  game.run(0.4);
});

test('each coin tells once what it is worth, also when it cannot be drawn', () => {
  const got: number[] = [];
  const purse = { isValid: true, add: (value: number) => void got.push(value) };
  const send = (value: number) => {
    UIMoneyEffect.show({ value, entity: unit }, nodeAt(200, 500), purse.add, purse);
  };
  for (const value of [1, 2, 3]) send(value);
  game.run(0.5);
  expect(got).toEqual([]);
  game.run(5);
  expect([got.sort(), UIMoneyEffect.list.length]).toEqual([[1, 2, 3], 3]);

  send(4);
  purse.isValid = false;
  game.run(5);
  expect(got).toHaveLength(3);

  purse.isValid = true;
  UIMoneyEffect.list.length = 0;
  const load = vi.spyOn(assets, 'load').mockImplementation((_type, _path, answer) => {
    (answer as (error: Error) => void)(new Error('lost'));
  });
  send(5);
  load.mockRestore();
  expect([got.at(-1), UIMoneyEffect.list]).toEqual([5, []]);
});

test('an effect is played once at its node, and rests until it is wanted again', () => {
  const name = 'UpgradeEffect';
  const before = root.children.length;
  const first = UiEffectCom.show(name, unit, { x: 0, y: -50 });
  const second = UiEffectCom.show(name, unit);
  expect([first === second, UiEffectCom.show(name, null)]).toEqual([false, null]);
  game.step(3);
  const effects = root.children.slice(before);
  expect(effects.map(({ x, y }) => [x, y])).toEqual([
    [30, -10],
    [30, 40],
  ]);
  game.run(5);
  expect([root.children.length, UiEffectCom.map.get(name)!.length]).toEqual([before, 2]);
  expect(UiEffectCom.show(name, unit)).toBe(first);
  game.run(5);
});

class Fighter extends AbsObject {
  readonly camp = 2;
  readonly hpMax = 100;
  readonly hang = unit;
  hp = 100;
}

test('a bar over the head shows itself after a hit, and goes with its unit', () => {
  const fighter = new Fighter();
  const view = nodeAt(0, 0);
  const fill = view.addComponent(Sprite);
  const bar = HpBarCom.create(view, fighter);
  fighter.hp = 40;
  fighter.emit(InfoEvent.HPChanged, 60);
  game.run(0.4);
  bar.update(0);
  expect([view.opacity, fill.fillRange, view.y]).toEqual([255, -0.4, 70]);
  game.run(1.6);
  expect(view.opacity).toBe(0);
  fighter.destroy();
  bar.update(0);
  expect(bar.isValid).toBe(false);
});

test('no effect takes a touch from the screen beneath', () => {
  expect(UIMrg.root.hasListener(TouchType.End)).toBe(false);
});
