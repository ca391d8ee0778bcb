import type { Vec2 } from '#engine/Math/Vec2';
import { glide } from '#engine/Motion/glide';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { ScrollView } from '#engine/Widgets/ScrollView';

/** Seconds in which the bars change places, and in which the board comes nearer. */
const BAR_TIME = 0.2;
const BOARD_TIME = 0.3;

/** Heights of the bars over the window's lower edge, and of one that is out of sight. */
const FIGHT_BAR = 149;
const PLAYER_BAR = 390;
const BELOW = -150;

/** How much of the board there is to see while a wave is fought. */
const FAR = 0.7;
const FAR_HEIGHT = 2500;
/** While the player builds, the middle of his board is so far above the window's. */
const RISE = 120;

/**
 * The two faces of the battle's screen. Between waves the player's board is close, with his hand below it; while a wave
 * is fought the whole field is to be seen, and the pets' skills.
 */
export class BattleLayout {
  private isBattle: boolean | null = null;
  private readonly fightBar: Node;
  private readonly playerBar: Node;
  private readonly content: Node;

  constructor(private readonly view: Node) {
    this.fightBar = view.find('battle')!;
    this.playerBar = view.find('bottom')!;
    this.content = view.find('scrollView/view/content')!;
  }

  /** `centre` is the middle of the player's board. Those of the second team build at the field's other end. */
  show(isBattle: boolean, centre: Vec2, team: number, isInstant: boolean): void {
    if (isBattle === this.isBattle) return;
    this.isBattle = isBattle;
    this.view.find('scrollView')!.getComponent(ScrollView)!.stopScroll();
    this.moveBar(this.fightBar, FIGHT_BAR, isBattle, isInstant);
    this.moveBar(this.playerBar, PLAYER_BAR, !isBattle, isInstant);
    const side = team === 0 ? 1 : -1;
    const board = isBattle
      ? { scale: FAR, height: FAR_HEIGHT, y: -FAR * centre.y }
      : { scale: 1, height: 2 * (this.view.height / 2 + RISE - side * centre.y), y: RISE - centre.y };
    glide(this.content, isInstant ? 0 : BOARD_TIME, board);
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
}
