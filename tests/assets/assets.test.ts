import { beforeEach, expect, test } from 'vitest';
import { assets } from '#engine/Assets/assets';
import type { SpriteFrame } from '#engine/Draw/SpriteFrame';
import { Component, type Fields, registerComponents } from '#engine/Scene/Component';
import { TestSource } from '#kit/device/TestSource';
import { type Headless, installHeadless } from '#kit/headless';

class Picture extends Component {
  static override readonly type = 'Picture';
  static override readonly fields: Fields = { frame: 'frame' };
  frame: SpriteFrame | null = null;
}
registerComponents(Picture);

const view = (name: string, ...frames: string[]) => ({
  name,
  children: frames.map(frame => ({ name: frame, parts: [{ type: 'Picture', frame }] })),
});

let device: Headless;
let source: TestSource;
/** What was answered, in its order. */
let answers: string[];

const ask = (type: 'prefab' | 'text' | 'frame', path: string) =>
  assets.load(type, path, (error, asset) => answers.push(`${path}: ${error ? 'failed' : asset && 'loaded'}`));

beforeEach(() => {
  device = installHeadless();
  answers = [];
  source = new TestSource({
    text: { 'Text/一 二#%': '三', 'Text/B': 'b', 'Text/C': 'c' },
    atlas: { 'Atlas/Cards': { fire: [40, 60], 水: [30, 30] } },
    sound: { 'Sounds/click': 0.5 },
    prefab: {
      'View/A': view('A', 'Atlas/Cards/fire'),
      'View/Torn': view('Torn', 'Atlas/Cards/fire', 'Texture/gone'),
    },
  });
  device.open(source);
});

test('one asset has many spellings, and is read once', () => {
  for (const path of ['Text/一 二#%', '/Text/一 二#%', 'Text/一 二#%.txt']) ask('text', path);
  expect(assets.get('text', 'Text/一 二#%')).toBe('三');
  expect(source.reads.filter(file => file.startsWith('Text'))).toHaveLength(1);
  device.step();
  expect(answers).toHaveLength(3);
});

test('answers never come inside the call, and in the order of asking unless something delays one', () => {
  source.hold('Text/B.text');
  ask('text', 'Text/C');
  device.step();
  ask('text', 'Text/B');
  ask('prefab', 'View/A');
  // This one is here already.
  ask('text', 'Text/C');
  expect(answers).toEqual(['Text/C: loaded']);
  device.step();
  source.release('Text/B.text');
  device.step();
  expect(answers.slice(1)).toEqual(['View/A: loaded', 'Text/C: loaded', 'Text/B: loaded']);
});

test('a view comes with its pictures', () => {
  source.hold('Atlas/Cards.png');
  ask('prefab', 'View/A');
  device.step();
  expect(answers).toEqual([]);
  source.release('Atlas/Cards.png');
  device.step();
  const node = assets.get('prefab', 'View/A')!.instantiate();
  expect(node.children[0].getComponent(Picture)!.frame).toMatchObject({ width: 40, height: 60 });
  expect(assets.get('frame', 'Atlas/Cards/fire')).toBe(node.children[0].getComponent(Picture)!.frame);
});

test('a picture that is missing is reported once and leaves the rest of the view', () => {
  ask('prefab', 'View/Torn');
  ask('prefab', 'View/Torn');
  ask('frame', 'Texture/gone');
  device.step();
  expect(answers).toEqual(['View/Torn: loaded', 'View/Torn: loaded', 'Texture/gone: failed']);
  expect(device.takeErrors()).toEqual(['there is no frame "Texture/gone"']);
  const [fire, gone] = assets.get('prefab', 'View/Torn')!.instantiate().children;
  expect(fire.getComponent(Picture)!.frame).not.toBeNull();
  expect(gone.getComponent(Picture)!.frame).toBeNull();
});

test('a broken asset fails for all who asked, is reported once, stops nothing else and can be tried again', () => {
  source.break('Atlas/Cards.png');
  ask('frame', 'Atlas/Cards/fire');
  ask('frame', 'Atlas/Cards/水');
  ask('text', 'Text/B');
  device.step();
  ask('frame', 'Atlas/Cards/fire');
  device.step();
  const failed = 'Atlas/Cards/fire: failed';
  expect(answers).toEqual([failed, 'Atlas/Cards/水: failed', 'Text/B: loaded', failed]);
  expect(device.takeErrors()).toEqual(['cannot load Atlas/Cards.png']);

  source.mend('Atlas/Cards.png');
  ask('frame', 'Atlas/Cards/fire');
  device.step();
  expect(answers.at(-1)).toBe('Atlas/Cards/fire: loaded');
});

test.each([
  ['View/A.prefab', '{"name": ', 'View/A.prefab is damaged'],
  ['View/A.prefab', '{"name": "A", "parts": [{"type": "Unheard"}]}', 'no component is called "Unheard"'],
  ['Atlas/Cards.png', 'no picture', 'Atlas/Cards.png is no picture'],
])('damaged content is a failure like any other: %s %s', (file, content, report) => {
  source.break(file, content);
  ask('prefab', 'View/A');
  device.step();
  expect(answers).toHaveLength(1);
  expect(device.takeErrors()).toEqual([expect.stringContaining(report)]);
});

test('a listener that throws keeps no answer from the others', () => {
  assets.load('text', 'Text/B', () => {
    throw new Error('a fault in the game');
  });
  ask('text', 'Text/C');
  device.step();
  expect(answers).toEqual(['Text/C: loaded']);
  expect(device.takeErrors()).toEqual(['a fault in the game']);
});

test('a folder is loaded whole, also with a fault in it', () => {
  const results: (string | undefined)[] = [];
  source.break('Text/B.text');
  assets.loadFolder('/Text', error => results.push(error?.message));
  assets.loadFolder('Sounds/', error => results.push(error?.message));
  assets.loadFolder('Tex', error => results.push(error?.message));
  device.step();
  expect(results).toEqual(['cannot load Text/B.text', undefined, 'there is no folder "Tex"']);
  expect(assets.get('text', 'Text/C')).toBe('c');
  expect(assets.get('sound', 'Sounds/click.mp3')!.duration).toBeCloseTo(0.5, 1);
  device.takeErrors();
});

test('pictures come from other servers too', () => {
  const results: unknown[] = [];
  for (const name of ['a.png', 'b.png']) {
    assets.loadRemoteImage(`https://else.where/${name}`, (error, page) =>
      results.push(page?.width ?? error?.message),
    );
  }
  const picture = new Uint8Array(24).fill(1);
  picture.set([0x89, 0x50, 0x4e, 0x47]);
  device.http.last('a.png').reply(picture);
  device.http.last('b.png').fail();
  device.step(2);
  expect(results).toEqual([0x01010101, 'cannot load the picture https://else.where/b.png: 0']);
});
