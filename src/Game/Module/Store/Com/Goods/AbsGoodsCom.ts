import { LangCfg } from '#core/Config/LangCfg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import type { StoreInfo } from '../../../../Info/StoreInfo';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { StoreMrg } from '../../../../Manager/StoreMrg';
import { StoreItemCom1 } from './StoreItemCom1';

/** Shelves with one kind of the store's goods. */
export abstract class AbsGoodsCom extends UIComponent {
  private readonly cells = this.rows('goods/Item1', StoreItemCom1);

  protected abstract readonly titleId: number;
  protected abstract get goods(): readonly StoreInfo[];

  protected override onInit(): void {
    this.follow(StoreMrg.ins, MrgEvent.StoreChange, this.refresh);
  }

  protected override onLang(): void {
    this.part(Label, 'title/txtTitle').text = LangCfg.ins.getContent(this.titleId);
  }

  protected override onShow(): void {
    this.refresh();
  }

  /** Fills the shelves with the login, so that the store opens at once. */
  protected override onReset(): void {
    this.refresh();
  }

  protected refresh(): void {
    this.cells.fill(this.goods);
  }
}
