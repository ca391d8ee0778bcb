import { MathUtils } from '#core/Utils/MathUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { glide } from '#engine/Motion/glide';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { type Node, NodeEvent } from '#engine/Scene/Node';
import { ScrollView } from '#engine/Widgets/ScrollView';

/** Seconds in which the bars change places, and in which the board comes nearer. */
const BAR_TIME = 0.2;
const BOARD_TIME = 0.3;

/** Heights of the bars over the window's lower edge, and of one that is out of sight. */
const FIGHT_BAR = 149;
const PLAYER_BAR = 390;
const BELOW = -150;

/** How large the field is drawn while a wave is fought. */
const FAR = 0.7;
/** How far the middle of the player's board is above that of the window while the player builds. */
const RISE = 120;

/** Where the field is looked at from. */
interface Sight {
  isBattle: boolean;
  /** The middle of the player's board. */
  centre: Vec2;
  team: number;
}

/**
 * The two layouts of the battle's screen. Between waves the player's board is close, with the hand below it; during a
 * wave the whole field can be seen, with the pets' skills. Both adapt to the size of the window.
 */
export class BattleLayout {
  private sight: Sight | null = null;
  private readonly fightBar: Node;
  private readonly playerBar: Node;
  private readonly content: Node;
  private readonly ground: Node;

  constructor(private readonly view: Node) {
    this.fightBar = view.find('battle')!;
    this.playerBar = view.find('bottom')!;
    this.content = view.find('scrollView/view/content')!;
    this.ground = this.content.find('background')!;
    view.on(NodeEvent.SizeChanged, this.onResize, this);
  }

  /** `centre` is the middle of the player's board. The second team builds at the other end of the field. */
  show(isBattle: boolean, centre: Vec2, team: number, isInstant: boolean): void {
    if (isBattle === this.sight?.isBattle) return;
    this.sight = { isBattle, centre, team };
    this.lay(this.sight, isInstant);
  }

  private onResize(): void {
    if (this.sight) this.lay(this.sight, true);
  }

  private lay(sight: Sight, isInstant: boolean): void {
    const { isBattle } = sight;
    this.view.find('scrollView')!.getComponent(ScrollView)!.stopScroll();
    this.moveBar(this.fightBar, FIGHT_BAR, isBattle, isInstant);
    this.moveBar(this.playerBar, PLAYER_BAR, !isBattle, isInstant);
    glide(this.content, isInstant ? 0 : BOARD_TIME, isBattle ? this.fromFar(sight) : this.fromNear(sight));
  }

  /** The ground fills the window, and can be scrolled to its ends. */
  private fromFar({ centre }: Sight) {
    const height = FAR * this.ground.height;
    const room = Math.max(0, height - this.view.height) / 2;
    return { scale: FAR, height, y: MathUtils.clamp(-FAR * centre.y, -room, room) };
  }

  /** It can be scrolled to the other player's board. */
  private fromNear({ centre, team }: Sight) {
    const side = team === 0 ? 1 : -1;
    return { scale: 1, height: 2 * (this.view.height / 2 + RISE - side * centre.y), y: RISE - centre.y };
  }

  private moveBar(bar: Node, height: number, isShown: boolean, isInstant: boolean): void {
    const y = (isShown ? height : BELOW) - this.view.height / 2;
    stopTweens(bar);
    bar.active = isShown || !isInstant;
    if (isInstant) {
      bar.y = y;
      return;
    }
    const move = tween(bar).to(BAR_TIME, { y });
    if (!isShown) move.call(() => (bar.active = false));
    move.start();
  }

  /** Leaves nothing on the screen until the next battle. */
  destroy(): void {
    this.view.targetOff(this);
    for (const bar of [this.fightBar, this.playerBar]) {
      stopTweens(bar);
      bar.active = false;
    }
  }
}
