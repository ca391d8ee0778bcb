import { SoundMrg } from '#core/Manager/SoundMrg';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import type { ArenaRoleEntry } from '../../../Protocol/Arena';
import { openPlayer } from '../../Coms/Button/openPlayer';
import { ArenaStandingCom } from './ArenaStandingCom';

/** A place of the ranking. A tap on the face of another player opens his card. */
export class ArenaRankItemCom extends ArenaStandingCom {
  private data: ArenaRoleEntry | null = null;
  private readonly head = this.node('imgHead');
  private readonly name = this.node('txtName');
  /** Where the name stands behind a face. */
  private nameX = 0;

  protected override onInit(): void {
    this.nameX = this.name.x;
    this.head.on(TouchType.End, this.onTouchHeadHandler, this);
  }

  setData(entry: ArenaRoleEntry): void {
    if (!entry.rank) return;
    const isHeld = !!entry.rid;
    this.data = entry;
    this.showRank(entry.rank);
    this.showPoints(isHeld ? entry : null);
    this.showPerson(entry.head, isHeld ? entry.name : say('虚位以待'));
    this.head.active = isHeld;
    this.name.x = isHeld ? this.nameX : this.head.x - this.head.width / 2;
  }

  private onTouchHeadHandler(): void {
    const { rid, si } = this.data ?? {};
    if (!rid || si === undefined || rid === PlayerMrg.ins.rid) return;
    SoundMrg.click();
    openPlayer(rid, si);
  }
}
