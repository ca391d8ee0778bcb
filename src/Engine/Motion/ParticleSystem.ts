import { stages } from '../Base/Steps';
import { device } from '../Device/Device';
import { Drawable } from '../Draw/Drawable';
import type { Pen } from '../Draw/Pen';
import type { SpriteFrame } from '../Draw/SpriteFrame';
import { Color } from '../Math/Color';
import type { Matrix } from '../Math/Matrix';
import type { Fields } from '../Scene/Component';
import { quads } from './QuadBatch';

interface Particle {
  x: number;
  y: number;
  speedX: number;
  speedY: number;
  age: number;
  life: number;
  scale: number;
  rotation: number;
  spin: number;
}

/**
 * Lets a picture rise, fall or fly apart in many copies. They are born around the node and stay where they
 * are when it moves on.
 */
export class ParticleSystem extends Drawable {
  static override readonly type = 'ParticleSystem';
  static override readonly fields: Fields = {
    frame: 'frame',
    duration: 'value',
    rate: 'value',
    life: 'value',
    lifeSpread: 'value',
    width: 'value',
    height: 'value',
    offsetY: 'value',
    direction: 'value',
    directionSpread: 'value',
    speed: 'value',
    speedSpread: 'value',
    gravity: 'value',
    spin: 'value',
    startScale: 'value',
    endScale: 'value',
    startColor: 'color',
    endColor: 'color',
  };

  frame: SpriteFrame | null = null;
  /** Seconds in which particles are born; for ever below 0. */
  duration = -1;
  /** Births in a second. */
  rate = 20;
  /** Seconds that a particle lives. Spreads are the most by which a value differs, either way. */
  life = 1;
  lifeSpread = 0;
  /** The box around the node in which particles are born. */
  width = 0;
  height = 0;
  /** How far over the node that box lies. */
  offsetY = 0;
  /** Degrees, counter-clockwise from the right. */
  direction = 90;
  directionSpread = 0;
  speed = 100;
  speedSpread = 0;
  /** How fast the speed upwards changes in a second; below 0 particles fall. */
  gravity = 0;
  /** Degrees that particles turn in a second, either way. */
  spin = 0;
  startScale = 1;
  endScale = 1;
  /** The colour over a particle's life, its opacity included. */
  startColor = Color.WHITE;
  endColor = new Color(255, 255, 255, 0);

  private readonly particles: Particle[] = [];
  private paused = false;
  private elapsed = 0;
  private due = 0;
  private place: Matrix | null = null;

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  override onLive(): void {
    this.place = null;
    stages.motion.add(this);
  }

  override onIdle(): void {
    stages.motion.remove(this);
  }

  step(dt: number): void {
    if (this.paused) return;
    this.stayBehind();
    for (const particle of this.particles) this.move(particle, dt);
    let kept = 0;
    for (const particle of this.particles)
      if (particle.age < particle.life) this.particles[kept++] = particle;
    this.particles.length = kept;
    if (this.duration < 0 || this.elapsed < this.duration) this.due += dt * this.rate;
    this.elapsed += dt;
    for (; this.due >= 1; this.due--) this.particles.push(this.bear());
    this.changed();
  }

  draw(pen: Pen): void {
    const { frame } = this;
    if (!frame || this.particles.length === 0) return;
    quads.begin(pen);
    for (const { x, y, age, life, scale, rotation } of this.particles) {
      const t = age / life;
      const size = scale * (this.startScale + (this.endScale - this.startScale) * t);
      const color = this.startColor.mix(this.endColor, t);
      const cos = Math.cos(rotation) * size;
      const sin = Math.sin(rotation) * size;
      quads.add(frame, x, y, cos, sin, -sin, cos, color.toNumber(), color.a / 255);
    }
    quads.end();
  }

  private bear(): Particle {
    const angle = radians(this.direction + around(this.directionSpread));
    const speed = this.speed + around(this.speedSpread);
    return {
      x: around(this.width / 2),
      y: this.offsetY + around(this.height / 2),
      speedX: Math.cos(angle) * speed,
      speedY: Math.sin(angle) * speed,
      age: 0,
      life: Math.max(0.01, this.life + around(this.lifeSpread)),
      scale: 1 + around(0.25),
      rotation: 0,
      spin: radians(around(this.spin)),
    };
  }

  private move(particle: Particle, dt: number): void {
    particle.age += dt;
    particle.speedY += this.gravity * dt;
    particle.x += particle.speedX * dt;
    particle.y += particle.speedY * dt;
    particle.rotation += particle.spin * dt;
  }

  /** Particles are kept in the node's space, so what the node moves is taken back from them. */
  private stayBehind(): void {
    const now = this.node.worldMatrix();
    const before = this.place;
    this.place = now;
    if (!before || this.particles.length === 0 || now.a * now.d === now.b * now.c) return;
    for (const particle of this.particles) {
      const world = before.apply(particle.x, particle.y);
      const { x, y } = now.applyInverse(world.x, world.y);
      particle.x = x;
      particle.y = y;
    }
  }
}

function around(spread: number): number {
  return spread === 0 ? 0 : (device.nature.random() * 2 - 1) * spread;
}

function radians(degrees: number): number {
  return (degrees * Math.PI) / 180;
}
