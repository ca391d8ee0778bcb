/*
 * Fills the place of an unbuilt screen with a notice, the player's currencies and a head picture
 * that opens the settings. The panel's data is the id of a text, not the text itself, and both a
 * change of data and a change of language go through tell. The head and the chapter number are
 * drawn on showing and whenever PlayerMrg reports a change of either.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../Config/HeadCfg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { AbsMainPanel } from '../Coms/AbsMainPanel';
import { stillBuilt } from '../Coms/Button/stillBuilt';
import { PropertyCom } from '../Coms/Currency/PropertyCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    SoonPanel: SoonPanel;
  }
}

/** Stands where a main tab has no screen yet. It is shown with the text of the tab's name. */
export class SoonPanel extends AbsMainPanel<number> {
  static override readonly RES = new UIViewRes('SoonView', 'Main', UILayer.BackLayer);

  static {
    ClassUtils.register('SoonPanel', this);
  }

  protected override onInit(): void {
    // The base class does its own setup first; what follows is added to it.
    super.onInit();
    this.addCom(PropertyCom.create(this.node('property')));
    this.onClick('corner/head', this.onTouchHeadHandler);
    this.follow(PlayerMrg.ins, MrgEvent.PlayerHeadChange, this.showHead);
    // showHead draws the chapter's number as well as the picture, so it follows both events.
    this.follow(PlayerMrg.ins, MrgEvent.ChapterChange, this.showHead);
  }

  protected override onLang(): void {
    // The data is still the same id, but its words have to be looked up anew.
    this.tell(this.getData());
  }

  protected override onDataChanged(tabName: number | null): void {
    this.tell(tabName);
  }

  protected override onShow(): void {
    super.onShow();
    this.showHead();
  }

  private tell(tabName: number | null): void {
    // Without data the text with id 0 is looked up.
    const name = LangCfg.ins.getContent(tabName ?? 0);
    this.part(Label, 'panel/txtSoon').text = stillBuilt(name);
  }

  private showHead(): void {
    const { head, chapter } = PlayerMrg.ins;
    ResMrg.loadSprite(this.part(Sprite, 'corner/head'), HeadCfg.ins.getIcon(head));
    this.part(Label, 'corner/head/level/txtLevel').text = String(chapter.id);
  }

  private onTouchHeadHandler(): void {
    UIMrg.show('SettingPanel');
  }
}
