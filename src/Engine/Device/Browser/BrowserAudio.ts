import type { AssetAnswer, SoundClip } from '../../Assets/AssetTypes';
import type { Audio, Voice } from '../Device';

/** Seconds in which the same short sound is not played again: ten coins at once would be a bang. */
const ECHO_TIME = 0.05;
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown'];

/**
 * Browsers keep a page silent until the player has touched it, and a hidden page should be silent, too. Meanwhile loops
 * wait to be played; short sounds are dropped, or they would all be played at once.
 */
export class BrowserAudio implements Audio {
  private readonly context = new AudioContext({ latencyHint: 'interactive' });
  private readonly voices = new Set<ContextVoice>();
  /** When each clip was last started, by the context's clock. */
  private readonly begun = new WeakMap<SoundClip, number>();
  private touched = false;

  constructor() {
    for (const gesture of GESTURES) window.addEventListener(gesture, () => this.onGesture(), true);
    document.addEventListener('visibilitychange', () => this.wake());
  }

  decode(path: string, bytes: Uint8Array, answer: AssetAnswer<SoundClip>): void {
    // Decoding detaches the buffer, so it gets a copy.
    this.context.decodeAudioData(bytes.slice().buffer).then(
      data => answer(null, { path, duration: data.duration, data }),
      () => answer(new Error(`the sound "${path}" cannot be decoded`), null),
    );
  }

  play(clip: SoundClip, loop: boolean, volume: number): Voice {
    const voice = new ContextVoice(this.context, clip.data as AudioBuffer, loop, volume);
    if (loop || (this.isHeard && !this.isEcho(clip))) {
      this.voices.add(voice);
      voice.onEnd = () => this.voices.delete(voice);
      voice.resume();
    }
    return voice;
  }

  stopAll(): void {
    for (const voice of [...this.voices]) voice.stop();
  }

  private isEcho(clip: SoundClip): boolean {
    const { currentTime } = this.context;
    if (currentTime - (this.begun.get(clip) ?? -ECHO_TIME) < ECHO_TIME) return true;
    this.begun.set(clip, currentTime);
    return false;
  }

  private get isHeard(): boolean {
    return !document.hidden && (this.touched || this.context.state === 'running');
  }

  private onGesture(): void {
    this.touched = true;
    this.wake();
  }

  private wake(): void {
    if (document.hidden) this.context.suspend();
    // A phone call, too, can put the context to sleep.
    else if (this.context.state !== 'running') this.context.resume();
  }
}

class ContextVoice implements Voice {
  onEnd = () => {};
  private readonly gain: GainNode;
  private source: AudioBufferSourceNode | null = null;
  /** Where in the clip it resumes, and when it last did so, in seconds. */
  private position = 0;
  private startedAt = 0;
  private ended = false;

  constructor(
    private readonly context: AudioContext,
    private readonly buffer: AudioBuffer,
    private readonly loop: boolean,
    volume: number,
  ) {
    this.gain = new GainNode(context, { gain: volume });
    this.gain.connect(context.destination);
  }

  get volume(): number {
    return this.gain.gain.value;
  }

  set volume(value: number) {
    this.gain.gain.value = value;
  }

  get playing(): boolean {
    return this.source !== null;
  }

  resume(): void {
    if (this.source || this.ended) return;
    this.source = new AudioBufferSourceNode(this.context, { buffer: this.buffer, loop: this.loop });
    this.source.connect(this.gain);
    this.source.onended = () => this.stop();
    this.source.start(0, this.position);
    this.startedAt = this.context.currentTime;
  }

  pause(): void {
    if (!this.source) return;
    this.position = (this.position + this.context.currentTime - this.startedAt) % this.buffer.duration;
    this.release();
  }

  stop(): void {
    if (this.ended) return;
    this.ended = true;
    this.release();
    this.gain.disconnect();
    this.onEnd();
  }

  /** A source can be played only once; to resume, another one is made. */
  private release(): void {
    if (!this.source) return;
    this.source.onended = null;
    this.source.stop();
    this.source.disconnect();
    this.source = null;
  }
}
