import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import { assets } from '#engine/Assets/assets';
import type { Vec2 } from '#engine/Math/Vec2';
import { MotionStreak } from '#engine/Motion/MotionStreak';
import { tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';

const PREFAB = 'Prefab/Effect/UIMoneyEffect';
const STROKE = 10;
/** How far above its source a coin begins. */
const RISE = 30;
const STEPS = 20;
/** Coins grow faster from frame to frame. */
const SPEED_UP = 1.05;

/** Something in a battle that is worth money. */
export interface MoneySource {
  readonly value: number;
  readonly entity: Node;
}

interface Flight {
  value: number;
  start: Vec2;
  end: Vec2;
  callback: ((value: number) => void) | null;
  receiver: unknown;
}

/** A coin that flies from the field to the purse, over the whole screen, and tells there what it is worth. */
export class UIMoneyEffect extends UIComponent {
  /** Coins that can be reused, the oldest first. */
  static readonly list: UIMoneyEffect[] = [];

  private coin: Node | null = null;
  private flight: Flight | null = null;
  /** What is left of the way. */
  private path: Vec2[] = [];
  private speed = 0;
  private heading: Vec2 = { x: 0, y: 0 };
  private distance = 0;

  static show(
    source: MoneySource | null,
    target: Node | null,
    callback: ((value: number) => void) | null = null,
    receiver: unknown = null,
  ): void {
    if (!source || !target) return;
    const { root } = UIMrg;
    const start = root.toLocal(source.entity.toWorld());
    start.y += RISE;
    const end = root.toLocal(target.toWorld());
    const coin = UIMoneyEffect.list.shift() ?? UIMoneyEffect.create(root);
    coin.fly({ value: source.value, start, end, callback, receiver });
  }

  static put(coin: UIMoneyEffect): void {
    UIMoneyEffect.list.push(coin);
  }

  protected override onInit(): void {
    // The view is the whole screen.
    this.removeListenerTouch();
  }

  private fly(flight: Flight): void {
    this.flight = flight;
    if (this.coin) this.scatter(this.coin, flight);
    else this.load(flight);
  }

  private load(flight: Flight): void {
    assets.load('prefab', PREFAB, (_error, prefab) => {
      if (!prefab) {
        // The money counts even if nobody sees it come.
        this.tell();
        return;
      }
      this.coin = prefab.instantiate();
      const trail = this.coin.find('msTrailing')?.getComponent(MotionStreak);
      if (trail) trail.stroke = STROKE;
      this.scatter(this.coin, flight);
    });
  }

  /** Coins of one source fall apart before they set out. */
  private scatter(coin: Node, { start }: Flight): void {
    coin.setPosition(start.x, start.y);
    this.view.addChild(coin);
    start.x += 10 * MathUtils.randomInt(-3, 3);
    start.y += 10 * MathUtils.randomInt(-3, 3);
    tween(coin)
      .to(0.1, { ...start })
      .delay(0.5)
      .call(() => this.setOut())
      .start();
  }

  private setOut(): void {
    const { start, end } = this.flight!;
    const bend = { x: start.x, y: start.y + 20 * MathUtils.randomInt(20, 30) };
    this.speed = 50 * MathUtils.randomInt(8, 12);
    this.path = MathUtils.bezier2([start, bend, end], STEPS).slice(1);
    this.nextPoint();
    TimeMrg.timer.add(this.onFrame, this);
  }

  private onFrame(dt: number): void {
    const way = dt * this.speed;
    this.distance -= way;
    const coin = this.coin!;
    if (this.distance > 0) {
      coin.setPosition(coin.x + way * this.heading.x, coin.y + way * this.heading.y);
    } else {
      this.nextPoint();
    }
    this.speed *= SPEED_UP;
  }

  private nextPoint(): void {
    const { x, y } = this.path.shift()!;
    this.coin!.setPosition(x, y);
    const next = this.path[0];
    if (!next) {
      this.arrive();
      return;
    }
    this.distance = MathUtils.distance2(x, y, next.x, next.y);
    const length = this.distance || 1;
    this.heading = { x: (next.x - x) / length, y: (next.y - y) / length };
  }

  private arrive(): void {
    TimeMrg.timer.remove(this.onFrame, this);
    this.coin!.removeFromParent();
    this.tell();
    UIMoneyEffect.put(this);
  }

  /** Called once in a flight, and only if the receiver still exists: the battle may be over. */
  private tell(): void {
    const { callback, receiver, value } = this.flight!;
    this.flight = null;
    if (!isGone(receiver)) callback?.call(receiver, value);
  }
}

function isGone(receiver: unknown): boolean {
  return (receiver as { isValid?: boolean } | null)?.isValid === false;
}
