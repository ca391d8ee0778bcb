/*
 * Runs the home screen around one piece of state, the chapter on display. Arrows, jumps and the
 * player's own progress all pass through showChapter, which stores the chapter and has
 * refreshChapter redraw the texts, boxes, buttons and background scene. Opening the screen returns
 * to the player's current chapter, so browsing does not outlast a visit. Red dots and the patrol
 * time are redrawn on opening and on events from their managers. The scene, the boxes and the
 * property bar are no children of the panel, so it destroys them itself.
 */
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { LangCfg } from '#core/Config/LangCfg';
import { InfoEvent } from '#core/Info/InfoEvent';
import { HeldPictures } from '#core/Manager/HeldPictures';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { throb } from '#engine/Motion/throb';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { ChapterRoundCfg } from '../../Config/ChapterRoundCfg';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { PayCardId } from '../../Config/Ids/PayCardId';
import type { ChapterData } from '../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../Config/Item/ChapterRoundData';
import { JUMP_CHAPTER } from '../../Info/jumpChapter';
import { ActionOpenMrg } from '../../Manager/ActionOpenMrg';
import { BagMrg } from '../../Manager/BagMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';
import { PatrolMrg } from '../../Manager/PatrolMrg';
import { PayMrg } from '../../Manager/PayMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { SceneMrg } from '../../Manager/SceneMrg';
import { TaskMrg } from '../../Manager/TaskMrg';
import { MainScene } from '../../Scene/MainScene';
import { SimpleChatItemCom } from '../Chat/Com/SimpleChatItemCom';
import { AbsMainPanel } from '../Coms/AbsMainPanel';
import { AwardBoxCom } from './Com/AwardBoxCom';
import { LeftIconsCom } from './Com/LeftIconsCom';
import { MainPropertyCom } from './Com/MainPropertyCom';
import { RightIconsCom } from './Com/RightIconsCom';
import { ScreenButtonCom } from './Com/ScreenButtonCom';
import { ChapterDescribeVo } from './Vo/ChapterDescribeVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ChapterPanel: ChapterPanel;
  }
}

/**
 * Key of the text that says what opens a chapter; its n is the number of the chapter before.
 */
const OPENS_AFTER = 200505;

/** Seconds in which a box springs up. */
const POP_TIME = 0.3;

/**
 * The home screen: the chapter to play next with the boxes that its waves leave, the ways to everything else, and
 * behind it all the small war before the castle.
 */
export class ChapterPanel extends AbsMainPanel {
  static override readonly RES = new UIViewRes('ChapterView', 'Chapter', UILayer.BackLayer);

  /** The chapter on display. The player can browse the cleared chapters and look at the next one. */
  private chapter = PlayerMrg.ins.chapter;
  /**
   * Null until onInit builds it, hence the optional calls below.
   */
  private scene: MainScene | null = null;
  /** Held so that the screen appears as soon as the player has logged in. */
  private readonly pictures = new HeldPictures();

  // Not a child, since it has to follow changes even while the screen is closed.
  private readonly property = MainPropertyCom.create(this.node('property'), this);
  private readonly award = this.node('award');
  /**
   * BoxItem and BoxLine are patterns: creatorAwards clones them and puts the clones into the award
   * node.
   */
  private readonly boxItem = this.node('BoxItem');
  private readonly boxLine = this.node('BoxLine');
  /**
   * Kept in step with the award node by creatorAwards, and needed to destroy the boxes, which are
   * not added with addCom.
   */
  private boxes: AwardBoxCom[] = [];

  private readonly btnLeft = this.part(Button, 'btnLeft');
  private readonly btnRight = this.part(Button, 'btnRight');
  private readonly btnBattle = this.part(Button, 'bottom/btnBattle');
  private readonly btnTeamwork = this.addButton('bottom/btnTeamwork', 'JointPanel', FeatureId.Coop);
  private readonly btnPvp = this.addButton('bottom/btnPvp', 'ArenaPanel', FeatureId.Arena);
  private readonly btnPatrol = this.addButton('btnPatrol', 'PatrolPanel', FeatureId.Patrol);
  /**
   * Takes a function in place of a name, because the right screen depends on whether the player is
   * in a guild.
   */
  private readonly btnGang = this.addButton('btnGang', guildScreen, FeatureId.Guild);

