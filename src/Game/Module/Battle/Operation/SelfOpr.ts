import { ActorType } from '#core/Actor/ActorType';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { engine } from '#engine/Engine';
import { Color } from '#engine/Math/Color';
import type { Vec2 } from '#engine/Math/Vec2';
import type { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import type { HeroActor } from '../../../Actor/HeroActor';
import { ItemActor } from '../../../Actor/ItemActor';
import type { PetActor } from '../../../Actor/PetActor';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { GuideId } from '../../../Config/Ids/GuideId';
import { PieceType } from '../../../Config/Ids/PieceType';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';
import { CardBattleInfo } from '../../../Info/CardBattleInfo';
import type { PetInfo } from '../../../Info/PetInfo';
import type { RandomBattle } from '../../../Info/RandomBattle';
import { AdMrg, AdType } from '../../../Manager/AdMrg';
import { ItemRefreshMrg } from '../../../Manager/ItemRefreshMrg';
import { PetMrg } from '../../../Manager/PetMrg';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { RoleMrg } from '../../../Manager/RoleMrg';
import type { SavedBattle } from '../../../Manager/SettingMrg';
import { SyncMrg } from '../../../Manager/SyncMrg';
import { SyncType } from '../../../Protocol/BattleSync';
import { UIMoneyEffect } from '../../Coms/Effect/UIMoneyEffect';
import { AttackRangeCom } from '../Com/AttackRangeCom';
import type { DragItemCom } from '../Com/DragItemCom';
import type { GridItemCom } from '../Com/GridItemCom';
import { MoneyCom } from '../Com/MoneyCom';
import type { OperationCom } from '../Com/OperationCom';
import { PetSkillsCom } from '../Com/PetSkillsCom';
import { BuyMoneyVo } from '../Vo/BuyMoneyVo';
import { BattleLayout } from './BattleLayout';
import { ItemDrag } from './ItemDrag';
import { OperationEvent } from './OperationEvent';
import { PetSkillDrag } from './PetSkillDrag';
import { RoleOpr } from './RoleOpr';
import { restoreBoard, saveBoard } from './savedBoard';
import { currentLesson, handOf } from './tutorialHands';

const COIN_SOUND = '获得银币';
const AFFORDABLE = Color.fromHex('#014609');
const TOO_DEAR = Color.fromHex('#FF0000');

/** Seconds until a sunflower pays: the board is close again by then. */
const INCOME_DELAY = 0.3;
/** Where new items of the hand slide in from. */
const HAND_END = 360;

const LAND_CHAPTER = 2;
const PET_GUIDE_DELAY = 1;

/**
 * The side of the player on this device, who summons, builds and merges between waves, and casts the pets' skills
 * during a wave.
 */
export class SelfOpr extends RoleOpr {
  protected override readonly flagPath = 'myInfo';
  protected override readonly flagSide = 1;

  /** Items merge in the hand, and towers can be taken back there. The tutorial forbids it at times. */
  canBarMerge = true;

  private readonly price = ConstantCfg.ins.getValue(Constant.SummonPrice);
  /** The number of summons during the tutorial. */
  private lessons = 0;

  readonly purse = MoneyCom.create(this.node('bottom/moneyVal'));
  private readonly range = AttackRangeCom.create(this.node('scrollView/view/content/towerScope'));
  private readonly petSkills = PetSkillsCom.create(this.node('battle/skills'));
  private readonly txtExpend = this.part(Label, 'bottom/btnSummon/Background/layout/txtExpend');
  private readonly btnPray = this.part(Button, 'bottom/btnPray');
  private readonly btnSummon = this.part(Button, 'bottom/btnSummon');
  private readonly btnBattle = this.part(Button, 'bottom/btnBattle');

  private readonly layout = new BattleLayout(this.view);
  private readonly drag = new ItemDrag(this, this.range);
  private readonly petSkillDrag = new PetSkillDrag(this, this.petSkills);

  protected override onInit(): void {
    super.onInit();
    this.flag.active = RoleMrg.ins.getOther() !== null;
    this.range.setRange(0);
    this.range.active = false;
    this.txtExpend.text = String(this.price);

    this.purse.on(TouchType.End, this.onTouchMoneyHandler, this);
    this.btnPray.node.on(TouchType.End, this.onTouchPrayHandler, this);
    this.btnSummon.node.on(TouchType.End, this.onTouchSummonHandler, this);
    this.btnBattle.node.on(TouchType.End, this.onTouchBattleHandler, this);
    this.petSkills.on(UIEvent.Changed, this.checkPetGuide, this);
  }

  // What the tutorial points at

  get petSkillIs(): PetSkillsCom {
    return this.petSkills;
  }

  getDragItem(index: number): DragItemCom | undefined {
    return this.items[index];
  }

  /** Counts the player's own cells only. */
  getGridItem(col: number, row: number): GridItemCom {
    return this.grid[row][col];
  }

  getSummonBtn(): Node {
    return this.btnSummon.node;
  }

  getBattleBtn(): Node {
    return this.btnBattle.node;
  }

  // The chapter

  protected override onChapterChange(chapter: ChapterData): void {
    super.onChapterChange(chapter);
    this.purse.money = 0;
    this.canBarMerge = true;
    this.lessons = 0;
    this.drawPath();
    this.setItemEnabled(true);
    this.checkLandGuide(chapter);
  }

  private checkLandGuide({ id }: ChapterData): void {
    const player = PlayerMrg.ins;
    if (!player.hasGuide(GuideId.Land)) return;
    if (player.chapter.id > LAND_CHAPTER) player.guideComplete(GuideId.Land);
    // At once, since the hand is dealt for the lesson, and nothing may change it before.
    else if (player.chapter.id === LAND_CHAPTER && id === LAND_CHAPTER) player.showGuide(GuideId.Land);
  }

  protected override onHeroChange(hero: HeroActor): void {
    super.onHeroChange(hero);
    this.addPets(PetMrg.ins.battles);
  }

  protected override addPet(info: PetInfo, site: number): PetActor {
    const pet = super.addPet(info, site);
    this.petSkills.addPet(pet);
    const { petId, level, stage } = info;
    const { x, y } = pet.entity;
    const growth = { id: petId, lv: level, st: stage?.stage ?? 0 };
    SyncMrg.ins.addSync(SyncType.AddPet, { aid: pet.id, ...growth, si: site, x, y });
    return pet;
  }

  // Waves

  protected override onRoudChange(wave: ChapterRoundData, saved: SavedBattle | null): void {
    if (saved) this.restore(saved);
    else this.takeReward(wave);
    this.showPrice();
    super.onRoudChange(wave, saved);
  }

  /** The first summon of a wave is automatic. If the reward does not cover it, the player owes the rest. */
  private takeReward({ roundReward }: ChapterRoundData): void {
    this.purse.money += roundReward;
    if (roundReward > 0) this.buildDefItems();
  }

  override startReady(): void {
    super.startReady();
    SyncMrg.ins.addSync(SyncType.Ready);
  }

  protected override upReady(): void {
    super.upReady();
    const isFree = !this.isReady;
    for (const button of [this.btnBattle, this.btnSummon]) {
      button.interactable = isFree;
      ComUtils.setGray(button.node, !isFree);
    }
    this.refreshBtnPray(isFree);
    this.enablePlaces(isFree);
  }

  private setItemEnabled(isEnabled: boolean): void {
    this.enablePlaces(isEnabled);
    this.btnSummon.interactable = isEnabled;
    this.refreshBtnPray(isEnabled);
  }

  private enablePlaces(isEnabled: boolean): void {
    for (const place of [...this.items, ...this.grid.flat()]) place.enabled = isEnabled;
  }

  override startBattle(): void {
    if (this.isBattling) return;
    this.setItemEnabled(false);
    this.drag.cancel();
    this.petSkillDrag.cancel();
    super.startBattle();
    if (this.petSkills.ChangedCom) TimeMrg.timer.delayCall(this.checkPetGuide, this, PET_GUIDE_DELAY);
  }

  override stopBattle(): void {
    if (!this.isBattling) return;
    this.petSkillDrag.cancel();
    super.stopBattle();
  }

  protected override onUpdate(dt: number): void {
    if (this.isBattling) this.petSkills.update(dt);
  }

  private checkPetGuide(): void {
    const player = PlayerMrg.ins;
    if (!this.isBattling || UIMrg.isShowPanel('SoulCardPanel') || !player.hasGuide(GuideId.PetSkills)) return;
    player.showGuide(GuideId.PetSkills);
  }

  override windUpRound(): void {
    this.setItemEnabled(true);
    super.windUpRound();
    TimeMrg.timer.delayCall(this.collectIncome, this, INCOME_DELAY);
  }

  /** Every cell with a sunflower sends its coins to the purse. */
  private collectIncome(): void {
    for (const { data, position } of this.grid.flat()) {
      if (!(data instanceof CardBattleInfo) || data.cardType !== PieceType.Sunflower) continue;
      for (let coins = data.silver; coins > 0; coins--) this.sendCoin(position);
    }
    this.scene.removeItems(ActorType.Item);
    this.scene.clearEffects();
  }

  private sendCoin({ x, y }: Vec2): void {
    const coin = ItemActor.create(1);
    coin.setPosition(x, y);
    this.scene.addToRoot(coin.entity);
    UIMoneyEffect.show(coin, this.purse.imgIcon, this.onMoneyChange, this);
    coin.destroy();
  }

  override upBattleUi(isBattle: boolean, isInstant = false): void {
    super.upBattleUi(isBattle, isInstant);
    this.layout.show(isBattle, this.centreCell.position, this.team, isInstant);
  }

  // Sunlight, which is the money of a battle

  private onMoneyChange(amount: number): void {
    SoundMrg.playAudio(COIN_SOUND);
    this.purse.money += amount;
    this.showPrice();
    this.save();
  }

  private showPrice(): void {
    this.txtExpend.node.color = this.purse.money >= this.price ? AFFORDABLE : TOO_DEAR;
  }

  private onTouchMoneyHandler(): void {
    SoundMrg.click();
    this.offerMoney();
  }

  private offerMoney(): void {
    UIMrg.show('BuyMoneyPanel', new BuyMoneyVo(this.chapter!.type, amount => this.onMoneyChange(amount)));
  }

  // Summoning: the hand is dealt anew

  private onTouchSummonHandler(): void {
    if (!this.btnSummon.interactable || this.isBattling) return;
    SoundMrg.click();
    if (this.price > this.purse.money) {
      this.offerMoney();
      return;
    }
    engine.touch.ignoreSecondTap();
    this.buildDefItems();
    this.showPrice();
  }

  private buildDefItems(): void {
    const lesson = currentLesson();
    const script = lesson?.hands[this.lessons];
    if (lesson) this.lessons++;
    const hasLand = lesson?.hasLand ?? this.chapter!.id > 1;
    this.purse.money -= this.price;
    this.setItemsData(script ? handOf(script) : ItemRefreshMrg.ins.genRandomBattles(this.round!, hasLand));
  }

  buildReviveItems(): void {
    this.setItemsData(ItemRefreshMrg.ins.genReviveRandomBattles());
  }

  /** Replaces the whole hand. */
  setItemsData(offers: readonly RandomBattle[]): void {
    this.drag.cancel();
    const known = offers.filter(({ battleData }) => battleData !== null);
    for (const place of this.items.slice(known.length)) this.removeItem(place);
    for (const [index, offer] of known.entries()) fill(this.items[index] ?? this.addPlace(), offer);
    this.upItemsLocation(true, true);
    this.save();
  }

  private addItemsData(offers: readonly RandomBattle[]): void {
    const isEmpty = this.items.length === 0;
    for (const offer of offers) {
      if (!offer.battleData) continue;
      const place = this.addPlace();
      place.view.x = HAND_END;
      fill(place, offer);
    }
    this.upItemsLocation(isEmpty);
    this.save();
  }

  // Praying: land for a video

  private onTouchPrayHandler(): void {
    if (!this.btnPray.interactable || this.isBattling) return;
    SoundMrg.click();
    AdMrg.ins.showVideoAd(AdType.Fb_Land, this.onPrayed, this);
  }

  private onPrayed(isWatched: boolean): void {
    if (!isWatched || !this.isValid || this.isBattling) return;
    AdMrg.ins.incLandTimes();
    this.addItemsData(ItemRefreshMrg.ins.genVideoRandomBattles(this.round!));
    this.refreshBtnPray(true);
    SoundMrg.click();
    LogEventHelper.battleBuyLand();
  }

  private refreshBtnPray(isEnabled: boolean): void {
    const remaining = AdMrg.ins.getRemainLandTimes();
    const isCard = AdMrg.ins.isNotShowAd();
    const isLocked = this.node('bottom/btnPray/Background/lock').active;
    this.btnPray.interactable = isEnabled && !isLocked && remaining > 0;
    ComUtils.setGray(this.btnPray.node, !this.btnPray.interactable);
    this.node('bottom/btnPray/Background/adsIcon').active = !isCard;
    this.node('bottom/btnPray/Background/adCard').active = isCard;
    this.part(Label, 'bottom/btnPray/Background/txtTimes').text = say('（{n}）', { n: remaining });
  }

  // Readiness

  private onTouchBattleHandler(): void {
    if (!this.btnBattle.interactable || this.isBattling || this.isReady) return;
    SoundMrg.click();
    engine.touch.ignoreSecondTap();
    this.startReady();
  }

  // Dragging

  protected override onTouchItemStartHandler(item: OperationCom, touch: SceneTouch): void {
    this.drag.onTouchItemStartHandler(item, touch);
  }

  isOverHand(point: Vec2): boolean {
    return this.handNode.worldBox().contains(point);
  }

  override checkItems(cells: readonly GridItemCom[], isBackToHand = true): GridItemCom[] {
    const cleared = super.checkItems(cells, isBackToHand);
    if (cleared.length > 0) {
      const grid = cleared.map(({ col: c, row: r }) => ({ c, r }));
      SyncMrg.ins.addSync(SyncType.GridChange, [{ id: 0, grid }]);
    }
    return cleared;
  }

  // The saved battle

  save(): void {
    this.emit(OperationEvent.Save);
  }

  /** None while the first battle is a lesson: that begins anew. */
  getData(): Omit<SavedBattle, 'selfHpMax' | 'chapter' | 'round'> | null {
    if (!this.scene || PlayerMrg.ins.hasGuide(GuideId.FirstBattle)) return null;
    return {
      money: this.purse.money,
      ...saveBoard(this),
      ad: AdMrg.ins.getData(),
      itemRefresh: ItemRefreshMrg.ins.getData(),
    };
  }

  private restore(saved: SavedBattle): void {
    const hand = restoreBoard(this, saved);
    this.purse.money = saved.money;
    AdMrg.ins.setData(saved.ad);
    ItemRefreshMrg.ins.setData(saved.itemRefresh);
    // The bonuses of the soul cards are lost.
    if (this.hero) this.hero.hp = Math.min(saved.selfHpMax, this.hero.hpMax);
    this.setItemsData(hand);
    this.refreshBtnPray(true);
    this.drawPath();
  }

  protected override onDestroy(): void {
    TimeMrg.timer.removeTarget(this);
    this.drag.cancel();
    this.layout.destroy();
    for (const { node } of [this.btnPray, this.btnSummon, this.btnBattle]) node.targetOff(this);
    for (const widget of [this.purse, this.range, this.petSkills]) this.release(widget);
    super.onDestroy();
  }
}

function fill(place: DragItemCom, { battleData, video }: RandomBattle): void {
  place.data = CardBattleInfo.create(battleData!);
  place.onDataEffect();
  place.hasAdVideo = video;
}
