import { CanvasSource, Texture } from 'pixi.js';
import { createPage, SpriteFrame } from '#engine/Draw/SpriteFrame';
import { Node } from '#engine/Scene/Node';
import { Sprite } from '#engine/Widgets/Sprite';
import { HEIGHT, WIDTH } from './ways';

const SIZE = 32;

const canvas = document.createElement('canvas');
canvas.width = canvas.height = SIZE;
const context = canvas.getContext('2d')!;
context.fillStyle = 'orange';
context.arc(SIZE / 2, SIZE / 2, SIZE / 2, 0, Math.PI * 2);
context.fill();

export const ballTexture = new Texture({ source: new CanvasSource({ resource: canvas }) });
const ballFrame = new SpriteFrame(createPage(SIZE, SIZE, canvas));

/** Distances of the balls' upper left corners from that of the screen. */
export function scatter(count: number): { x: number; y: number }[] {
  return Array.from({ length: count }, (_, ball) => ({
    x: (ball * 73.7) % (WIDTH - 2 * SIZE),
    y: (ball * 131.3) % (HEIGHT - 2 * SIZE),
  }));
}

/** A node that shows a ball and, as with PixiJS, is placed by its upper left corner. */
export function addBall(stage: Node): Node {
  const node = new Node();
  node.anchorX = 0;
  node.anchorY = 1;
  node.setSize(SIZE, SIZE);
  node.addComponent(Sprite, { frame: ballFrame });
  stage.addChild(node);
  return node;
}
