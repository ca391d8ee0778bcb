import { tableRow } from '#core/Config/TableRow';
import type { ItemAmount } from '../../Info/ItemAmount';
import { ConstantCfg } from '../ConstantCfg';
import { Constant } from '../Ids/Constant';

/** A level of a recruit draw, or its draw by video. */
export class LotteryData extends tableRow('lottery', {
  id: 'int',
  /** 1 ordinary, 2 advanced. */
  lotteryType: 'int',
  /** 1 a level, 2 the draw by video. */
  type: 'int',
  /** Draws by video a day. */
  dayLimit: 'int',
  /** Price of one draw. */
  cost1: 'pairs',
  /** Price of ten. */
  cost10: 'pairs',
  level: 'int',
  /** Experience that completes the level. */
  exp: 'int',
  /** Drop groups in the order of `des`, whose chances choose one. */
  groupIds: 'ints?',
  /** The chances: quality, kind, chance as text. */
  des: 'stringLists',
}) {
  /** The price of this many draws. */
  costOf(times: number): ItemAmount {
    return times === 10 ? this.cost10 : this.cost1;
  }

  /** The currency and the price of a ticket that is missing. */
  get ticketPrice(): readonly number[] {
    const isAdvanced = this.lotteryType === 2;
    return ConstantCfg.ins.getValues(isAdvanced ? Constant.GoldenRecruitTicket : Constant.RecruitTicket)!;
  }
}
