import { ResMrg } from '#core/Manager/ResMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ArenaCfg } from '../../../Config/ArenaCfg';
import { CardCfg } from '../../../Config/CardCfg';
import type { ArenaRoleEntry } from '../../../Protocol/Arena';

/** Seconds in which a rival steps forward, and between two of them. */
const APPEAR_TIME = 0.3;
const STEP_TIME = 0.08;

/** A rival to choose, with what a win against him is worth. */
export class ArenaMatchingItemCom extends UIComponent {
  constructor(
    view: Node,
    /** Its place in the server's list. */
    private readonly index: number,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.onClick('btnBattle', this.onTouchBattleHandler);
    this.view.scale = 0;
  }

  setData(rival: ArenaRoleEntry, grade: number): void {
    const icon = CardCfg.ins.getDataByLevel(rival.cards[0])?.icon;
    this.part(Label, 'txtName').text = rival.name;
    this.part(Label, 'stage/txtExp').text = String(rival.ap);
    this.part(Label, 'jifendiban/txtWinExp').text = say('战胜+{n}积分', {
      n: ArenaCfg.ins.getDataByGrade(grade)?.winPoints(rival.grade) ?? 0,
    });
    this.node('imgIcon').active = icon !== undefined;
    if (icon) ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Texture/Arena/${icon}`);
    ResMrg.loadSprite(this.part(Sprite, 'stage/imgStage'), ArenaCfg.ins.getIcon(rival.grade));
    this.appear();
  }

  private appear(): void {
    stopTweens(this.view);
    this.view.scale = 0;
    tween(this.view)
      .delay(STEP_TIME * this.index)
      .to(APPEAR_TIME, { scale: 1 }, { easing: 'backOut' })
      .start();
  }

  private onTouchBattleHandler(): void {
    GameClient.ins.send(Command.ArenaSelectRivalReq, { idx: this.index });
  }
}
