import type { SoundClip } from '#engine/Assets/AssetTypes';
import { BrowserAudio } from '#engine/Device/Browser/BrowserAudio';

const audio = new BrowserAudio();
const { context } = audio as unknown as { context: AudioContext };
const clip = await new Promise<SoundClip>(done =>
  audio.decode('tone', tone(0.2), (_error, sound) => done(sound!)),
);

const music = audio.play(clip, true, 0.5);
const early = audio.play(clip, false, 1);
await new Promise(done => setTimeout(done, 100));

const sound = {
  context,
  music,
  untouched: { state: context.state, music: music.playing, click: early.playing },
  lastClick: early,
  click() {
    sound.lastClick = audio.play(clip, false, 1);
    return sound.lastClick;
  },
  stopAll() {
    audio.stopAll();
    return music.playing;
  },
};
export type Sound = typeof sound;
Object.assign(window, { sound });

/** A WAV file with this length in seconds. */
function tone(seconds: number): Uint8Array {
  const rate = 8000;
  const size = rate * seconds * 2;
  const view = new DataView(new ArrayBuffer(44 + size));
  const text = (offset: number, value: string) =>
    new Uint8Array(view.buffer).set(new TextEncoder().encode(value), offset);
  text(0, 'RIFF');
  view.setUint32(4, 36 + size, true);
  text(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, rate, true);
  view.setUint32(28, rate * 2, true);
  view.setUint16(32, 2, true);
  view.setUint16(34, 16, true);
  text(36, 'data');
  view.setUint32(40, size, true);
  for (let at = 0; at < size; at += 2) view.setInt16(44 + at, Math.sin(at / 6) * 9000, true);
  return new Uint8Array(view.buffer);
}
