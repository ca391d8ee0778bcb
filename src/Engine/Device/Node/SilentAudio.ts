/*
 * Keeps time for sounds instead of playing them. Decoding only measures a clip's length, and a
 * voice compares that length with the device's clock whenever it is asked. So no timer runs, and
 * nothing announces the end.
 */
import type { AssetAnswer, SoundClip } from '../../Assets/AssetTypes';
import { type Audio, device, type Voice } from '../Device';
import { soundLength } from './soundLength';

/** Plays clips for as long as they last, without a sound. */
export class SilentAudio implements Audio {
  private voices: SilentVoice[] = [];

  decode(path: string, bytes: Uint8Array, answer: AssetAnswer<SoundClip>): void {
    const duration = soundLength(bytes);
    if (duration > 0) answer(null, { path, duration, data: null });
    else answer(new Error(`the sound "${path}" cannot be decoded`), null);
  }

  play(clip: SoundClip, loop: boolean, volume: number): Voice {
    const voice = new SilentVoice(clip, loop, volume);
    this.voices = [...this.playing, voice];
    return voice;
  }

  stopAll(): void {
    for (const voice of this.voices) voice.stop();
  }

  /** What is to be heard now. */
  get playing(): readonly SilentVoice[] {
    return this.voices.filter(voice => voice.playing);
  }
}

export class SilentVoice implements Voice {
  private startedAt: number | null = device.nature.now();
  /** Milliseconds that were played before the last pause. */
  private played = 0;
  private ended = false;

  constructor(
    readonly clip: SoundClip,
    readonly loop: boolean,
    public volume: number,
  ) {}

  get playing(): boolean {
    // The length is in seconds, the position in milliseconds: a 2 s clip paused after 500 ms has
    // 1500 ms left once resumed.
    return !this.ended && this.startedAt !== null && (this.loop || this.position < this.clip.duration * 1000);
  }

  pause(): void {
    // Must come before the start is cleared, since the position is computed from it.
    this.played = this.position;
    this.startedAt = null;
  }

  resume(): void {
    // A running voice keeps its start, or the time since then would be lost.
    this.startedAt ??= device.nature.now();
  }

  stop(): void {
    this.ended = true;
  }

  private get position(): number {
    return this.played + (this.startedAt === null ? 0 : device.nature.now() - this.startedAt);
  }
}
