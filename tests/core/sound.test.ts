/*
 * Tests music and effects on a fake audio device whose clips have set lengths and whose loading
 * can be held back. Most checks step one frame and then read which clips play and whether they
 * repeat. SoundMrg outlives the single test while the device is new for each, so tests that pause,
 * play or mute put it back in order.
 */
import { beforeEach, expect, test } from 'vitest';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { TestSource } from '#kit/device/TestSource';
import { type Headless, installHeadless } from '#kit/headless';

let device: Headless;
let source: TestSource;

beforeEach(() => {
  device = installHeadless();
  // Lengths in seconds; they decide below when an effect has ended.
  source = new TestSource({
    sound: {
      'Sounds/click': 0.2,
      'Sounds/fire': 0.5,
      'Sounds/主场景音乐': 60,
      'Sounds/战斗音乐': 60,
      'Sounds/胜利': 3,
    },
  });
  device.open(source);
});

/** The clips that are playing after a frame, with "~" before those that repeat. */
const heard = () => {
  device.step();
  return device.audio.playing.map(
    ({ clip, loop }) => `${loop ? '~' : ''}${clip.path.replace('Sounds/', '')}`,
  );
};

test('the music that was asked for last plays, in whatever order the pieces load', () => {
  // The main music is asked for first but arrives last. When it comes it is outdated and must not
  // replace the battle music.
  source.hold('Sounds/主场景音乐.sound');
  SoundMrg.mainMusic();
  SoundMrg.battleMusic();
  expect(heard()).toEqual(['~战斗音乐']);
  source.release('Sounds/主场景音乐.sound');
  expect(heard()).toEqual(['~战斗音乐']);

  const [voice] = device.audio.playing;
  // Asking again for the piece that is playing neither restarts it nor adds a second voice.
  SoundMrg.battleMusic();
  device.step();
  expect(device.audio.playing).toEqual([voice]);

  SoundMrg.battleWin();
  expect(heard()).toEqual(['胜利']);
  SoundMrg.mainMusic();
  expect(heard()).toEqual(['~主场景音乐']);
});

test('music rests while a video plays, also a piece that arrives meanwhile', () => {
  SoundMrg.resumeMusic();
  SoundMrg.pauseMusic();
  SoundMrg.battleMusic();
  expect(heard()).toEqual([]);
  SoundMrg.resumeMusic();
  expect(heard()).toEqual(['~战斗音乐']);
  SoundMrg.stopMusic();
});

test('effects sound beside each other, each known while it sounds', () => {
  SoundMrg.click();
  SoundMrg.playAudio('fire');
  SoundMrg.playAudio('fire');
  expect(heard()).toEqual(['click', 'fire', 'fire']);
  // After 0.3 s the click of 0.2 s is over and the shot of 0.5 s is not; after 0.6 s both are.
  device.run(0.3);
  expect([SoundMrg.haveAudio('click'), SoundMrg.haveAudio('fire')]).toEqual([false, true]);
  device.run(0.3);
  expect(SoundMrg.haveAudio('fire')).toBe(false);
});

test('volumes stay within their range and reach what is playing', () => {
  SoundMrg.playMusic('主场景音乐');
  SoundMrg.click();
  device.step();
  SoundMrg.musicVolume = 7;
  SoundMrg.audioVolume = -1;
  expect(device.audio.playing.map(voice => voice.volume).sort()).toEqual([0, 1]);
  // With effects at volume 0 the clip is not even read.
  const reads = source.reads.length;
  SoundMrg.playAudio('fire');
  device.step();
  expect(source.reads).toHaveLength(reads);
  SoundMrg.audioVolume = 1;
});
