import { randomUUID } from 'node:crypto';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { AssetSource } from '#engine/Assets/AssetSource';
import { assets } from '#engine/Assets/assets';
import { FileSource } from '#engine/Assets/FileSource';
import { setErrorHook } from '#engine/Base/reportError';
import { installDevice, type SystemFacts } from '#engine/Device/Device';
import { NodeFiles } from '#engine/Device/Node/NodeFiles';
import { NodePage } from '#engine/Device/Node/NodePage';
import { SilentAudio } from '#engine/Device/Node/SilentAudio';
import { SizedImages } from '#engine/Device/Node/SizedImages';
import { SafeStorage, type TextStore } from '#engine/Device/SafeStorage';
import { engine } from '#engine/Engine';
import { seededRandom } from '#engine/Math/seededRandom';
import { TestNativeSdk, TestTikTok, TestWeChat } from './device/TestHosts';
import { TestHttp } from './device/TestHttp';
import { TestSockets } from './device/TestSockets';
import { TestTextInput } from './device/TestTextInput';
import { errors } from './reportedErrors';

/** Steps of a frame, as most displays have them. */
const FRAME = 1 / 60;

export interface HeadlessOptions {
  /** The values of the page's address. */
  query?: Record<string, string>;
  system?: Partial<SystemFacts>;
  /** The hosts that the game runs in; none unless they are named. */
  hosts?: ('wechat' | 'tiktok' | 'native')[];
}

/**
 * A device without a screen that the test controls completely: time only passes in `run`, random numbers are the same
 * in every run, and nothing leaves the process. Reported errors are collected, and make a test fail unless it takes
 * them.
 */
export class Headless {
  /** Milliseconds since the epoch. It starts at noon, so that no test reaches midnight by accident. */
  now = new Date(2024, 2, 15, 12).getTime();
  random = seededRandom(1);

  readonly storage = new TestStore();
  readonly http = new TestHttp();
  readonly sockets = new TestSockets();
  readonly audio = new SilentAudio();
  readonly textInput = new TestTextInput();
  readonly page: NodePage;
  /** How often the game has asked for a restart. */
  restarts = 0;

  readonly wechat = new TestWeChat();
  readonly tiktok = new TestTikTok();
  readonly native = new TestNativeSdk();

  constructor({ query = {}, system = {}, hosts = [] }: HeadlessOptions) {
    this.page = new NodePage(query, () => this.restarts++);
    installDevice({
      nature: { now: () => this.now, random: () => this.random() },
      storage: new SafeStorage(() => this.storage),
      http: this.http,
      sockets: this.sockets,
      images: new SizedImages(),
      audio: this.audio,
      system: { ...PHONE, ...system },
      page: this.page,
      textInput: this.textInput,
      hosts: {
        wechat: hosts.includes('wechat') ? this.wechat : null,
        tiktok: hosts.includes('tiktok') ? this.tiktok : null,
        native: hosts.includes('native') ? this.native : null,
      },
      // The folder is created with its first file.
      files: new NodeFiles(join(tmpdir(), `game-${randomUUID()}`), ['build/resources']),
    });
    setErrorHook(error => {
      errors.push(error);
      this.page.tellError(error);
    });
  }

  /** Runs a number of frames. */
  step(frames = 1): void {
    for (let i = 0; i < frames; i++) {
      this.now += FRAME * 1000;
      engine.step(FRAME);
    }
  }

  run(seconds: number): void {
    this.step(Math.round(seconds / FRAME));
  }

  /** Opens resources: those of the test, or the built ones. */
  open(source: AssetSource = new FileSource()): void {
    let failure: Error | null = new Error('the resources did not open');
    assets.open(source, error => {
      failure = error;
    });
    this.step();
    if (failure) throw failure;
  }

  /** The reported errors since the last call, as texts. */
  takeErrors(): string[] {
    return errors.splice(0).map(error => (error instanceof Error ? error.message : String(error)));
  }
}

export function installHeadless(options: HeadlessOptions = {}): Headless {
  return new Headless(options);
}

const PHONE: SystemFacts = {
  isNative: false,
  os: 'Android',
  language: 'zh',
  languageCode: 'zh-cn',
};

/** Texts in memory. */
class TestStore implements TextStore {
  /** Whether writes fail, as on a full device. */
  isFull = false;
  readonly texts = new Map<string, string>();

  getItem(key: string): string | null {
    return this.texts.get(key) ?? null;
  }

  setItem(key: string, value: string): void {
    if (this.isFull) throw new Error('the storage is full');
    this.texts.set(key, value);
  }

  removeItem(key: string): void {
    this.texts.delete(key);
  }
}
