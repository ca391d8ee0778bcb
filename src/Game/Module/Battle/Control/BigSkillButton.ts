import { SoundMrg } from '#core/Manager/SoundMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import type { TimeFrame } from '#core/Timer/TimeFrame';
import type { Button } from '#engine/Widgets/Button';
import { AbsBigSkill } from '../../../Actor/Skill/AbsBigSkill';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { SkillCfg } from '../../../Config/SkillCfg';
import { BattleScene } from '../../../Scene/BattleScene';

const BIG_SKILL = 2000;
/** Seconds before the first strike. */
const DELAY = 0.3;

/** Strikes all monsters several times for a video. */
export class BigSkillButton {
  private casting: TimeFrame | null = null;

  constructor(private readonly button: Button) {}

  press(): void {
    if (this.casting) return;
    BattleScene.ins?.pause();
    SoundMrg.click();
    GameSDK.showVideoAd(this.onVideo, this);
  }

  private onVideo(isWatched: boolean): void {
    BattleScene.ins?.resume();
    if (!isWatched || !BattleScene.ins || this.casting) return;
    const count = ConstantCfg.ins.getValue(Constant.BigSkillCasts);
    const interval = ConstantCfg.ins.getValue(Constant.BigSkillCasts, 1) / 1000;
    const frame = TimeMrg.createFrame();
    for (let index = 0; index < count; index++) {
      frame.addEvent(DELAY + index * interval, 'cast', this.cast, this);
    }
    frame.addEvent(DELAY + count * interval, 'end', this.stop, this);
    frame.start();
    this.casting = frame;
    this.button.interactable = false;
  }

  private cast(): void {
    const { ins: scene } = BattleScene;
    if (scene) scene.addEffect(AbsBigSkill.create(SkillCfg.ins.getData(BIG_SKILL)!));
    else this.stop();
  }

  stop(): void {
    TimeMrg.recycleFrame(this.casting);
    this.casting = null;
    this.button.interactable = true;
  }
}
