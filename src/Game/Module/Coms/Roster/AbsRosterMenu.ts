import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { GameClient } from '#core/Net/GameClient';
import { UIGlancePanel } from '#core/UI/UIGlancePanel';
import { MathUtils } from '#core/Utils/MathUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';

/** The texts of the menu. */
export enum Text {
  Deployed = 1008,
  Removed = 1009,
  Info = 200704,
  Deploy = 200705,
  Remove = 200706,
}

/** The room that the menu needs above the lower edge. */
const ROOM = 225;
/** Seconds until a menu without room is gone. */
const CLOSE_TIME = 0.1;

/** The height of the menu and the seconds in which it opens: with two buttons, and with the first one only. */
const FULL = { height: 160, time: 0.2 };
const SHORT = { height: 90, time: 0.1 };

/** The card or pet that a menu is for, and the cell at which it opens. */
export interface RosterMenuVo<Info> {
  readonly view: Node;
  readonly info: Info;
}

/** What can be done with a card or pet of the player's, at its cell in the roster. A touch elsewhere closes it. */
export abstract class AbsRosterMenu<
  Info extends { readonly isBattle: boolean },
  Vo extends RosterMenuVo<Info>,
> extends UIGlancePanel<Vo> {
  protected abstract readonly roster: 'CardPanel' | 'PetPanel';

  /** Asks for a change of the line-up. */
  protected abstract execute(up: Info | null, down: Info | null): boolean;
  protected abstract showInfo(vo: Vo): void;
  /** Somebody whom the player has yet to win can only be looked at. */
  protected abstract isOwned(info: Info): boolean;

  protected override onInit(): void {
    this.onClick('root/btnInfo', this.onTouchInfoHandler);
    this.onClick('root/btnBattle', this.onTouchBattleHandler);
    this.onClick('root/btnRemove', this.onTouchRemoveHandler);
  }

  /** The tutorial points at it. */
  getInfoBtn(): Node {
    return this.node('root/btnInfo');
  }

  protected override onLang(): void {
    const labels = { btnInfo: Text.Info, btnBattle: Text.Deploy, btnRemove: Text.Remove };
    for (const [name, id] of Object.entries(labels)) {
      this.part(Label, `root/${name}/Background/Label`).text = LangCfg.ins.getContent(id);
    }
  }

  protected override onShow(): void {
    UIMrg.call(this.roster, 'stopScroll');
    const { x, y } = this.view.toLocal(this.getData()!.view.toWorld());
    const hasRoom = y >= ROOM - this.view.height / 2;
    this.active = hasRoom;
    if (hasRoom) this.unfold({ x, y });
    else this.closeAfter(CLOSE_TIME);
  }

  protected override onClose(): void {
    TimeMrg.timer.removeTarget(this);
  }

  protected override letsThrough(point: Vec2): boolean {
    return !this.node('root').worldBox().contains(point);
  }

  private unfold({ x, y }: Vec2): void {
    const root = this.node('root');
    const most = (this.view.width - root.width) / 2;
    root.setPosition(MathUtils.clamp(x, -most, most), y);
    for (const name of ['btnInfo', 'btnBattle', 'btnRemove']) this.node(`root/${name}`).active = false;
    const ground = this.node('root/baikaidi');
    stopTweens(ground);
    ground.height = 0;
    const isOwned = this.isOwned(this.getData()!.info);
    const { height, time } = isOwned ? FULL : SHORT;
    tween(ground).to(time, { height }).start();
    this.delayCall(time / 2, this.unfoldInfo);
    if (isOwned) this.delayCall(time, this.unfoldChange);
  }

  private unfoldInfo(): void {
    this.node('root/btnInfo').active = true;
  }

  private unfoldChange(): void {
    this.node(this.getData()!.info.isBattle ? 'root/btnRemove' : 'root/btnBattle').active = true;
  }

  private onTouchInfoHandler(): void {
    this.closeSelf();
    this.showInfo(this.getData()!);
  }

  private onTouchBattleHandler(): void {
    const { info } = this.getData()!;
    if (!info.isBattle) {
      if (this.execute(info, null)) GeneralTips.show(LangCfg.ins.getContent(Text.Deployed));
      // Without a connection nothing is known of a full line-up.
      else if (GameClient.ins.connected) UIMrg.call(this.roster, 'battle', info);
    }
    this.closeSelf();
  }

  private onTouchRemoveHandler(): void {
    const { info } = this.getData()!;
    if (info.isBattle && this.execute(null, info)) GeneralTips.show(LangCfg.ins.getContent(Text.Removed));
    this.closeSelf();
  }
}
