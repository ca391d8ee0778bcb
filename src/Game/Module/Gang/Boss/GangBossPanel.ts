import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import { ChapterCfg } from '../../../Config/ChapterCfg';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { ItemCfg } from '../../../Config/ItemCfg';
import { BagMrg } from '../../../Manager/BagMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { SceneMrg } from '../../../Manager/SceneMrg';
import { ClaimCom, ClaimState } from '../../Coms/Button/ClaimCom';
import { RulesCom } from '../../Coms/Button/RulesCom';
import { AbsGangRoomPanel } from '../AbsGangRoomPanel';
import { ExpoCom } from '../Com/Hall/ExpoCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangBossPanel: GangBossPanel;
  }
}

const RULES = [
  '1.每天<color=#f0a84d>任意时间</c>都可以进行秘藏讨伐。',
  '2.对BOSS造成伤害会击落BOSS宝箱，宝箱会带回公会并与<color=#f0a84d>全公会成员分享</c>，造成伤害越高，带回的宝箱越多。',
  '3.每人每日最多领取500份宝箱，可使用<color=#f0a84d>财宝令</c>提高上限。',
  '4.助威可以为<color=#f0a84d>公会成员提供</c>3小时的<color=#f0a84d>伤害加成</c>。每次助威会叠加效果并刷新持续时间。每日最多可助威20次。',
];

/** The boss that the whole guild hunts: the way into the battle, the cheers for it, and the chests that it has lost. */
export class GangBossPanel extends AbsGangRoomPanel {
  static override readonly RES = new UIViewRes('GangBossView', 'Gang', UILayer.TopLayer);

  private readonly chapter = ChapterCfg.ins.getData(GangMrg.Chapter)!;
  private readonly ticket = this.chapter.timesCost[0];
  private readonly sweep = this.addCom(ClaimCom.create(this.node('content/btnSweep'), () => this.onSweep()));
  private readonly cheer = this.addCom(ClaimCom.create(this.node('content/btnCheer'), () => this.onCheer()));

  static {
    ClassUtils.register('GangBossPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.addCom(ExpoCom.create(this.node('top/actor'))).setModel(GangMrg.BossModel);
    for (const button of ['btnBattle', 'btnSweep'])
      this.showTicket(`content/${button}/Background/expend/layout`);
    this.addCom(RulesCom.create(this.node('top/title/btnDetails'), '公会BOSS', RULES));
    this.onClick('top/rightLayout/btnBox', this.onTouchBoxHandler);
    this.onClick('top/rightLayout/btnRank', this.onTouchRankHandler);
    this.onClick('content/btnBattle', this.onTouchBattleHandler);
    const guild = GangMrg.ins;
    this.follow(guild, MrgEvent.GangBossInfoChange, this.onBossInfoChangeHandler);
    this.follow(guild, MrgEvent.GangBossBoxChange, this.onBossInfoChangeHandler);
    // It is also told when attempts or tickets have changed.
    this.follow(guild, MrgEvent.RedDotStateChange, this.refresh);
  }

  protected override onShow(): void {
    GangMrg.ins.upBoss();
    this.refresh();
    this.onBossInfoChangeHandler();
  }

  private showTicket(layout: string): void {
    const [item, count] = this.ticket;
    this.part(Label, `${layout}/txtCost`).text = `x${count}`;
    ResMrg.loadSprite(this.part(Sprite, `${layout}/imgCost`), ItemCfg.ins.getIconById(item));
  }

  /** What the player can do today. */
  private refresh(): void {
    const { canSweep, hasGangChapter, canCheer } = GangMrg.ins;
    const { times, type } = this.chapter;
    // Those paid with tickets count, too.
    const left = Math.max(times - PlayerMrg.ins.getDungeonTimes(type), 0);
    const count = `<color=${left > 0 ? '#5CE044' : '#FF1313'}>${left}</c>`;
    this.part(RichText, 'content/txtTime').text =
      `<b>${say('今日剩余次数：{count}/{times}', { count, times })}</b>`;
    const canEnter = left > 0 || BagMrg.ins.checkUseItems([this.ticket], false);
    this.sweep.setState(canSweep && canEnter ? ClaimState.Open : ClaimState.Locked);
    this.cheer.setState(canCheer ? ClaimState.Open : ClaimState.Locked);
    this.node('content/btnCheer/reddot').active = canCheer;
    this.node('content/btnBattle/Background/reddot').active = hasGangChapter;
  }

  /** The results of the whole guild. */
  private onBossInfoChangeHandler(): void {
    const { bossInfo } = GangMrg.ins;
    if (!bossInfo) return;
    const { layer, incDmg, box } = bossInfo;
    // The boss gives its lair the name, which is known in all languages.
    this.part(Label, 'top/txtName').text = ChapterCfg.ins.nameOf(this.chapter);
    this.part(Label, 'content/txtBonus').text = say('秘藏讨伐增伤+{n}%', { n: incDmg });
    this.part(Label, 'content/txtLayer').text = `${layer}/${this.mostCheers}`;
    this.part(Label, 'top/rightLayout/btnBox/boxNum/txtCount').text = `x${box}`;
    this.node('top/rightLayout/btnBox/boxNum').active = box > 0;
    this.node('top/rightLayout/btnBox/reddot').active = box > 0;
  }

  private get mostCheers(): number {
    return ConstantCfg.ins.getValue(Constant.MostGuildCheers);
  }

  // Buttons

  private onCheer(): void {
    const { bossInfo } = GangMrg.ins;
    if (!bossInfo) return;
    if (bossInfo.layer < this.mostCheers) GangMrg.ins.bossCheer();
    else GeneralTips.show(say('助威叠加层数已最大，不能再助威'));
  }

  private onSweep(): void {
    if (SceneMrg.ins.checkFbCost(this.chapter, true)) GameClient.ins.send(Command.GangBossSweepReq);
  }

  private onTouchBattleHandler(): void {
    if (GangMrg.ins.hasGangChapter) SceneMrg.ins.enterScene(GangMrg.Chapter);
    else UIMrg.show('GangItemAcquirePanel', this.ticket[0]);
  }

  private onTouchBoxHandler(): void {
    UIMrg.show('GangBossBoxPanel');
  }

  private onTouchRankHandler(): void {
    UIMrg.show('GangBossRankPanel');
  }
}
