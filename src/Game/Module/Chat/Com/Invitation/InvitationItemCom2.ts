import { ResMrg } from '#core/Manager/ResMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ChapterCfg } from '../../../../Config/ChapterCfg';
import { HeadCfg } from '../../../../Config/HeadCfg';
import { SceneMrg } from '../../../../Manager/SceneMrg';
import { TeamMrg } from '../../../../Manager/TeamMrg';
import type { TeamRecruit } from '../../../../Protocol/Team';

/** A team that would like to have the player. */
export class InvitationItemCom2 extends UIComponent {
  private _data!: TeamRecruit;

  protected override onInit(): void {
    this.onClick('btnAccept', this.onTouchAcceptHandler);
    this.onClick('btnRefuse', this.onTouchRefuseHandler);
  }

  get data(): TeamRecruit {
    return this._data;
  }

  setData(recruit: TeamRecruit): void {
    this._data = recruit;
    const { sid, leader } = recruit;
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), HeadCfg.ins.getIcon(leader.head), true);
    this.part(Label, 'imgIcon/level/txtLevel').text = String(leader.chapter);
    const place = ChapterCfg.ins.getData(sid);
    this.part(Label, 'txtTitle').text = place ? ChapterCfg.ins.nameOf(place) : '';
    this.part(Label, 'txtName').text = leader.name;
  }

  /** The leader pays for both, so that only the player's own readiness counts. */
  private onTouchAcceptHandler(): void {
    const { id, sid } = this._data;
    if (SceneMrg.ins.checkFbCost(ChapterCfg.ins.getData(sid), false)) TeamMrg.ins.joinTeam(id, sid);
  }

  private onTouchRefuseHandler(): void {
    this.emit(UIEvent.RemoveItem, this);
  }
}
