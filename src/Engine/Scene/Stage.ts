import { device } from '../Device/Device';
import { Node } from './Node';

/** The size that the screens are drawn for. The stage is never smaller. */
export const DESIGN_WIDTH = 720;
const DESIGN_HEIGHT = 1280;
/** The tallest phones show this much; beyond it the window keeps a margin. */
const MAX_HEIGHT = 1680;
/** Only tall phones have a camera in the screen; none says how large it is. */
const CAMERA_SHARE = 0.25;
const LARGEST_CAMERA = 64;
/** The row of buttons that apps show over the mini-games in them. */
const APP_BUTTONS = 80;

/**
 * The root of the scene: the visible area in design pixels. Its origin is the centre of the screen, while
 * the world's is the lower left corner.
 */
export class Stage extends Node {
  /** How much of the top belongs to the phone's camera and to the buttons of an app around the game. */
  static inset = 0;

  constructor() {
    super('Canvas');
    this.fit(DESIGN_WIDTH, DESIGN_HEIGHT);
    this.setRunning(true);
  }

  /** Takes the largest visible area that keeps the design's width; returns how many window pixels a unit has. */
  fit(windowWidth: number, windowHeight: number): number {
    const tall = (DESIGN_WIDTH * windowHeight) / windowWidth;
    const height = Math.round(Math.min(MAX_HEIGHT, Math.max(DESIGN_HEIGHT, tall)));
    const { wechat, tiktok } = device.hosts;
    const camera = Math.min(LARGEST_CAMERA, (height - DESIGN_HEIGHT) * CAMERA_SHARE);
    Stage.inset = camera + (wechat || tiktok ? APP_BUTTONS : 0);
    this.setSize(DESIGN_WIDTH, height);
    this.setPosition(DESIGN_WIDTH / 2, height / 2);
    return Math.min(windowWidth / DESIGN_WIDTH, windowHeight / height);
  }
}
