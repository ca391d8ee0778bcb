/*
 * Keeps five tabs, their screens and the selected look in step. A touch selects a tab and asks
 * UIMrg for its screen, with a cover shown until that screen arrives; a screen opened from
 * elsewhere selects its tab through the global Show event. The selection itself lives in
 * MainTabCom.SelectBtn, so a reopened bar returns to the last tab. Shortly after each showing, the
 * bar starts a guide that is due or else offers to go on with a saved battle.
 */
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { Logger } from '#core/Base/Logger';
import { LangCfg } from '#core/Config/LangCfg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertPanel } from '#core/Module/Alert/AlertPanel';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { type AnyPanel, UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { glide } from '#engine/Motion/glide';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Layout } from '#engine/Widgets/Layout';
import { Sprite } from '#engine/Widgets/Sprite';
import { ActionOpenCfg } from '../../Config/ActionOpenCfg';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { GuideId } from '../../Config/Ids/GuideId';
import { ActionOpenMrg } from '../../Manager/ActionOpenMrg';
import { CardMrg } from '../../Manager/CardMrg';
import { HeroMrg } from '../../Manager/HeroMrg';
import { PetMrg } from '../../Manager/PetMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { SceneMrg } from '../../Manager/SceneMrg';
import { type SavedBattle, SettingMrg } from '../../Manager/SettingMrg';
import { StoreMrg } from '../../Manager/StoreMrg';
import { CooperationTipsCom } from './Com/CooperationTipsCom';
import { MainTabCom } from './Com/MainTabCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    MainPanel: MainPanel;
  }
}

/**
 * These names must equal those the screens are registered under, since onPanelShowHandler compares
 * them with the class name.
 */
type TabScreen = 'StorePanel' | 'HeroPanel' | 'ChapterPanel' | 'CardPanel' | 'PetPanel';

/**
 * The part of a manager that addTab needs: it hands over the tab that belongs to it.
 */
interface TabManager {
  setBind(tab: MainTabCom): void;
}

interface MainTab {
  com: MainTabCom;
  screen: TabScreen;
  /** Its text. */
  label: number;
}

/**
 * Ids of texts for LangCfg. The tabs keep the id and not the words, so onLang can write them anew.
 */
enum Text {
  Store = 200200,
  King = 200201,
  Battle = 200202,
  Cards = 200203,
  Pets = 200204,
  FreeSlot = 200205,
  Unfinished = 200206,
  GoOn = 200207,
  GiveUp = 200208,
  Continue = 200209,
}

/** The bar's left margin while no tab is wider than the others. */
const MARGIN = 25;

/** The bar of the main tabs. It stands over whichever of their screens is shown, and lights that screen's tab. */
export class MainPanel extends UIPanel {
  static override readonly RES = new UIViewRes('MainView', 'Main', UILayer.MainLayer);

  /**
   * Must stay above the button fields: fields are set in order, and addTab pushes into this array.
   */
  private readonly tabs: MainTab[] = [];
  // The tutorial points at these.
  readonly btnHero = this.addTab('btnHero', Text.King, 'HeroPanel', HeroMrg.ins, FeatureId.King);
  readonly btnBattle = this.addTab('btnBattle', Text.Battle, 'ChapterPanel', PlayerMrg.ins);
  readonly btnCard = this.addTab('btnCard', Text.Cards, 'CardPanel', CardMrg.ins, FeatureId.Cards);
  readonly btnPet = this.addTab('btnPet', Text.Pets, 'PetPanel', PetMrg.ins, FeatureId.Pets);

  private readonly layout = this.part(Layout, 'bottomCom/layout');
  /** Lies over the former screen while the chosen one is on its way. */
  private readonly coming = this.node('coming');
  // Not a child: invitations come in whether the bar is shown or not.
  private readonly invitations = CooperationTipsCom.create(this.node('btnCooperationTips'));

  static {
    ClassUtils.register('MainPanel', this);
  }

  protected override onInit(): void {
    this.removeListenerTouch();
    this.addTab('btnStore', Text.Store, 'StorePanel', StoreMrg.ins, FeatureId.StoreTab);
    // Selected before the listeners below are added, so no Changed arrives yet and the layout is
    // set by hand at the end. The store's tab has to be added before the loop, or it would get no
    // listener.
    this.btnBattle.selected = true;
    for (const { com } of this.tabs) com.on(UIEvent.Changed, this.onTabChangedHandler, this);
    GlobalEventMrg.on(UIEvent.Show, this.onPanelShowHandler, this);
    this.dealWithLayout();
  }

  /**
   * Builds a tab on its node, records it with its screen and text, and makes it known to its
   * manager. A tab without a feature, such as the battle's, is not registered with ActionOpenMrg.
   */
  private addTab(
    name: string,
    label: Text,
    screen: TabScreen,
    manager: TabManager,
    feature?: FeatureId,
  ): MainTabCom {
    const com = this.addCom(MainTabCom.create(this.node(`bottomCom/layout/${name}`)));
    this.tabs.push({ com, screen, label });
    com.on(TouchType.End, this.onTouchMainBtnHandler, this);
    // Compared with undefined, so that a feature whose id is 0 would still be registered.
    if (feature !== undefined) ActionOpenMrg.ins.register(feature, com);
    manager.setBind(com);
    return com;
  }

