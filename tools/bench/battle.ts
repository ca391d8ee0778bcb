import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { assets } from '#engine/Assets/assets';
import { FileSource } from '#engine/Assets/FileSource';
import { installNodeDevice } from '#engine/Device/Node/installNodeDevice';
import { engine } from '#engine/Engine';
import '#engine/components';
import { PolygonCollider } from '#engine/Physics/PolygonCollider';
import type { Node } from '#engine/Scene/Node';
import { Attr } from '#game/Info/Attr';
import { meanTime } from './kit/meanTime';

/**
 * Measures the most frequent operations of a battle, without a screen: whether two outlines meet, the animation of
 * models, and the attributes of units.
 */
const MODELS = 200;
const FRAME = 1 / 60;

installNodeDevice({ folder: join(tmpdir(), 'velmora-bench'), resources: 'build/resources' });
assets.open(new FileSource(), throwError);
engine.step(0);
assets.loadFolder('Prefab/Monster', throwError);
while (!assets.get('prefab', 'Prefab/Monster/Goblin')) engine.step(0);

const units = Array.from({ length: MODELS }, (_, index) => addUnit(index));
const colliders = units.map(unit => unit.getComponent(PolygonCollider)!);
const boni = Array.from({ length: 12 }, () => Object.assign(new Attr(), { atk: 5, hpMax: 50, critDmg: 1 }));
const total = new Attr();

report('outline tests', MODELS * MODELS, () => {
  for (const shot of colliders) for (const target of colliders) shot.intersects(target);
});
report('skeletons stepped', MODELS, () => engine.step(FRAME));
report('skeletons stepped and posed', MODELS, () => {
  engine.step(FRAME);
  for (const unit of units) unit.find('ATTACHED_NODE:hit')!.toWorld();
});
report('sums of 12 attribute records', 1, () => total.buildLastAttr(boni));

/** A place of the board, which is 720 × 900 and has room for more than it ever holds. */
function addUnit(index: number): Node {
  const unit = assets.get('prefab', 'Prefab/Monster/Goblin')!.instantiate();
  unit.setPosition((index * 97) % 720, (index * 61) % 900);
  engine.stage.addChild(unit);
  return unit;
}

function report(what: string, count: number, task: () => void): void {
  const perSecond = (count * 1000) / meanTime(task);
  console.log(`${what} a second`.padEnd(50), Math.round(perSecond).toLocaleString('en').padStart(12));
}

function throwError(error: Error | null): void {
  if (error) throw error;
}
