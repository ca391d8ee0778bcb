import { InfoEvent } from '#core/Info/InfoEvent';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { UIComRes } from '#core/UI/UIComRes';
import type { AnyPanel } from '#core/UI/UIPanel';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { FeatureId } from '../../../Config/Ids/FeatureId';
import { ActionOpenMrg } from '../../../Manager/ActionOpenMrg';
import { BagMrg } from '../../../Manager/BagMrg';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { PowerCom } from './PowerCom';
import { PropertyItemCom } from './PropertyItemCom';

/** The bar at the top of the main screens: stamina, gold, diamonds, and where to get more of each. */
export class PropertyCom extends UIComponent {
  static readonly RES = new UIComRes('PropertyView', 'Com');
  private static shared: PropertyCom | null = null;

  protected pwoerVal!: PowerCom;
  protected goldVal!: PropertyItemCom;
  protected diamondVal!: PropertyItemCom;

  constructor(
    view: Node | UIComRes,
    /** Closes when the player goes to the store. */
    private readonly hostPanel: AnyPanel | null = null,
  ) {
    super(view);
  }

  /** Shows the shared bar in a component whose own view has none. */
  static show(component: UIComponent): void {
    if (!PropertyCom.shared?.isValid) PropertyCom.shared = PropertyCom.create(PropertyCom.RES);
    const bar = PropertyCom.shared;
    bar.removeByParent(false);
    bar.view.removeFromParent();
    component.addCom(bar);
  }

  protected override onInit(): void {
    this.pwoerVal = this.addCom(PowerCom.create(this.node('pwoerVal')));
    this.goldVal = this.addCom(PropertyItemCom.create(this.node('goldVal')));
    this.diamondVal = this.addCom(PropertyItemCom.create(this.node('diamondVal')));
    this.pwoerVal.on(TouchType.End, this.onTouchPowerHandler, this);
    this.goldVal.on(TouchType.End, this.onTouchGoldHandler, this);
    this.diamondVal.on(TouchType.End, this.onTouchDiamondHandler, this);
    PlayerMrg.ins.on(InfoEvent.PowerChanged, this.showPower, this);
    BagMrg.ins.addCountEvent(BagMrg.GOLD, this.showGold, this);
    BagMrg.ins.addCountEvent(BagMrg.DIAMOND, this.showDiamond, this);
    this.showPower();
    this.showGold();
    this.showDiamond();
  }

  protected override onDestroy(): void {
    PlayerMrg.ins.targetOff(this);
    BagMrg.ins.targetOff(this);
    super.onDestroy();
  }

  /** Makes room for the store. */
  protected levav(): void {
    if (this.hostPanel) UIMrg.close(this.hostPanel);
    else this.emit(UIEvent.Leave);
  }

  private showPower(): void {
    this.pwoerVal.value = PlayerMrg.ins.power;
  }

  private showGold(): void {
    this.goldVal.value = BagMrg.ins.getCount(BagMrg.GOLD);
  }

  private showDiamond(): void {
    this.diamondVal.value = BagMrg.ins.getCount(BagMrg.DIAMOND);
  }

  private onTouchPowerHandler(): void {
    SoundMrg.click();
    UIMrg.show('BuyVitPanel');
  }

  private onTouchGoldHandler(): void {
    this.goToStore('scrollToGold');
  }

  private onTouchDiamondHandler(): void {
    this.goToStore('scrollToBottom');
  }

  private goToStore(scroll: 'scrollToGold' | 'scrollToBottom'): void {
    SoundMrg.click();
    if (!ActionOpenMrg.ins.isOpen(FeatureId.Store)) {
      GeneralTips.show(say('功能未开放'));
      return;
    }
    UIMrg.call('StorePanel', scroll);
    UIMrg.show('StorePanel');
    this.levav();
  }
}
