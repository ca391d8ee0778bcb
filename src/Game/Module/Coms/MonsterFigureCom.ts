import type { Node } from '#engine/Scene/Node';
import type { MonsterData } from '../../Config/Item/MonsterData';
import { FigureCom } from './FigureCom';

/** A monster as it lives. All are equally tall, whatever their size in battle. */
export class MonsterFigureCom extends FigureCom {
  constructor(
    view: Node,
    private readonly height: number,
  ) {
    super(view);
  }

  setData(row: MonsterData | null): void {
    this.showModel(row && `Prefab/Monster/${row.model}`);
  }

  protected override onModel(model: Node): void {
    this.view.scale = this.height / model.height;
  }
}
