import { ImageSource, Texture, WebGLRenderer } from 'pixi.js';
import { SceneRenderer } from '../../../src/Engine/Render/SceneRenderer';
import { Stage } from '../../../src/Engine/Scene/Stage';
import { createPage, SpriteFrame } from '../../../src/Engine/Draw/SpriteFrame';
import { Node } from '../../../src/Engine/Scene/Node';
import { Sprite as OurSprite } from '../../../src/Engine/Widgets/Sprite';
import { Container, Particle, ParticleContainer, Sprite } from 'pixi.js';

const N = 3000;
const canvas = document.createElement('canvas');
canvas.width = canvas.height = 32;
const ctx = canvas.getContext('2d')!;
ctx.fillStyle = 'orange'; ctx.arc(16, 16, 15, 0, 7); ctx.fill();

const mk = async () => { const pixi = new WebGLRenderer(); await pixi.init({ width: 720, height: 1280, resolution: .25, backgroundColor: 0 }); document.body.append(pixi.canvas); return pixi; };
const texture = new Texture({ source: new ImageSource({ resource: canvas }) });
const xs = Float64Array.from({length:N}, (_, i) => (i * 7.3) % 680), ys = Float64Array.from({length:N}, (_, i) => (i * 13.1) % 1240);
const X = (i: number, f: number) => xs[i] + (f & 15) * 1.5, Y = (i: number, f: number) => ys[i] + (f & 15) * 2.25;

const contenders: Record<string, (f: number) => void> = {};
{
  const pixi = await mk(); const stage = new Container();
  const pc = new ParticleContainer({ dynamicProperties: { position: true, rotation: false, vertex: false, uvs: false, color: false } });
  const list = Array.from({ length: N }, () => { const p = new Particle({ texture }); pc.addParticle(p); return p; });
  stage.addChild(pc);
  contenders.particles = f => { for (let i = 0; i < N; i++) { const p = list[i]; p.x = X(i, f); p.y = Y(i, f); } pixi.render(stage); };
}
{
  const pixi = await mk(); const stage = new Container();
  const list = Array.from({ length: N }, () => stage.addChild(new Sprite(texture)));
  contenders.sprites = f => { for (let i = 0; i < N; i++) list[i].position.set(X(i, f), Y(i, f)); pixi.render(stage); };
}
{
  const el = document.createElement('canvas'); document.body.append(el);
  const r = await SceneRenderer.create(el); r.resize(720, 1280, 180, 320); (window as any).R = r;
  const stage = new Stage(); (window as any).S = stage; const frame = new SpriteFrame(createPage(32, 32, canvas));
  const list = Array.from({ length: N }, () => { const n = new Node(); n.setSize(32, 32); n.addComponent(OurSprite, { frame }); stage.addChild(n); return n; });
  contenders.ours = f => { for (let i = 0; i < N; i++) list[i].setPosition(X(i, f) - 360, Y(i, f) - 640); r.draw(stage); };
}
// SECT
const sect: Record<string, number[]> = { paint: [], render: [], upload: [], drawCalls: [], clear: [] };
const hook = (o: any, k: string, n: string) => { const f = o[k]; o[k] = function (...a: any[]) { const t = performance.now(); const r = f.apply(this, a); sect[n].push(performance.now() - t); return r; }; };
if (location.hash) { const r = (window as any).R; hook(r.pixi, 'render', 'render'); hook(r, 'drawCalls', 'drawCalls'); hook(r.pixi.gl, 'bufferSubData', 'upload'); hook(r.pixi.gl, 'clear', 'clear'); hook(r.batch, 'begin', 'paint'); }
const only = location.search.slice(1);
const names = Object.keys(contenders).filter(n => !only || n === only);
const times: Record<string, number[]> = Object.fromEntries(names.map(n => [n, []]));
const next = () => new Promise(ok => requestAnimationFrame(ok));
for (let f = 0; f < 250; f++, (window as any).F = f) for (const name of names) {
  await next();
  const t = performance.now(); contenders[name](f); times[name].push(performance.now() - t);
}
const q = (a: number[], p: number) => Math.round(1000 * a.slice(60).sort((x, y) => x - y)[((a.length - 60) * p) | 0]);
const R = (window as any).R; const { paint } = await import('../../../src/Engine/Draw/paint'); const tight: number[] = [];
for (let i = 0; i < 1500; i++) { const t = performance.now(); R.batch.begin(); paint((window as any).S, R.batch); R.batch.end(); tight.push(performance.now() - t); }
times.tight = tight; names.push('tight');
(window as any).result = Object.fromEntries([...names, ...(location.hash ? Object.keys(sect) : [])].map(n => [n, [q(times[n] ?? sect[n], .1), q(times[n] ?? sect[n], .25), q(times[n] ?? sect[n], .5)]]));
