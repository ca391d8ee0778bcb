/*
 * Lets the player pick a flag and passes its id to the callback of whoever opened the panel. The
 * rows themselves hold the state: refresh marks the flag in use, select marks the chosen one and
 * sets the button, and use reads the choice back from the rows. Joining or leaving a guild closes
 * the panel.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Sprite } from '#engine/Widgets/Sprite';
import { GangIconCfg } from '../../../Config/GangIconCfg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { ClaimCom, ClaimState } from '../../Coms/Button/ClaimCom';
import { type ChangeGangIconVo, GangIconChoice } from '../Vo/ChangeGangIconVo';
import { GangIconItemCom } from './Com/GangIconItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangIconPanel: GangIconPanel;
  }
}

/** The flags among which a guild chooses. */
export class GangIconPanel extends UIPopupPanel<ChangeGangIconVo> {
  static override readonly RES = new UIViewRes('GangIconView', 'Gang', UILayer.TopLayer1);

  private readonly flags = this.rows(
    'root/scrollView/view/content/Item',
    GangIconItemCom,
    this.onTouchItemHandler,
  );
  private readonly btnUse = this.addCom(ClaimCom.create(this.node('root/btnUse'), () => this.use()));

  static {
    ClassUtils.register('GangIconPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.flags.fill(GangIconCfg.ins.list);
    this.follow(GangMrg.ins, MrgEvent.GangIconChange, this.refresh);
    this.follow(GangMrg.ins, MrgEvent.GangJoin, this.closeSelf);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    // The opener's icon comes before the guild's. Only null or undefined falls through, so an icon
    // of 0 passed by GangCreatePanel stays 0.
    const icon = this.getData()?.icon ?? GangMrg.ins.icon;
    for (const flag of this.flags.items) flag.used = flag.data.id === icon;
    ResMrg.loadSprite(this.part(Sprite, 'root/imgIcon'), GangIconCfg.ins.getIconById(icon));
    // Starts with the flag in use as the choice; if no row matches, nothing is selected.
    this.select(this.flags.items.find(({ used }) => used) ?? null);
  }

  private onTouchItemHandler(flag: GangIconItemCom): void {
    this.select(flag);
  }

  /**
   * At most one flag is selected. The button opens only for a flag that is not yet in use, so null
   * and the current flag both give Done.
   */
  private select(chosen: GangIconItemCom | null): void {
    for (const flag of this.flags.items) flag.selected = flag === chosen;
    this.btnUse.setState(chosen && !chosen.used ? ClaimState.Open : ClaimState.Done);
  }

  /**
   * Counts on a selected row, which select ensures whenever it sets the button to Open.
   */
  private use(): void {
    const { type, callback, target } = this.getData()!;
    const { data } = this.flags.items.find(({ selected }) => selected)!;
    callback?.call(target, data.id);
    // While founding, the choice is complete once the callback has it. Otherwise the panel stays,
    // and GangIconChange refreshes the marks.
    if (type === GangIconChoice.Founding) this.closeSelf();
  }
}
