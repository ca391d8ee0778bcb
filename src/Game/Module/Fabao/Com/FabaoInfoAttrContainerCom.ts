import { UIComponent } from '#core/UI/UIComponent';
import { AttrCfg } from '../../../Config/AttrCfg';
import type { FabaoInfo } from '../../../Info/FabaoInfo';
import { FabaoAttrItemCom } from './FabaoAttrItemCom';

/** All attributes that a piece of equipment gives. */
export class FabaoInfoAttrContainerCom extends UIComponent {
  private readonly attributes = this.rows('layout/ItemCom', FabaoAttrItemCom);

  setInfo({ levelData }: FabaoInfo): void {
    const lines = (['atk', 'dex'] as const).flatMap(column => {
      const row = AttrCfg.ins.getShowAttrData(column);
      const value = levelData?.[column] ?? 0;
      return row && value !== 0 ? [{ name: row.name, value }] : [];
    });
    this.attributes.fill(lines);
  }
}
