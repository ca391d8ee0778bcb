import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { ConfigData } from '#core/Config/ConfigData';
import { HeldPictures } from '#core/Manager/HeldPictures';
import { LoadResType } from '#core/Manager/LoadResType';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { type PanelClass, UIMrg } from '#core/Manager/UIMrg';
import { AlertPanel } from '#core/Module/Alert/AlertPanel';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { picture } from '#engine/Draw/picture';
import { Node } from '#engine/Scene/Node';
import type { NodeData } from '#engine/Scene/Prefab';
import { glyphs } from '#engine/Text/Glyphs';
import { Sprite } from '#engine/Widgets/Sprite';
import { TestSource } from '#kit/device/TestSource';
import { openScreen, tap } from '#kit/screen';
import { packArchive } from '../../tools/tables/archive';

class Shop extends UIPanel {
  static override readonly RES = new UIViewRes('ShopView', 'Test', UILayer.PopLayer);
  static {
    ClassUtils.register('Shop', this);
  }
}

class Broken extends UIPanel {
  static override readonly RES = new UIViewRes('ShopView', 'Test', UILayer.PopLayer);
  static {
    ClassUtils.register('Broken', this);
  }
  protected override onInit(): void {
    throw new Error('a panel that cannot begin');
  }
}

class Viewless extends UIPanel {
  static {
    ClassUtils.register('Viewless', this);
  }
}

const button = (name: string): NodeData => ({
  name,
  width: 100,
  height: 50,
  children: [{ name: 'Background', children: [{ name: 'txtLabel', parts: [{ type: 'Label' }] }] }],
});

const alertView: NodeData = {
  name: 'AlertView',
  children: [
    {
      name: 'root',
      width: 500,
      children: [
        { name: 'txtTitle', parts: [{ type: 'Label' }] },
        { name: 'txtContent', parts: [{ type: 'RichText' }] },
        { name: 'bottom', children: [button('btnConfirm'), button('btnCancel')] },
      ],
    },
  ],
};

const source = new TestSource({
  bytes: { 'Config/data': packArchive(new Map([['card', 'id']])) },
  text: { 'Config/mask_word': 'bad' },
  atlas: { 'Atlas/Battle/AutoAtlas': { bar: [30, 10] }, 'Atlas/Battle': { flag: [20, 20] } },
  sound: { 'Sounds/war': 1, 'Sounds/click': 0.2 },
  texture: { 'Texture/hill': [50, 50] },
  prefab: {
    'View/Tips/AlertView': alertView,
    'View/Test/ShopView': {
      name: 'ShopView',
      children: [{ name: 'txtSoldOut', active: false, parts: [{ type: 'Label', text: '完' }] }],
    },
    'Prefab/shadow': { name: 'shadow' },
  },
});

const { game } = openScreen();
game.open(source);

/** The loading events since the last check. */
let events: unknown[] = [];
GlobalEventMrg.on(GlobalEvent.LOAD_CONFIG_FINISH, () => events.push('tables'));
GlobalEventMrg.on(GlobalEvent.LOADING_PROCESS, share => events.push(share));
GlobalEventMrg.on(GlobalEvent.LOADING_FINISH, () => events.push('finished'));

beforeEach(() => {
  events = [];
});

// One start of the game: each test continues the previous one.

