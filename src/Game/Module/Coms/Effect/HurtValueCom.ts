import { PoolMrg } from '#core/Manager/PoolMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { Label } from '#engine/Widgets/Label';
import { HurtType } from '../../../Utils/HurtType';

const POOL = 'HurtValueCom';

const OWN_SIDE = 1;
/** What hurts the player must be seen among all the numbers over his enemies. */
const OWN_SIZE = 1.8;
/**
 * From this many numbers on, those over enemies are smaller, so as not to hide the fight. Critical hits still stand
 * out.
 */
const MANY = 12;
const SMALL_SIZE = 0.7;
const OWN_COLOR = new Color(255, 0, 0);
const HEAL_COLOR = new Color(0, 255, 0);

/** How high above its unit a number begins, and how far it goes in each of its two moves. */
const RISE = 20;
const WAY = 50;
const CRIT_SCALE = 1.25;
/** Straight up, with this many steps to either side. */
const UP = 90;
const TURN = 10;
const TURNS = 4;

const GLYPHS: Partial<Record<HurtType, string>> = {
  [HurtType.Atk1]: '水',
  [HurtType.Atk2]: '火',
  [HurtType.Atk3]: '雷',
  [HurtType.Atk4]: '冰',
  [HurtType.Atk5]: '毒',
  [HurtType.Atk6]: '土',
  [HurtType.Atk7]: '风',
  [HurtType.Crit]: '暴',
  [HurtType.Miss]: '闪',
  [HurtType.ShieldAbsorb]: '吸',
  [HurtType.Bleed]: '血',
  [HurtType.Frostbite]: '冻',
  [HurtType.Poison]: '毒',
  [HurtType.Burnt]: '烧',
};
const OWN_MISS = '躲';

/** A number that rises from a unit when it is hit or healed, with a sign for how. */
export class HurtValueCom extends UIComponent {
  static readonly CritColor = new Color(255, 199, 0);
  /** What the numbers are drawn in. */
  static root: Node | null = null;
  static Item: Node | null = null;

  /** Those that are on their way. */
  private static readonly rising = new Set<HurtValueCom>();

  private readonly txtIcon = this.part(Label, 'txtIcon');
  private readonly txtValue = this.part(Label, 'txtValue');
  private readonly fontSize = this.txtValue.fontSize;

  /** Each battle screen brings its own place and its own template. */
  static init(root: Node, item: Node): void {
    HurtValueCom.root = root;
    HurtValueCom.Item = item;
    item.removeFromParent();
    item.active = true;
  }

  /** Draws a number over a node of a unit on a side. */
  static show(side: number, node: Node | null, amount: number, type: HurtType = HurtType.Common): void {
    const { root, Item } = HurtValueCom;
    if (!node || !root || !Item || type === HurtType.Invincible) return;
    const value = PoolMrg.get<HurtValueCom>(POOL) ?? HurtValueCom.create(cloneNode(Item));
    value.draw(side, amount, type);
    value.rise(root, node, type === HurtType.Crit ? CRIT_SCALE : 1);
  }

  static clear(): void {
    for (const value of HurtValueCom.rising) value.close();
    PoolMrg.clearByKey(POOL);
  }

  protected override onInit(): void {
    this.removeListenerTouch();
  }

  protected override onClose(): void {
    HurtValueCom.rising.delete(this);
    stopTweens(this.view);
    this.view.removeFromParent();
    PoolMrg.put(POOL, this);
  }

  private draw(side: number, amount: number, type: HurtType): void {
    const isOwn = side === OWN_SIDE;
    const isMiss = type === HurtType.Miss;
    const isSmall = !isOwn && type !== HurtType.Crit && HurtValueCom.rising.size >= MANY;
    const glyph = isMiss && isOwn ? OWN_MISS : GLYPHS[type];
    this.txtIcon.node.active = glyph !== undefined;
    if (glyph) this.txtIcon.text = say(glyph);
    this.txtValue.node.active = !isMiss;
    this.view.zIndex = isOwn ? 1 : 0;
    this.txtIcon.fontSize = this.fontSize * (isSmall ? SMALL_SIZE : 1);
    this.txtValue.fontSize = this.fontSize * (isOwn ? OWN_SIZE : isSmall ? SMALL_SIZE : 1);
    this.txtValue.node.color = colorOf(type, isOwn);
    if (!isMiss) this.txtValue.text = MathUtils.convertToUnits(amount, 1);
  }

  private rise(root: Node, node: Node, scale: number): void {
    const { view } = this;
    const start = root.toLocal(node.toWorld());
    start.y += RISE;
    const turns = Math.floor(MathUtils.randomFloat(2 * TURNS + 1)) - TURNS;
    const angle = (UP + turns * TURN) * MathUtils.Deg2Rad;
    const first = MathUtils.to(start.x, start.y, angle, WAY * scale);
    const second = MathUtils.to(start.x, start.y, angle, 2 * WAY * scale);
    view.setPosition(start.x, start.y);
    view.scale = 0;
    view.opacity = 255;
    root.addChild(view);
    this.show();
    HurtValueCom.rising.add(this);
    tween(view)
      .to(0.2, { ...first, scale })
      .delay(0.3)
      .to(0.2, { ...second, opacity: 0 })
      .call(() => this.close())
      .start();
  }
}

function colorOf(type: HurtType, isOwn: boolean): Color {
  if (type === HurtType.Crit) return HurtValueCom.CritColor;
  if (type === HurtType.Recover) return HEAL_COLOR;
  return isOwn ? OWN_COLOR : Color.WHITE;
}
