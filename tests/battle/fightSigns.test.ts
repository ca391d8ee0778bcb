import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import type { BattleActor } from '#game/Actor/BattleActor';
import { FightSignsCom } from '#game/Module/Battle/Com/FightSignsCom';
import { HurtType } from '#game/Utils/HurtType';
import { Battlefield } from '#kit/battle/battlefield';
import { battleView } from '#kit/battle/board';

const ARCHER = 102;
const SLIME = 1001;
const SLIME_KING = 1004;

let field: Battlefield;
let view: Node;
let signs: FightSignsCom;

beforeEach(() => {
  field = new Battlefield();
  view = battleView();
  signs = FightSignsCom.create(view.find('uiHurt')!);
  signs.show();
  signs.start(field.scene);
});

afterEach(() => {
  signs.stop();
  view.destroy();
});

/** How many numbers are rising. */
const numbers = () => signs.view.children.filter(node => node.find('txtValue')).length;

test('numbers rise over who is seen to be hit, and over nobody else', () => {
  const archer = field.addCard(ARCHER, 0, 0);
  const slime = field.addMonster(SLIME, { x: 100, y: 0 });
  slime.changeHp(-1);
  expect(numbers(), 'it comes with the next frame').toBe(0);
  field.run(0.1);
  slime.changeHp(-1);
  archer.changeHp(-1);
  expect(numbers()).toBe(2);
  slime.changeHp(-1, HurtType.Own);
  expect(numbers(), 'it has done that to itself').toBe(2);
  field.run(1);
  archer.die();
  archer.hp = archer.hpMax;
  archer.changeHp(-1);
  expect([archer.active, numbers()], 'a fallen tower').toEqual([false, 0]);

  slime.changeHp(-1);
  signs.stop();
  expect(numbers(), 'for the next battle').toBe(0);
});

test('many numbers are small, but not those of the own side', () => {
  const archer = field.addCard(ARCHER, 0, 0);
  const slime = field.addMonster(SLIME, { x: 100, y: 0 });
  field.run(0.1);
  const sizeOver = (unit: BattleActor) => {
    unit.changeHp(-1);
    return signs.view.children.at(-1)!.find('txtValue')!.getComponent(Label)!.fontSize;
  };
  const [usual, own] = [slime, archer].map(sizeOver);
  for (let hit = 0; hit < 20; hit++) slime.changeHp(-1);
  expect(sizeOver(slime)).toBeLessThan(usual);
  expect(sizeOver(archer)).toBe(own);
});

test('a crowd walks without bars', () => {
  for (const id of [SLIME, SLIME_KING]) field.addMonster(id, { x: 0, y: 0 });
  field.addCard(ARCHER, 0, 0);
  field.run(0.1);
  expect(signs.coms).toHaveLength(2);
});
