/*
 * Stops the end of a touch by a player without a guild and shows a tip instead; other touches go
 * on to the base class.
 */
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { say } from '#core/Utils/say';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { GangMrg } from '../../../../Manager/GangMrg';
import { TabButtonCom } from '../../../Coms/Button/TabButtonCom';

/** The tab of the guild's page, for members only. */
export class TabGangButtonCom extends TabButtonCom {
  protected override onTouchEvenHandler(event: SceneTouch): void {
    // Membership is read at each touch, so joining or leaving counts at once.
    if (event.type !== TouchType.End || GangMrg.ins.isMember) super.onTouchEvenHandler(event);
    else GeneralTips.show(say('您还未加入公会哦~'));
  }
}
