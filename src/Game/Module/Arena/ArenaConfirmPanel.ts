import type { Command } from '#core/Net/Command';
import type { Replies } from '#core/Net/Protocol';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { CardCfg } from '../../Config/CardCfg';
import { ChapterId } from '../../Config/Ids/ChapterId';
import type { CardData } from '../../Config/Item/CardData';
import { CardMrg } from '../../Manager/CardMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { SceneMrg } from '../../Manager/SceneMrg';
import { CardItemCom } from '../Coms/Card/CardItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaConfirmPanel: ArenaConfirmPanel;
  }
}

const CARDS = 6;

type Side = 'self' | 'rival';

/** Both line-ups before a fight. */
export class ArenaConfirmPanel extends UIPanel<Replies[Command.ArenaSelectRivalResp]> {
  static override readonly RES = new UIViewRes('ArenaConfirmView', 'Arena', UILayer.TopLayer);

  private readonly cells = { self: this.addCells('self'), rival: this.addCells('rival') };

  static {
    ClassUtils.register('ArenaConfirmPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/layout/self/btnCancel');
    this.node('root/layout/self/btnConfirm').on(TouchType.End, this.onTouchConfirmHandler, this);
  }

  private addCells(side: Side): CardItemCom[] {
    return Array.from({ length: CARDS }, (_, index) =>
      this.addCom(CardItemCom.create(this.node(`root/layout/${side}/layout/CardItem${index}`))),
    );
  }

  protected override onShow(): void {
    const { name, card } = this.getData()!.role;
    const rivals = card.map(({ id, lv }) => CardCfg.ins.getDataByLevel(id, lv));
    this.showSide('rival', name, rivals);
    this.showSide(
      'self',
      PlayerMrg.ins.name,
      CardMrg.ins.slots.map(({ card }) => card?.data ?? null),
    );
  }

  private showSide(side: Side, name: string, cards: readonly (CardData | null)[]): void {
    this.part(Label, `root/layout/${side}/txtName`).text = name;
    this.cells[side].forEach((cell, index) => {
      const card = cards[index] ?? null;
      cell.active = card !== null;
      cell.setData(card);
    });
  }

  private onTouchConfirmHandler(): void {
    SceneMrg.ins.enterScene(ChapterId.Arena, this.getData()!.role);
  }
}
