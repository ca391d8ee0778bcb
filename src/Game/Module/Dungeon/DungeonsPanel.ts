import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { PropertyCom } from '../Coms/Currency/PropertyCom';
import { DungeonItemCom } from './Com/DungeonItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    DungeonsPanel: DungeonsPanel;
  }
}

/** All dungeons, with what each of them is visited for. */
export class DungeonsPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('DungeonsView', 'Dungeon', UILayer.PopLayer);

  private readonly list = this.rows('scrollView/view/content/Item', DungeonItemCom, this.onTouchItemHandler);

  static {
    ClassUtils.register('DungeonsPanel', this);
  }

  protected override onInit(): void {
    this.addCom(PropertyCom.create(this.node('property'), this));
    this.closeBy('bottom/btnExit');
    this.follow(PlayerMrg.ins, MrgEvent.DungeonChange, this.refreshTimes);
  }

  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    const types = ConstantCfg.ins.getValues(Constant.Dungeons) ?? [];
    this.list.fill(types.map(type => ChapterCfg.ins.getDungeon(type)));
  }

  private refreshTimes(): void {
    for (const dungeon of this.list.items) dungeon.refresh();
  }

  private onTouchItemHandler({ data }: DungeonItemCom): void {
    UIMrg.show('DungeonInfoPanel', data);
  }
}
