import { Particle, ParticleContainer, Sprite } from 'pixi.js';
import { addBall, ballTexture, scatter } from './balls';
import { bare, HEIGHT, ours, type Way } from './ways';

/** Many pictures that move in every frame. */
export async function movingSprites(count: number): Promise<Record<string, Way>> {
  const homes = scatter(count);
  const stepOf = (frame: number) => (frame % 20) * 1.5;
  return {
    ours: await ours(stage => {
      const nodes = homes.map(() => addBall(stage));
      return frame => {
        const step = stepOf(frame);
        for (let ball = 0; ball < count; ball++) {
          nodes[ball].setPosition(homes[ball].x + step, HEIGHT - homes[ball].y - step);
        }
      };
    }),
    particles: await bare(stage => {
      const fixed = { vertex: false, rotation: false, uvs: false, color: false };
      const container = stage.addChild(
        new ParticleContainer({ dynamicProperties: { position: true, ...fixed } }),
      );
      const particles = homes.map(() => container.addParticle(new Particle({ texture: ballTexture })));
      return frame => {
        const step = stepOf(frame);
        for (let ball = 0; ball < count; ball++) {
          particles[ball].x = homes[ball].x + step;
          particles[ball].y = homes[ball].y + step;
        }
      };
    }),
    sprites: await bare(stage => {
      const sprites = homes.map(() => stage.addChild(new Sprite(ballTexture)));
      return frame => {
        const step = stepOf(frame);
        for (let ball = 0; ball < count; ball++) {
          sprites[ball].position.set(homes[ball].x + step, homes[ball].y + step);
        }
      };
    }),
  };
}
