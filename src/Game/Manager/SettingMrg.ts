import { AbsObject } from '#core/Base/AbsObject';
import type { SaveableManager } from '#core/Manager/DataMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ConstantCfg } from '../Config/ConstantCfg';
import { Constant } from '../Config/Ids/Constant';

/** The state of a main story battle at the start of a wave, so that it can be resumed. */
export interface SavedBattle {
  money: number;
  /** The player's land, by the map's columns and rows; 1 is open. */
  grid: { open: number; col: number; row: number }[];
  towers: { id: number; level: number; x: number; y: number }[];
  /** The hand. */
  items: { id: number; level: number; hasAd?: boolean }[];
  /** Videos used. */
  ad: { c1: number; c2: number; c3: number; c4: number };
  itemRefresh: { times: number };
  selfHpMax: number;
  chapter: number;
  round: number;
}

interface SavedSettings {
  music: boolean;
  audio: boolean;
  adTime: number;
  timeScale: number;
  battleData?: SavedBattle;
}

/** The player's settings on this device, and the battle that was running when the game ended. */
export class SettingMrg extends AbsObject implements SaveableManager {
  private static _ins: SettingMrg | null = null;

  battleData: SavedBattle | null = null;

  private _musicMute = true;
  private _audioMute = true;
  private _timeScale = ConstantCfg.ins.getTimeScale();
  private _adTime = ConstantCfg.ins.getValue(Constant.BattleSpeed);

  static {
    ClassUtils.register('SettingMrg', this);
  }

  static get ins(): SettingMrg {
    return (SettingMrg._ins ??= new SettingMrg());
  }

  /** Whether music plays, whatever the name says. */
  get musicMute(): boolean {
    return this._musicMute;
  }

  set musicMute(isOn: boolean) {
    this._musicMute = isOn;
    SoundMrg.musicVolume = isOn ? 1 : 0;
  }

  /** Whether sounds play. */
  get audioMute(): boolean {
    return this._audioMute;
  }

  set audioMute(isOn: boolean) {
    this._audioMute = isOn;
    SoundMrg.audioVolume = isOn ? 1 : 0;
  }

  /** How fast battles run. */
  get timeScale(): number {
    return this._timeScale;
  }

  /** Changes between the normal and the fast speed. */
  upTimeScale(): void {
    const fast = ConstantCfg.ins.getMaxScale();
    this._timeScale = this._timeScale < fast ? fast : ConstantCfg.ins.getTimeScale();
  }

  /** How many more videos have to be watched for the fast speed. */
  get adTime(): number {
    return this._adTime;
  }

  upAdTime(): void {
    if (this._adTime > 0) this._adTime--;
  }

  get isActivateTimeScale(): boolean {
    return this._adTime <= 0;
  }

  setData(data?: SavedSettings): void {
    this.musicMute = data ? data.music === true : true;
    this.audioMute = data ? data.audio === true : true;
    this._timeScale = data?.timeScale || ConstantCfg.ins.getTimeScale();
    this._adTime = data?.adTime ?? ConstantCfg.ins.getValue(Constant.BattleSpeed);
    this.battleData = data?.battleData ?? null;
  }

  getData(): SavedSettings {
    const { musicMute: music, audioMute: audio, adTime, timeScale, battleData } = this;
    return { music, audio, adTime, timeScale, ...(battleData && { battleData }) };
  }

  newDay(): void {}
}
