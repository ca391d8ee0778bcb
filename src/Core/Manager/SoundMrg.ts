import type { SoundClip } from '#engine/Assets/AssetTypes';
import { assets } from '#engine/Assets/assets';
import { device, type Voice } from '#engine/Device/Device';
import { Logger } from '../Base/Logger';
import { MathUtils } from '../Utils/MathUtils';

const FOLDER = 'Sounds/';

/** One piece of music at a time, and any number of effects beside it. */
export class SoundMrg {
  static readonly CLICK = 'click';
  static readonly MUSIC = '主场景音乐';
  static readonly BATTLE = '战斗音乐';
  static readonly BATTLEWIN = '胜利';
  static readonly BATTLEFAIL = '失败';

  private static readonly clips = new Map<string, SoundClip>();
  private static effects: { name: string; voice: Voice }[] = [];
  private static music: Voice | null = null;
  /** The latest request, whether it has been loaded or not. */
  private static musicPath = '';
  private static paused = false;
  private static _musicVolume = 1;
  private static _audioVolume = 1;

  // Volumes, 0 to 1

  static get musicVolume(): number {
    return SoundMrg._musicVolume;
  }

  static set musicVolume(value: number) {
    SoundMrg._musicVolume = MathUtils.clamp(value, 0, 1);
    if (SoundMrg.music) SoundMrg.music.volume = SoundMrg._musicVolume;
  }

  static get audioVolume(): number {
    return SoundMrg._audioVolume;
  }

  static set audioVolume(value: number) {
    SoundMrg._audioVolume = MathUtils.clamp(value, 0, 1);
    for (const { voice } of SoundMrg.effects) voice.volume = SoundMrg._audioVolume;
  }

  // Effects

  static click(): void {
    SoundMrg.playAudio(SoundMrg.CLICK);
  }

  static playAudio(name = SoundMrg.CLICK): void {
    if (SoundMrg._audioVolume <= 0) return;
    load(name, clip => {
      const playing = SoundMrg.effects.filter(effect => effect.voice.playing);
      const voice = device.audio.play(clip, false, SoundMrg._audioVolume);
      SoundMrg.effects = [...playing, { name, voice }];
    });
  }

  /** Whether an effect of that name is playing. */
  static haveAudio(name: string): boolean {
    return SoundMrg.effects.some(effect => effect.name === name && effect.voice.playing);
  }

  static stopAudio(): void {
    for (const { voice } of SoundMrg.effects) voice.stop();
  }

  // Music

  /** Does nothing if this piece was also the last one requested, even if it has ended. */
  static playMusic(name = SoundMrg.MUSIC, loop = true): void {
    const path = FOLDER + name;
    if (path === SoundMrg.musicPath) return;
    SoundMrg.musicPath = path;
    load(name, clip => {
      // Another piece was asked for while this one loaded.
      if (path !== SoundMrg.musicPath) return;
      SoundMrg.music?.stop();
      SoundMrg.music = device.audio.play(clip, loop, SoundMrg._musicVolume);
      if (SoundMrg.paused) SoundMrg.music.pause();
    });
  }

  static mainMusic(): void {
    SoundMrg.playMusic(SoundMrg.MUSIC);
  }

  static battleMusic(): void {
    SoundMrg.playMusic(SoundMrg.BATTLE);
  }

  static battleWin(): void {
    SoundMrg.playMusic(SoundMrg.BATTLEWIN, false);
  }

  static battleFail(): void {
    SoundMrg.playMusic(SoundMrg.BATTLEFAIL, false);
  }

  static pauseMusic(): void {
    SoundMrg.paused = true;
    SoundMrg.music?.pause();
  }

  static resumeMusic(): void {
    if (!SoundMrg.paused) return;
    SoundMrg.paused = false;
    SoundMrg.music?.resume();
  }

  static stopMusic(): void {
    SoundMrg.music?.stop();
  }

  // Preloaded clips, by their full path

  static initSound(path: string, clip: SoundClip | null): void {
    if (clip) SoundMrg.clips.set(path, clip);
  }

  static getAudioClip(path: string): SoundClip | null {
    return SoundMrg.clips.get(path) ?? null;
  }
}

function load(name: string, play: (clip: SoundClip) => void): void {
  assets.load('sound', FOLDER + name, (error, clip) => {
    if (clip) play(clip);
    else Logger.error(error?.message);
  });
}
