import { SoundMrg } from '#core/Manager/SoundMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import type { SkinInfo } from '../../Info/SkinInfo';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../Manager/HeroMrg';
import { ExpendsCom } from '../Coms/Currency/ExpendsCom';
import { PropertyCom } from '../Coms/Currency/PropertyCom';
import { SkinDetailsCom } from './Com/SkinDetailsCom';
import { SkinItemCom } from './Com/SkinItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    SkinPanel: SkinPanel;
  }
}

/** The king's skins: what he can wear, and what each star of a skin gives. */
export class SkinPanel extends UIPanel {
  static override readonly RES = new UIViewRes('SkinView', 'Hero', UILayer.PopLayer);

  /** Stays as the player left it. At first it is the skin that the king wears. */
  private selected: SkinInfo | null = null;
  private readonly details = this.addCom(SkinDetailsCom.create(this.node('dibantu')));
  private readonly expend = this.addCom(ExpendsCom.create(this.node('level/expend')));
  private readonly btnBattle = this.part(Button, 'level/btnBattle');
  private readonly items = this.rows(
    'level/scroll/view/content/SkinItem',
    SkinItemCom,
    this.onSelectItemHandler,
  );

  static {
    ClassUtils.register('SkinPanel', this);
  }

  protected override onInit(): void {
    this.addCom(PropertyCom.create(this.node('property'), this));
    this.btnBattle.node.on(TouchType.End, this.onTouchBattleHandler, this);
    this.onClick('level/btnUpgrade', this.onTouchUpgradeHandler);
    this.closeBy('bottom/btnExit');
    this.follow(HeroMrg.ins, MrgEvent.HeroSkinChange, this.upSkin);
    // It follows every star, and every change of what the next one costs.
    this.follow(HeroMrg.ins, MrgEvent.RedDotStateChange, this.upSkin);
  }

  protected override onShow(): void {
    this.upSkin();
  }

  private upSkin(): void {
    const { skins, skin } = HeroMrg.ins;
    this.selected ??= skin ?? skins[0];
    this.items.fill(skins);
    for (const item of this.items.items) item.selected = item.info === this.selected;
    this.details.setData(this.selected);
    this.drawSteps(this.selected);
  }

  private drawSteps({ isActive, isBattle, isMax, costChip }: SkinInfo): void {
    const isChoice = isActive && !isBattle;
    this.btnBattle.interactable = isChoice;
    ComUtils.setGray(this.btnBattle.node, !isActive);
    this.part(Label, 'level/btnBattle/Background/txtLabel').text = say(isBattle ? '使用中' : '使用');
    this.part(Label, 'level/btnUpgrade/Background/txtLabel').text = say(isActive ? '升星' : '激活');
    this.node('level/btnUpgrade').active = !isMax;
    this.expend.active = !isMax;
    if (!isMax) this.expend.setData(costChip);
  }

  private onSelectItemHandler({ info }: SkinItemCom): void {
    this.selected = info;
    this.upSkin();
  }

  private onTouchBattleHandler(): void {
    if (!this.btnBattle.interactable) return;
    HeroMrg.ins.dressSkin(this.selected!.fashionId);
    SoundMrg.click();
  }

  private onTouchUpgradeHandler(): void {
    if (this.expend.pay()) HeroMrg.ins.upgradeSkin(this.selected!.fashionId);
  }
}
