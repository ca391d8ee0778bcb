import { AbsObject } from '#core/Base/AbsObject';
import { Logger } from '#core/Base/Logger';
import { InfoEvent } from '#core/Info/InfoEvent';
import { ChapterType } from '../Config/Ids/ChapterType';
import type { ChapterData } from '../Config/Item/ChapterData';
import { PayFirstCfg } from '../Config/PayFirstCfg';
import { PrivilegeCfg } from '../Config/PrivilegeCfg';
import { PatrolMrg } from './PatrolMrg';
import { PayMrg } from './PayMrg';

/** The chapters whose rewards can be doubled. */
const DOUBLED = [ChapterType.Main, ChapterType.Coop];

/** The privileges that come with the player's cards and first recharge. */
export class PrivilegeMrg extends AbsObject {
  private static _ins: PrivilegeMrg | null = null;

  private readonly values = new Map<string, number>();

  static get ins(): PrivilegeMrg {
    return (PrivilegeMrg._ins ??= new PrivilegeMrg());
  }

  /** Gathers the privileges anew, whenever the server has told what was paid. */
  rebuild(): void {
    this.values.clear();
    for (const card of PayMrg.ins.getCardList()) if (card.isExist()) this.add(card.data!.privileges);
    if (PayMrg.ins.isFirstPay()) for (const row of PayFirstCfg.ins.list) this.add(row.privileges);
    Logger.debug('privileges', Object.fromEntries(this.values));
    this.emit(InfoEvent.PowerMaxChange);
    PatrolMrg.ins.buildMaxTime();
  }

  /** The same privilege from two sources counts once, as the later one gives it. */
  private add(ids: readonly number[]): void {
    for (const id of ids) {
      const row = PrivilegeCfg.ins.getData(id);
      if (row) this.values.set(row.script, row.param);
    }
  }

  private getValue(script: string): number {
    return this.values.get(script) ?? 0;
  }

  /** Videos count as watched at once. */
  isAdFree(): boolean {
    return this.getValue('adFree') === 1;
  }

  /** Added to the maximum stamina. */
  getPowerMaxAdd(): number {
    return this.getValue('powerMax');
  }

  /** More refreshes of the store a day. */
  getDailyShopRefreshTimes(): number {
    return this.getValue('reShop');
  }

  /** More hours for which the patrol gathers. */
  getPatrolAddHour(): number {
    return this.getValue('patrolTime');
  }

  /** Quick patrols are not limited by the day. */
  isPatrolTimesNotLimit(): boolean {
    return this.getValue('patrolNL') === 1;
  }

  /** The first offer of a battle holds one more piece of land. */
  isInitJoker(): boolean {
    return this.getValue('joker') === 1;
  }

  isFbDoubleReward(chapter: ChapterData): boolean {
    return this.getValue('fbDouble') === 1 && DOUBLED.includes(chapter.type);
  }
}