test('without its tables the start tells the player, and goes on when asked to', () => {
  const list: [string | PanelClass, LoadResType][] = [
    ['Prefab/shadow', LoadResType.PREFAB],
    ['Config/data', LoadResType.CONFIG],
    ['Config/mask_word', LoadResType.MASK_WORD],
    ['Atlas/Battle/AutoAtlas', LoadResType.ATLAS],
    [Shop, LoadResType.UI],
    [Shop, LoadResType.UI],
    [Broken, LoadResType.UI],
    [Viewless as PanelClass, LoadResType.UI],
    ['Start', LoadResType.SCENE],
    ['Texture/lost', LoadResType.TEXTURE],
  ];
  for (const [target, kind] of list) ResMrg.addPreLoad(target, kind);
  const prepare = vi.fn((_character: string) => null);
  glyphs.install({ glyph: prepare });

  source.break('Config/data.bytes', 'torn');
  ResMrg.startLoadConfig();
  game.run(5);
  expect(events).toEqual([]);

  source.break('Config/data.bytes');
  source.break('Config/mask_word.text');
  const tryAgain = () => tap(UIMrg.getPanel(AlertPanel)!.getNode('root/bottom/btnConfirm')!);
  tryAgain();
  game.run(1.5);
  source.mend('Config/data.bytes');
  tryAgain();
  while (events.length < 11) game.step();
  expect(events).toEqual(['tables', 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1]);
  game.run(0.45);
  expect(events).toHaveLength(11);
  game.run(1);
  expect(events.slice(11)).toEqual(['finished']);

  expect(ConfigData.isReady).toBe(true);
  expect([Shop, Broken].map(panel => UIMrg.checkExist(panel))).toEqual([true, false]);
  expect(
    prepare.mock.calls.map(([character]) => character),
    'what a panel hides at first',
  ).toEqual(['完']);
  expect(game.takeErrors()).toEqual([
    'cannot load Config/data.bytes',
    'cannot load Config/mask_word.text',
    'there is no texture "Texture/lost"',
    'a panel that cannot begin',
  ]);
});

test('a screen has its pictures at hand until it lets them go', () => {
  const pictures = new HeldPictures();
  pictures.hold(['Atlas/Battle/AutoAtlas']);
  game.step();
  const held = () => [...picture.held].flatMap(pages => [...pages]);
  expect(held()).toEqual([ResMrg.getSpriteAtlas('Battle')!.getFrame('bar')!.page]);
  pictures.release();
  expect(held()).toEqual([]);
});

test('after the login the rest is loaded one by one, with pauses', () => {
  source.hold('Sounds/war.sound');
  for (const [target, kind] of [
    [Shop, LoadResType.UI],
    ['Sounds/war', LoadResType.SOUND],
    ['Texture/hill', LoadResType.TEXTURE],
  ] as const) {
    ResMrg.addBackeLoad(target, kind);
  }
  const isRead = () => source.reads.includes('Texture/hill.texture');
  ResMrg.startBackLoad();
  game.run(1);
  expect(source.reads).toContain('Sounds/war.sound');
  expect(isRead()).toBe(false);
  source.release('Sounds/war.sound');
  game.run(0.09);
  expect(isRead()).toBe(false);
  game.run(0.05);
  expect([isRead(), SoundMrg.getAudioClip('Sounds/war') !== null, events]).toEqual([true, true, []]);
});

test('a sprite shows what it was asked for last, whichever picture comes first', () => {
  const sprite = new Node().addComponent(Sprite);
  sprite.node.setSize(77, 77);
  source.hold('Atlas/Battle.atlas');
  ResMrg.loadSprite(sprite, 'Atlas/Battle/flag');
  ResMrg.loadSpriteByAtlas(sprite, 'Atlas/Battle/AutoAtlas', 'bar');
  game.step(2);
  expect(sprite.frame?.width).toBe(30);
  source.release('Atlas/Battle.atlas');
  game.step(2);
  expect(sprite.frame?.width).toBe(30);

  // An atlas without it: the single picture beside the atlas.
  ResMrg.loadSpriteByAtlas(sprite, 'Atlas/Battle/AutoAtlas', 'flag');
  game.step(3);
  expect([sprite.frame?.width, sprite.node.width]).toEqual([20, 77]);
  ResMrg.loadSprite(sprite, 'Atlas/Battle/none');
  game.step(2);
  expect(sprite.frame?.width).toBe(20);
  expect(game.takeErrors()).toHaveLength(1);
});
