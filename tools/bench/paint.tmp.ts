import { Batch } from '/work/main/src/Engine/Render/Batch.ts';
import { paint } from '/work/main/src/Engine/Draw/paint.ts';
import { Node } from '/work/main/src/Engine/Scene/Node.ts';
import { Sprite } from '/work/main/src/Engine/Widgets/Sprite.ts';
import { SpriteFrame, createPage } from '/work/main/src/Engine/Draw/SpriteFrame.ts';
import { Rect } from '/work/main/src/Engine/Math/Rect.ts';
const N = 3000, root = new Node(), nodes: Node[] = [];
const frame = new SpriteFrame(createPage(64, 64));
for (let i = 0; i < N; i++) { const n = new Node(); n.setSize(19, 19); n.addComponent(Sprite, { frame }); root.addChild(n); nodes.push(n); }
const b = new Batch(), view = new Rect(0, 0, 720, 1280);
const junk = new Float64Array(4e6); let acc=0;
const times: number[] = [], moves: number[]=[];
for (let f = 0; f < 1000; f++) {

  const t0 = performance.now();
  for (let i = 0; i < N; i++) nodes[i].setPosition((i * 7 + f) % 700, (i * 13 + f * 2) % 1260);
  const t = performance.now(); b.begin(view); paint(root, b); b.end(); times.push(performance.now() - t); moves.push(t-t0);
}
const med = (a: number[]) => a.slice(200).sort((x, y) => x - y)[((a.length-200) / 10) | 0];
console.log(b.quadCount, b.calls.length, 'paint us', med(times) * 1000, 'move us', med(moves) * 1000);
