import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { pulse } from '#engine/Motion/pulse';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { ExpoActor } from '../../Actor/ExpoActor';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { ActionOpenMrg } from '../../Manager/ActionOpenMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../Manager/HeroMrg';
import { AbsMainPanel } from '../Coms/AbsMainPanel';
import { ButtonCom } from '../Coms/Button/ButtonCom';
import { PropertyCom } from '../Coms/Currency/PropertyCom';
import { HeroLevelCom } from './Com/HeroLevelCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    HeroPanel: HeroPanel;
  }
}

/** The king in his skin, his level, and the ways to all that makes him stronger. */
export class HeroPanel extends AbsMainPanel {
  static override readonly RES = new UIViewRes('HeroView', 'Hero', UILayer.BackLayer);

  private readonly txtLabel = this.part(Label, 'dibantu/txtLabel');
  private readonly btnShenBing = this.addWay('btnShenBing', this.onTouchShenBingHandler, FeatureId.Weapons);
  private readonly btnZhenFa = this.addWay('btnZhenFa', this.onTouchZhenFaHandler, FeatureId.StarCharts);
  private readonly btnEquip = this.addWay('btnEquip', this.onTouchEquipHandler, FeatureId.Equipment);
  private readonly btnSkin = this.addWay('btnSkin', this.onTouchSkinHandler);
  private readonly actor = ExpoActor.create();

  static {
    ClassUtils.register('HeroPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.addCom(PropertyCom.create(this.node('property'), this));
    this.addCom(HeroLevelCom.create(this.node('level')));
    this.actor.stand();
    this.node('dibantu/actors/hero').addChild(this.actor.entity);
    this.follow(HeroMrg.ins, MrgEvent.HeroLevelChange, this.onLevelChangedHandler);
    this.follow(HeroMrg.ins, MrgEvent.HeroSkinChange, this.onSkinChangeHandler);
    this.follow(HeroMrg.ins, MrgEvent.RedDotStateChange, this.refresh);
  }

  private addWay(name: string, callback: () => void, feature?: FeatureId): ButtonCom {
    const button = this.addCom(ButtonCom.create(this.node(`level/${name}`)));
    button.on(TouchType.End, SoundMrg.click, SoundMrg);
    button.on(TouchType.End, callback, this);
    if (feature !== undefined) ActionOpenMrg.ins.register(feature, button);
    return button;
  }

  protected override onShow(): void {
    super.onShow();
    this.onSkinChangeHandler();
    this.refresh();
  }

  protected override onUpdate(dt: number): void {
    this.actor.update(dt);
  }

  protected override onDestroy(): void {
    this.actor.destroy();
    super.onDestroy();
  }

  private onLevelChangedHandler(): void {
    this.refresh();
    pulse(this.txtLabel.node, 1.3);
  }

  private onSkinChangeHandler(): void {
    const { skin } = HeroMrg.ins;
    if (skin) this.actor.setModel(skin.icon);
  }

  /** Also after a login, which may bring another level. */
  private refresh(): void {
    const king = HeroMrg.ins;
    this.txtLabel.text = say('国王 {n}级', { n: king.level.id });
    this.btnShenBing.setReddot(king.aRedDotState);
    this.btnZhenFa.setReddot(king.fRedDotState);
    this.btnEquip.setReddot(king.fbRedDotState || king.fbsRedDotState);
    this.btnSkin.setReddot(king.skRedDotState);
  }

  private onTouchShenBingHandler(): void {
    UIMrg.show('ShenBingPanel');
  }

  private onTouchZhenFaHandler(): void {
    UIMrg.show('ZhenFaPanel');
  }

  private onTouchEquipHandler(): void {
    UIMrg.show('FabaoPanel');
  }

  private onTouchSkinHandler(): void {
    UIMrg.show('SkinPanel');
  }
}
