import { UIComponent } from '#core/UI/UIComponent';
import { Color } from '#engine/Math/Color';
import type { Vec2 } from '#engine/Math/Vec2';
import { cloneNode } from '#engine/Scene/Prefab';
import type { BattlePath } from '../../../Utils/AStar';
import { type PathRun, pathRuns } from '../../../Utils/pathRuns';
import { PathLineItemCom } from './PathLineItemCom';

/** How far the arrows go on in each frame, in pictures. */
const STEP = -0.08;

/** The monsters' ways over the board, as rows of running arrows: green where they are free, red where cards bar them. */
export class PathLineCom extends UIComponent {
  static readonly Color1 = new Color(0, 255, 0);
  static readonly Color2 = new Color(255, 0, 0);

  isBlocking = false;
  /** The teams whose way a card bars. */
  blockingTeams: ReadonlySet<number> = new Set();

  private readonly template = this.node('LineItem');
  private readonly offset: Vec2 = { x: 0, y: 0 };

  protected override onInit(): void {
    this.removeListenerTouch();
    this.template.removeFromParent();
  }

  setData(paths: readonly BattlePath[]): void {
    this.removeComs();
    for (const run of pathRuns(paths)) this.addCom(this.createItem(run));
  }

  private createItem({ team, angle, from, to }: PathRun): PathLineItemCom {
    const item = PathLineItemCom.create(cloneNode(this.template), team);
    const { view } = item;
    view.setPosition((from.x + to.x) / 2, (from.y + to.y) / 2);
    view.rotation = angle;
    view.color = this.isBlocking && this.blockingTeams.has(team) ? PathLineCom.Color2 : PathLineCom.Color1;
    item.setWidth(Math.hypot(to.x - from.x, to.y - from.y));
    item.setUV(this.offset);
    return item;
  }

  protected override onUpdate(): void {
    if (!this.active) return;
    this.offset.x += STEP;
    for (const item of this.coms as readonly PathLineItemCom[]) item.setUV(this.offset);
  }

  protected override onDestroy(): void {
    this.template.destroy();
    super.onDestroy();
  }
}
