import { LangCfg } from '#core/Config/LangCfg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIEvent } from '#core/UI/Event/UIEvent';
import type { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { BagMrg } from '../../../Manager/BagMrg';
import { AbsMainPanel } from '../AbsMainPanel';
import { PropertyCom } from '../Currency/PropertyCom';
import { Text } from './AbsRosterMenu';
import type { RosterCellCom } from './RosterCellCom';
import type { RosterFaceCom } from './RosterFaceCom';
import type { RosterLineupCom } from './RosterLineupCom';
import type { RosterSectionCom } from './RosterSectionCom';
import type { RosterSlotCom } from './RosterSlotCom';

/** The titles, by the nodes that carry them. */
const TITLES = {
  battles: 200700,
  'scrollView/view/content/acquire': 200701,
  'scrollView/view/content/noacquire': 200702,
  swapNode: 200707,
};

/** The parts of a roster, from the top. */
export interface RosterSections<Info> {
  deployed: RosterLineupCom<Info>;
  owned: RosterSectionCom<Info>;
  missing: RosterSectionCom<Info>;
}

/**
 * All cards or pets: those that fight, those that wait, and those that the player has yet to win. While all slots are
 * taken, somebody new has to be swapped in: the lists then give way to the one who waits, and the slots invite a tap.
 */
export abstract class AbsRosterPanel<Info extends { readonly isBattle: boolean }> extends AbsMainPanel {
  protected sections!: RosterSections<Info>;
  private swapFace!: RosterFaceCom<Info>;
  private waiting: Info | null = null;

  protected abstract createSections(deployed: Node, owned: Node, missing: Node): RosterSections<Info>;
  protected abstract createSwapFace(): RosterFaceCom<Info>;
  /** Asks for a change of the line-up. */
  protected abstract execute(up: Info | null, down: Info | null): boolean;
  /** Whether the player can pay for somebody whom he has yet to win. */
  protected abstract canWin(info: Info): boolean;
  /** The text for a free slot that nobody can take. */
  protected abstract readonly nobodyWaits: string;
  /** Opens what a tap on somebody opens; the list is what the player can then browse. */
  protected abstract open(view: Node, info: Info, infos: readonly Info[]): void;

  protected override onInit(): void {
    super.onInit();
    this.addCom(PropertyCom.create(this.node('property'), this));
    const content = 'scrollView/view/content';
    this.sections = this.createSections(
      this.node('battles'),
      this.node(`${content}/acquire`),
      this.node(`${content}/noacquire`),
    );
    for (const section of Object.values(this.sections)) {
      this.addCom(section);
      section.on(UIEvent.TouchItem, this.onTouchItemHandler, this);
    }
    this.swapFace = this.addCom(this.createSwapFace());
    this.node('swapNode').active = false;
    this.followSettled(BagMrg.ins, BagMrg.BagChanged, this.refresh);
  }

  protected override onLang(): void {
    for (const [path, id] of Object.entries(TITLES)) {
      this.part(Label, `${path}/title/txtTitle`).text = LangCfg.ins.getContent(id);
    }
  }

  protected override onShow(): void {
    super.onShow();
    this.refresh();
  }

  protected override onClose(): void {
    this.battle(null);
    super.onClose();
  }

  refresh(): void {
    for (const section of Object.values(this.sections)) section.refresh();
    if (this.waiting?.isBattle) this.battle(null);
    else if (this.waiting) this.swapFace.setInfo(this.waiting);
  }

  getBattleCard(index: number): RosterSlotCom<Info> | null {
    return this.sections.deployed.getCell(index);
  }

  getAcquireCard(index: number): RosterCellCom<Info> | null {
    return this.sections.owned.getCell(index);
  }

  stopScroll(): void {
    this.scrollView.stopScroll();
  }

  setScrollEnabled(isOn: boolean): void {
    this.scrollView.enabled = isOn;
  }

  scrollToBottom(seconds = 0): void {
    this.scrollView.scrollToBottom(seconds);
  }

  private get scrollView(): ScrollView {
    return this.part(ScrollView, 'scrollView');
  }

  /** Lets somebody wait for a place in the full line-up; with null nobody any more. */
  battle(info: Info | null): void {
    this.waiting = info;
    this.node('swapNode').active = info !== null;
    this.node('scrollView').active = info === null;
    this.swapFace.setInfo(info);
    this.sections.deployed.swap(info !== null);
  }

  private onTouchItemHandler(touched: UIComponent): void {
    const { view, info } = touched as RosterCellCom<Info>;
    if (!info) this.fillSlot();
    else if (this.waiting) this.execute(this.waiting, info);
    else this.open(view, info, this.infos);
  }

  private get infos(): readonly Info[] {
    return Object.values(this.sections).flatMap(({ infos }) => infos);
  }

  /** Whoever waits for it takes the free slot, else the first of those at home. Somebody else can be won for it. */
  private fillSlot(): void {
    const { owned, missing } = this.sections;
    const next = this.waiting ?? owned.infos[0];
    const winnable = missing.infos.find(info => this.canWin(info));
    if (next) {
      if (this.execute(next, null)) GeneralTips.show(LangCfg.ins.getContent(Text.Deployed));
    } else if (winnable) {
      this.open(this.view, winnable, this.infos);
    } else {
      GeneralTips.show(say(this.nobodyWaits));
    }
  }

  /** A touch that no slot has taken ends the wait. */
  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End || !this.waiting) return;
    SoundMrg.click();
    this.battle(null);
  }
}