  protected override onLang(): void {
    for (const { com, label } of this.tabs) {
      com.getComponent(Label, 'txtName')!.text = LangCfg.ins.getContent(label);
    }
    this.btnCard.getComponent(Label, 'flag/New Label')!.text = LangCfg.ins.getContent(Text.FreeSlot);
  }

  protected override onShow(): void {
    SoundMrg.mainMusic();
    // Null when no tab is selected; showPanel then does nothing.
    this.showPanel(MainTabCom.SelectBtn);
    this.delayCall(0.05, this.checkStart);
  }

  protected override onClose(): void {
    // A bar closed within the 0.05 seconds must not start a guide or ask about a battle.
    this.removeDelayCall(this.checkStart);
    UIMrg.close('WeakGuidePanel');
  }

  protected override onDestroy(): void {
    // Not being a child, the notice has to be destroyed by hand.
    this.invitations.destroy();
    super.onDestroy();
  }

  // For the tutorial, which points at tabs

  getCardCom(): MainTabCom {
    return this.btnCard;
  }

  getBattleCom(): MainTabCom {
    return this.btnBattle;
  }

  // Tabs and their screens

  showPanel(tab: MainTabCom | null): void {
    const found = this.tabs.find(({ com }) => com === tab);
    if (!found) return;
    // A screen that is still being loaded must not cover the one that was chosen since.
    for (const { screen } of this.tabs) if (!UIMrg.isShowPanel(screen)) UIMrg.close(screen);
    // If the screen is not there right after this call, the cover with the tab's icon goes up, and
    // onPanelShowHandler takes it down.
    UIMrg.show(found.screen);
    this.coming.active = !UIMrg.isShowPanel(found.screen);
    this.part(Sprite, 'coming/sign/imgIcon').frame = found.com.getComponent(Sprite, 'imgIcon')!.frame;
  }

  private onTouchMainBtnHandler(tab: MainTabCom): void {
    // A tab that is not enabled gives the click sound and nothing else.
    if (tab.enabled) {
      // Selected before its screen is shown, so that onPanelShowHandler finds it selected and no
      // second Changed is emitted.
      tab.selected = true;
      this.showPanel(tab);
    }
    SoundMrg.click();
  }

  /** Screens are also opened in other ways. */
  private onPanelShowHandler(panel: AnyPanel): void {
    // Every panel's showing comes through here; those that belong to no tab are passed over.
    const name = ClassUtils.getClassName(panel);
    const shown = this.tabs.find(({ screen }) => screen === name);
    if (!shown) return;
    shown.com.selected = true;
    this.coming.active = false;
  }

  /** Changing tabs emits two events, for the old and the new tab: waits for both. */
  private onTabChangedHandler(): void {
    // During the old tab's event SelectBtn is null, so an immediate call would start gliding to
    // the margin although a new tab is about to be selected.
    this.delayCall(0.01, this.dealWithLayout);
  }

  private dealWithLayout(): void {
    // One tab of 180 and four of 135 take 720, while five of 135 take 675; the margin makes up for
    // part of the missing 45.
    const margin = MainTabCom.SelectBtn?.selected ? 0 : MARGIN;
    if (margin !== this.layout.paddingLeft) {
      glide(this.layout, MainTabCom.EffectTime, { paddingLeft: margin });
    }
  }

  // What waits for the player

  private checkStart(): void {
    // At most one of the two comes up, and the guide goes first.
    if (!this.startGuide()) this.offerSavedBattle();
  }

  /**
   * Starts one of the first guides if it is due, and returns whether it has. Guides that the player no longer needs
   * count as done.
   */
  private startGuide(): boolean {
    const player = PlayerMrg.ins;
    const { id } = player.chapter;
    if (player.hasGuide(GuideId.FirstBattle) && id === 1) {
      player.showGuide(GuideId.FirstBattle);
      return true;
    }
    // Reached once the player is past chapter 1 or no longer has the first guide.
    player.guideComplete(GuideId.FirstBattle);
    if (!player.hasGuide(GuideId.Cards)) return false;
    // If getOpenLevel gives 3, chapter is 4: a player at 3 keeps the guide for later, at 4 sees
    // it, and at 5 has it counted as done.
    const chapter = ActionOpenCfg.ins.getOpenLevel(FeatureId.Cards) + 1;
    if (id === chapter) player.showGuide(GuideId.Cards);
    else if (id > chapter) player.guideComplete(GuideId.Cards);
    return id === chapter;
  }

  private offerSavedBattle(): void {
    // Stays set until something clears it, so an unanswered question comes back at the next
    // showing that starts no guide.
    const battle = SettingMrg.ins.battleData;
    if (!battle) return;
    Logger.log('battleData', battle);
    const text = (id: Text) => LangCfg.ins.getContent(id);
    const question = Object.assign(new AlertVO<SavedBattle>(), {
      type: AlertType.ConfirmAndCancel,
      title: text(Text.Unfinished),
      content: text(Text.GoOn),
      cancelLabel: text(Text.GiveUp),
      confirmLabel: text(Text.Continue),
      data: battle,
      confirm: resumeBattle,
      cancel: dropBattle,
    });
    UIMrg.show(AlertPanel, question);
  }
}

function resumeBattle(battle: SavedBattle | null): void {
  if (battle) SceneMrg.ins.continueFb(battle);
}

function dropBattle(): void {
  // With null here, offerSavedBattle no longer asks.
  SettingMrg.ins.battleData = null;
}