  static {
    ClassUtils.register('ChapterPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    const chat = this.addCom(SimpleChatItemCom.create(this.node('bottom/chatMsg')));
    ActionOpenMrg.ins.register(FeatureId.Chat, chat);
    this.btnLeft.node.on(TouchType.End, this.onTouchLeftHandler, this);
    this.btnRight.node.on(TouchType.End, this.onTouchRightHandler, this);
    this.onClick('btnAllRoundAward', this.onTouchAllAwardHandler);
    this.onClick('bottom/btnBattle', this.onTouchBattleHandler);
    this.addButton('btnDungeons', 'DungeonsPanel', FeatureId.Dungeons);

    const leftIcons = LeftIconsCom.create(this.node('leftIcons'));
    ActionOpenMrg.ins.register(FeatureId.Mail, leftIcons);
    this.addCom(leftIcons);
    this.addCom(RightIconsCom.create(this.node('rightIcons')));

    // Built once here, so that there is a scene to resume by the time onShow runs.
    this.createrScene();
    this.listen();
    this.pictures.holdView(this.view);
  }

  /**
   * Makes a child button that leads to a screen and registers it with ActionOpenMrg under its
   * feature. Field initialisers call it too, so it must not rely on anything that onInit sets up.
   */
  private addButton(
    path: string,
    screen: PanelName | (() => PanelName),
    feature: FeatureId,
  ): ScreenButtonCom {
    const button = this.addCom(ScreenButtonCom.create(this.node(path), screen));
    ActionOpenMrg.ins.register(feature, button);
    return button;
  }

  private listen(): void {
    GlobalEventMrg.on(JUMP_CHAPTER, this.onJumpChapterHandler, this);
    this.follow(PlayerMrg.ins, MrgEvent.ChapterChange, this.onChapterChangedHandler);
    this.follow(PlayerMrg.ins, InfoEvent.AwardChanged, this.checkLeftRightRedDot);
    this.follow(PatrolMrg.ins, MrgEvent.PatrolTimeChange, this.showPatrol);
    this.follow(TaskMrg.ins, MrgEvent.RedDotStateChange, this.showGangRedDot);
    this.follow(GangMrg.ins, MrgEvent.RedDotStateChange, this.showGangRedDot);
    // The guild chapter's first cost names the ticket whose count can change the guild's red dot.
    // If the chapter or its cost is absent, ticket is undefined and no count is followed.
    const [ticket] = ChapterCfg.ins.getData(GangMrg.Chapter)?.timesCost ?? [];
    if (ticket) this.follow(BagMrg.ins, BagMrg.getCountChangeEventName(ticket[0]), this.showGangRedDot);
  }

  protected override onShow(): void {
    super.onShow();
    // Goes back to the player's own chapter even if another was on display when the screen closed.
    this.onChapterChangedHandler();
    this.showPatrol();
    this.showGangRedDot();
    this.scene?.resume();
    this.pictures.release();
  }

  protected override onClose(): void {
    this.scene?.pause();
    super.onClose();
  }

  /**
   * Replaces the scene with a new one for the same chapter; the old one is destroyed on the way.
   */
  protected override onReset(): void {
    this.createrScene();
  }

  protected override onUpdate(dt: number): void {
    this.scene?.update(dt);
  }

  protected override onDestroy(): void {
    this.scene?.destroy();
    for (const box of this.boxes) box.destroy();
    this.property.destroy();
    super.onDestroy();
  }

  /**
   * The panel owns one scene at a time, so the old one goes first. The new one is told the chapter
   * here, because refreshChapter reaches it only at the next change of chapter.
   */
  private createrScene(): void {
    this.scene?.destroy();
    this.scene = MainScene.create();
    this.scene.chapter = this.chapter;
    this.node('bg/stage/scene').addChild(this.scene.entity);
  }

  // For the tutorial, which points at them

  getBattleButton(): Button {
    return this.btnBattle;
  }

  getLeftButton(): Button {
    return this.btnLeft;
  }

  // The shown chapter

  private onChapterChangedHandler(): void {
    this.showChapter(PlayerMrg.ins.chapter);
  }

  /**
   * A jump to the chapter already on display is ignored, which spares the boxes a rebuild. An id
   * that yields no chapter is dropped by showChapter.
   */
  private onJumpChapterHandler(id: number): void {
    if (id !== this.chapter.id) this.showChapter(ChapterCfg.ins.getData(id));
  }

  private onTouchLeftHandler(): void {
    SoundMrg.click();
    this.showChapter(ChapterCfg.ins.getLastChapter(this.chapter));
  }

  private onTouchRightHandler(): void {
    // The touch is heard on the node and not through the button, so the handler has to ask for
    // itself whether the button is in use.
    if (!this.btnRight.interactable) return;
    SoundMrg.click();
    this.showChapter(ChapterCfg.ins.getNextChapter(this.chapter));
  }

  /**
   * Every change of chapter passes here. Null, as when there is no neighbour on that side, leaves
   * the display as it was.
   */
  private showChapter(chapter: ChapterData | null): void {
    if (!chapter) return;
    this.chapter = chapter;
    this.refreshChapter();
  }

  /**
   * Also called by refreshChapter, since these texts depend on the chapter as much as on the
   * language. Chapter 6 on display gives a hint that names chapter 5.
   */
  protected override onLang(): void {
    const { langChapterId, langNameId, id } = this.chapter;
    const text = LangCfg.ins;
    this.part(Label, 'chapter/txtChapter').text = text.getContent(langChapterId);
    this.part(Label, 'chapter/txtChapterName').text = text.getContent(langNameId);
    this.part(Label, 'txtUnlockTips').text = text.getContent(OPENS_AFTER, { n: id - 1 });
  }

  private refreshChapter(): void {
    const { chapter } = this;
    if (this.scene) this.scene.chapter = chapter;
    // Only chapters that the player can enter are prepared, not the locked one that can merely be
    // looked at.
    if (chapter.id <= PlayerMrg.ins.chapter.id) SceneMrg.ins.prepare(chapter);
    this.onLang();
    this.part(Label, 'bottom/btnBattle/Background/New Node/txtValue').text = `x${this.chapter.vit}`;
    this.creatorAwards();
    this.refreshChapterBtns();
    this.checkLeftRightRedDot();
  }

  /**
   * Suppose the player is at chapter 5. On 5 the battle button shows and throbs, and the right
   * arrow leads to 6. On 6 the arrow is gray and dead, the battle button is gone and the hint
   * appears, so browsing ends one chapter ahead. On 4 the battle button shows but stays still.
   */
  private refreshChapterBtns(): void {
    const { chapter, btnBattle } = this;
    const current = PlayerMrg.ins.chapter.id;
    const isReached = chapter.id <= current;
    this.btnLeft.node.active = ChapterCfg.ins.getLastChapter(chapter) !== null;
    this.btnRight.node.active = ChapterCfg.ins.getNextChapter(chapter) !== null;
    this.btnRight.interactable = isReached;
    ComUtils.setGray(this.btnRight.node, !isReached);
    this.node('txtUnlockTips').active = !isReached;
    btnBattle.node.active = isReached;
    for (const button of [this.btnTeamwork, this.btnPvp]) {
      // Whether the button of a closed feature is visible is decided by the button itself.
      if (isReached) button.refreush();
      else button.active = false;
    }
    this.pulseBattle(chapter.id === current);
  }

  /** The next thing to do calls the player. */
  private pulseBattle(on: boolean): void {
    const { node } = this.btnBattle;
    // The chapter can change in the middle of a throb; without the stop and the reset the button
    // could keep an odd size or be moved by two tweens.
    stopTweens(node);
    node.scale = 1;
    if (on) throb(node, 1.1);
  }

  private onTouchBattleHandler(): void {
    SceneMrg.ins.enterScene(this.chapter.id);
  }

  // The boxes of its waves

  private creatorAwards(): void {
    // Boxes are destroyed as components first, which also ends their listening to PlayerMrg. What
    // is left in the award node, such as the lines, goes after.
    for (const box of this.boxes) box.destroy();
    this.boxes = [];
    // Walks a copy, since destroying a child can change the list of children during the loop.
    for (const child of [...this.award.children]) child.destroy();
    const waves = ChapterRoundCfg.ins.getDataByChapter(this.chapter.id);
    for (const wave of waves) {
      // A wave without anything in its box gets neither box nor line. Three waves that all have
      // boxes give box, line, box, line, box.
      if (wave.box.length === 0) continue;
      this.addBox(wave);
      if (wave !== waves.at(-1)) this.popIn(cloneNode(this.boxLine));
    }
  }

  /**
   * Clones the pattern for one wave and records the box, so that the next rebuild or onDestroy can
   * destroy it.
   */
  private addBox(wave: ChapterRoundData): void {
    const box = AwardBoxCom.create(cloneNode(this.boxItem), wave);
    box.on(TouchType.End, this.onTouchBoxHandler, this);
    this.boxes.push(box);
    this.popIn(box.view);
  }

  /**
   * Starts from nothing and grows to full size; the elastic easing swings past 1 before it
   * settles.
   */
  private popIn(node: Node): void {
    node.active = true;
    node.scale = 0;
    this.award.addChild(node);
    tween(node).to(POP_TIME, { scale: 1 }, { easing: 'elasticOut' }).start();
  }

  /**
   * A box that is reached and not yet taken is claimed. One already taken, or still out of reach,
   * opens the description of its wave instead.
   */
  private onTouchBoxHandler(box: AwardBoxCom): void {
    SoundMrg.click();
    if (box.isGain && !box.isReceive) PlayerMrg.ins.receiveChapterAward(box.data.id);
    else UIMrg.show('ChapterDescribePanel', new ChapterDescribeVo(box.data));
  }

  /** Boxes that wait in other chapters can be taken all at once. */
  private checkLeftRightRedDot(): void {
    // With the player at chapter 5 and chapter 3 on display, this asks about 1, 2, 4 and 5, and
    // stops at the first that has something waiting. It counts on chapter ids running from 1
    // without gaps.
    const player = PlayerMrg.ins;
    let isWaiting = false;
    for (let id = 1; id <= player.chapter.id && !isWaiting; id++) {
      isWaiting = id !== this.chapter.id && player.checkChapterRedDotState(id);
    }
    this.node('btnAllRoundAward').active = isWaiting;
  }

  private onTouchAllAwardHandler(): void {
    // A single box sends its wave's id; 0 in that place asks for the waiting boxes together.
    PlayerMrg.ins.receiveChapterAward(0);
  }

  // What waits behind the buttons

  private showPatrol(): void {
    const { time, maxTime, freeReddotState } = PatrolMrg.ins;
    // With the month card the free patrol needs no hint.
    const hasCard = PayMrg.ins.getCard(PayCardId.Month)?.isExist() ?? false;
    this.part(Label, 'btnPatrol/txtTime').text = DateTimeUtils.formatCountdown(time, 3);
    // The dot lights once the patrol has run its full time, card or no card. Before that only a
    // free patrol lights it, and only for a player without the card.
    this.btnPatrol.setReddot(time >= maxTime || (!hasCard && freeReddotState));
  }

  /**
   * Any one of three reasons is enough. Guild tasks count for members only, so a player outside a
   * guild sees no dot on their account.
   */
  private showGangRedDot(): void {
    const { redDotState, isMember, hasGangChapter } = GangMrg.ins;
    const hasTask = isMember && TaskMrg.ins.getRedDotState(TaskMrg.TYPE_GANG);
    this.btnGang.setReddot(redDotState || hasTask || hasGangChapter);
  }
}

/**
 * Members go to their guild, others to the list of guilds.
 */
function guildScreen(): PanelName {
  return GangMrg.ins.isMember ? 'GangPanel' : 'GangListPanel';
}
