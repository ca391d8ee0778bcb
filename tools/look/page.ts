import { ConfigData } from '#core/Config/ConfigData';
import { LangCfg } from '#core/Config/LangCfg';
import { columnOf, LANGUAGES } from '#core/Config/languages';
import { Core } from '#core/Core';
import { deployment } from '#core/deployment';
import type { LanguageEnum } from '#core/LanguageEnum';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { AssetType, AssetTypes } from '#engine/Assets/AssetTypes';
import { assets } from '#engine/Assets/assets';
import { FetchSource } from '#engine/Assets/FetchSource';
import { stages } from '#engine/Base/Steps';
import '#engine/components';
import { installBrowserDevice } from '#engine/Device/Browser/installBrowserDevice';
import { device } from '#engine/Device/Device';
import { engine } from '#engine/Engine';
import { BrowserView } from '#engine/Render/BrowserView';
import { Node } from '#engine/Scene/Node';
import { Alignment } from '#engine/Widgets/Alignment';
import { Sprite } from '#engine/Widgets/Sprite';
import { textFaults } from '#kit/reading/textFaults';
import { type Sample, samples } from '#kit/samples';
import { clearScreen, hasGrown, type SampleGame, showSample } from '#kit/showSample';
import { enterGame } from '#kit/visit/enterGame';
import { giveOrder } from '#kit/visit/giveOrder';
import type { LookRequest } from './Look';
import '#game/modules';

/*
 * The game that `main.ts` keeps: it is in, as a player of its own, and shows one panel or view at a time. Views come
 * from "/live/", where they are made from their sources.
 */

const STEP = 1 / 30;

let screen: BrowserView;
let bare: Node | null = null;
/** Milliseconds by which the clock was moved on, since lists appear by the clock. */
let hurried = 0;
/** The number of resources that are being loaded. */
let expected = 0;

async function start(server: string): Promise<void> {
  installBrowserDevice();
  device.nature.now = () => Date.now() + hurried;
  Object.assign(deployment, { serverHosts: [server], logUrl: `${server}/api/` });
  screen = await BrowserView.open(document.querySelector('main')!);
  await new Promise<void>((resolve, reject) =>
    assets.open(new FetchSource('/build/resources/'), error => (error ? reject(error) : resolve())),
  );
  countLoads();
  Core.init(false, false, false);
  await showLandscape();
  const root = new Node('UiRoot');
  engine.stage.addChild(root);
  root.addComponent(Alignment, { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
  UIMrg.init(root);
  stages.game.add({ step: dt => Core.update(dt) });
  ConfigData.init(await load('bytes', 'Config/data'));
  await new Promise<void>(enterGame);
  // The last panel that is opened by the login.
  await until(() => UIMrg.isShowPanel('NoticePanel'), 'the login screen');
}

function countLoads(): void {
  const { load } = assets;
  assets.load = (type, path, answer) => {
    expected++;
    load.call(assets, type, path, (error, asset) => {
      expected--;
      answer?.(error, asset as never);
    });
  };
}

/** Shows what is usually behind a popup. */
async function showLandscape(): Promise<void> {
  const frame = await load('frame', 'Texture/Background/home');
  const landscape = new Node();
  landscape.setSize(frame.width, frame.height);
  landscape.addComponent(Sprite, { frame });
  engine.stage.addChild(landscape);
}

function load<T extends AssetType>(type: T, path: string): Promise<AssetTypes[T]> {
  return new Promise((resolve, reject) =>
    assets.load(type, path, (error, asset) => (asset ? resolve(asset) : reject(error))),
  );
}

/** Whether the player is of the requested kind, or can be turned into it. */
function isFit({ what, role = samples[what]?.role }: LookRequest): boolean {
  return role !== 'new' || !hasGrown();
}

/** Tells the game that views have changed, so that it loads them again. */
function renew(views: string[], version: number): void {
  const index = assets['resources']['index'].assets;
  for (const path of views) {
    index[`prefab ${path}`] = { file: `live/${version}/${path}.json`, bytes: 0 };
    assets.forget('prefab', path);
  }
}

/** Shows a panel with its sample, or a single view, and returns the faults that players would notice. */
async function show(request: LookRequest): Promise<string[]> {
  bare?.destroy();
  bare = null;
  clearScreen();
  LangCfg.setLang(languageOf(request.lang ?? 'zh'));
  await (request.what.includes('/') ? showView(request.what) : showPanel(request));
  for (let time = 0; time < Number(request.after ?? 1); time += STEP) {
    hurried += STEP * 1000;
    engine.step(STEP);
    await arrival();
  }
  standStill();
  // The first frame requests the parts of the font that it needs.
  await frames(2);
  await document.fonts.ready;
  await frames(2);
  await screen.complete();
  return textFaults(engine.stage);
}

/** The language by a part of its column's name: "zh", "en" or "tw". */
function languageOf(name: string): LanguageEnum {
  const language = LANGUAGES.find(language => columnOf(language)!.split('_').includes(name));
  if (language === undefined) throw new Error(`there is no language "${name}"`);
  return language;
}

/** Waits in real time for resources such as models and landscapes. */
async function arrival(): Promise<void> {
  await new Promise(resolve => setTimeout(resolve, 1));
  await until(() => expected === 0, 'a resource');
}

/** Keeps drawing the same moment until the picture has been taken. */
function standStill(): void {
  engine.step = () => {};
}

/** Draws nothing until the next request, to save time on a machine with many such games. */
function goOn(): void {
  Reflect.deleteProperty(engine, 'step');
  bare?.destroy();
  bare = null;
  clearScreen();
}

async function showView(path: string): Promise<void> {
  bare = (await load('prefab', path)).instantiate();
  engine.stage.addChild(bare);
}

async function showPanel({ what, data, order, role, tap }: LookRequest): Promise<void> {
  const own: Sample = {
    ...(role && { role }),
    ...(data && { data: () => JSON.parse(data) }),
    ...(order && { orders: [...(samples[what]?.orders ?? []), ...order] }),
    ...(tap && { taps: [...(samples[what]?.taps ?? []), ...tap] }),
  };
  await showSample(what, game, own);
}

const game: SampleGame = {
  order: cmd => giveOrder(cmd, settle),
  until,
  settle,
};

/** Waits until every request has been answered, including those that followed from answers. */
async function settle(): Promise<void> {
  let stamp = await beat();
  for (;;) {
    const next = await beat();
    if (next === stamp + 1) return;
    stamp = next;
  }
}

/** Waits for a heartbeat, which is answered after everything that was sent before it. */
async function beat(): Promise<number> {
  const answered = new Set<number>();
  const hear = (_body: unknown, stamp: number) => answered.add(stamp);
  GameClient.ins.onNetCmd(Command.HeartbeatResp, hear, answered);
  const stamp = GameClient.ins.send(Command.HeartbeatReq);
  await until(() => answered.has(stamp), 'an answer');
  GameClient.ins.offNetCmd(Command.HeartbeatResp, hear, answered);
  return stamp;
}

/** Runs the game faster than the display, as far as the server and the loader allow. */
async function until(isDone: () => boolean, what: string): Promise<void> {
  const end = performance.now() + 5000;
  while (!isDone()) {
    if (performance.now() > end) throw new Error(`${what} does not come`);
    await new Promise(resolve => setTimeout(resolve, 1));
    engine.step(0.001);
  }
}

async function frames(count: number): Promise<void> {
  for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
}

Object.assign(window, { look: { start, renew, show, goOn, isFit } });
