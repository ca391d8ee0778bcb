import { Particle, ParticleContainer, Sprite } from 'pixi.js';
import { addBall, ballTexture, scatter } from './balls';
import { bare, HEIGHT, ours, type Way } from './ways';

/** Pictures that do not move, except one of them if requested. */
export async function stillNodes(count: number, oneMoves: boolean): Promise<Record<string, Way>> {
  const homes = scatter(count);
  const change = (ball: { x: number }) => (frame: number) => {
    if (oneMoves) ball.x = frame % 600;
  };
  return {
    ours: await ours(stage => {
      const nodes = homes.map(({ x, y }) => {
        const node = addBall(stage);
        node.setPosition(x, HEIGHT - y);
        return node;
      });
      return change(nodes[count / 2]);
    }),
    particles: await bare(stage => {
      const fixed = { vertex: false, rotation: false, uvs: false, color: false };
      const container = stage.addChild(
        new ParticleContainer({ dynamicProperties: { position: oneMoves, ...fixed } }),
      );
      const particles = homes.map(({ x, y }) =>
        container.addParticle(new Particle({ texture: ballTexture, x, y })),
      );
      return change(particles[count / 2]);
    }),
    sprites: await bare(stage => {
      const sprites = homes.map(({ x, y }) => {
        const sprite = stage.addChild(new Sprite(ballTexture));
        sprite.position.set(x, y);
        return sprite;
      });
      return change(sprites[count / 2]);
    }),
  };
}
