import { AbsObject } from '#core/Base/AbsObject';
import { MathUtils } from '#core/Utils/MathUtils';
import { BattleCfg } from '../Config/BattleCfg';
import { ConstantCfg } from '../Config/ConstantCfg';
import { Constant } from '../Config/Ids/Constant';
import type { ChapterRoundData } from '../Config/Item/ChapterRoundData';
import type { CardBattleInfo } from '../Info/CardBattleInfo';
import { RandomBattle } from '../Info/RandomBattle';
import { BattleScene } from '../Scene/BattleScene';
import { OfferPool } from '../Utils/OfferPool';
import { AdMrg } from './AdMrg';
import { CardMrg } from './CardMrg';
import { PrivilegeMrg } from './PrivilegeMrg';
import type { SavedBattle } from './SettingMrg';

const OFFERS = 3;
/** Per cent of the video offers that go with a tower on the board. */
const COMPOUND_RATE = 70;
/** The level of a card from which on such an offer is made for it, and the battle level of the offer. */
const COMPOUND_LEVEL = 3;

/** Draws what the player is offered between the waves: towers of his own cards, land, sunflowers. */
export class ItemRefreshMrg extends AbsObject {
  private static _ins: ItemRefreshMrg | null = null;

  /** Ordinary draws of this battle. */
  private times = 0;
  /** The draw with which the next video offer is due. */
  private nextVideo = 0;

  /** With the cards that were deployed when the battle began. */
  private pool!: OfferPool;

  static get ins(): ItemRefreshMrg {
    return (ItemRefreshMrg._ins ??= new ItemRefreshMrg());
  }

  reset(): void {
    this.times = 0;
    this.nextVideo = videoGap();
    this.pool = new OfferPool(CardMrg.ins.getDeployedIds());
  }

  /** The offers of a summon. */
  genRandomBattles(round: ChapterRoundData, withLand = true): RandomBattle[] {
    this.times++;
    const offers = this.isVideoDue() ? [this.drawVideoOffer()] : [];
    while (offers.length < OFFERS) offers.push(this.pool.draw(round.chapterId, withLand));
    if (this.isJokerDue(round)) offers.push(this.pool.drawAdLand());
    return MathUtils.shiffRand(offers);
  }

  /** The offers for a video: land is always among them. */
  genVideoRandomBattles({ chapterId }: ChapterRoundData): RandomBattle[] {
    return this.pool.drawForLand(chapterId);
  }

  /** The offers of a second chance: land, and a tower that has come far already. */
  genReviveRandomBattles(): RandomBattle[] {
    const grown = this.pool.towers.filter(({ level }) => level === COMPOUND_LEVEL);
    const tower = RandomBattle.create(MathUtils.randomAverage(grown));
    const other = this.pool.draw(BattleScene.ins!.chapter.id);
    return MathUtils.shiffRand([this.pool.drawAdLand(), tower, other]);
  }

  /** Whether the player gets the extra land that a privilege gives at the beginning. */
  private isJokerDue({ chapterId, round }: ChapterRoundData): boolean {
    return PrivilegeMrg.ins.isInitJoker() && chapterId > 1 && round === 1 && this.times === 1;
  }

  // Offers for a video

  /** An offer that is due waits until a video can be watched. */
  private isVideoDue(): boolean {
    return this.times >= this.nextVideo && AdMrg.ins.getRemainItemTimes() > 0;
  }

  private drawVideoOffer(): RandomBattle {
    this.nextVideo = this.times + videoGap();
    const isCompound = MathUtils.randomInt(100) < COMPOUND_RATE;
    const offer = (isCompound && this.compoundOffer()) || this.pool.drawAdTower();
    offer.video = true;
    return offer;
  }

  /** Another piece of a card that stands on the board and has reached this level. */
  private compoundOffer(): RandomBattle | null {
    const towers = (BattleScene.ins?.getMyTowers() ?? [])
      .map(({ info }) => info as CardBattleInfo)
      .filter(({ level }) => level === COMPOUND_LEVEL);
    const tower = MathUtils.randomAverage(towers);
    if (!tower) return null;
    const level = towers.length === 1 ? COMPOUND_LEVEL : tower.battleLevel;
    return RandomBattle.create(BattleCfg.ins.getDataByLevel(tower.cardId, level));
  }

  // The saved battle

  getData(): SavedBattle['itemRefresh'] {
    return { times: this.times };
  }

  setData(data?: SavedBattle['itemRefresh']): void {
    if (data) this.times = data.times;
  }
}

/** Draws until the next video offer. */
function videoGap(): number {
  const [least, most] = ConstantCfg.ins.getValues(Constant.VideoOfferGap)!;
  return MathUtils.randomInt(least, most);
}
