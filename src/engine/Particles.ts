import { middle } from './Pins';
import { Color, Particle, ParticleContainer, Texture } from 'pixi.js';
import { Animated } from './Animated';
import { textures, type TextureUser } from './textures';

/** A number, or minimum and maximum of a random number for each particle. */
type Range = number | readonly [least: number, most: number];
/** A constant value, or several values through which a particle goes during its life. */
type Curve = number | readonly number[];

/**
 * The content of a ".part" file. Lengths in points, times in milliseconds, speeds in points per second, angles in degrees, with 0 to the
 * right and 90 down.
 */
export interface ParticleSetting {
  /** Path of the picture. */
  texture: string;
  /** New particles per second. Default: 0. */
  rate?: number;
  life: Range;
  /** Area in which particles appear: x, y, width, height. */
  area?: readonly [number, number, number, number];
  speed?: Range;
  direction?: Range;
  /** Acceleration to the right and down, in points per second squared. */
  gravity?: readonly [number, number];
  /** Scale of each particle, multiplied by `scale`. */
  size?: Range;
  scale?: Curve;
  alpha?: Curve;
  rotation?: Range;
  /** Rotation in degrees per second. */
  spin?: Range;
  colors?: readonly string[];
}

interface ParticleState {
  readonly look: Particle;
  readonly life: number;
  readonly size: number;
  readonly spin: number;
  age: number;
  speedX: number;
  speedY: number;
}

const RADIANS = Math.PI / 180;

const randomIn = (range: Range): number => (typeof range === 'number' ? range : range[0] + Math.random() * (range[1] - range[0]));

/** Interpolates the value at a fraction of the life. */
function valueAt(curve: Curve, share: number): number {
  if (typeof curve === 'number') return curve;
  const at = share * (curve.length - 1);
  const before = Math.min(Math.floor(at), Math.max(0, curve.length - 2));
  const from = curve[before] ?? 0;
  return from + ((curve[before + 1] ?? from) - from) * (at - before);
}

/** A particle effect, such as dust, petals or sparks. */
export class Particles extends Animated implements TextureUser {
  private readonly cloud = new ParticleContainer({ dynamicProperties: { vertex: true, position: true, rotation: true, color: true } });
  private readonly particles: ParticleState[] = [];
  private readonly colors: [red: Curve, green: Curve, blue: Curve];
  private picture = Texture.EMPTY;
  private emitting = false;
  private due = 0;

  constructor(private readonly setting: ParticleSetting) {
    super();
    this.display.addChild(this.cloud);
    const colors = (setting.colors ?? ['#ffffff']).map(color => new Color(color).toArray());
    this.colors = [colors.map(([red]) => red!), colors.map(([, green]) => green!), colors.map(([, , blue]) => blue!)];
  }

  /** Number of current particles. */
  get count(): number {
    return this.particles.length;
  }

  /** Starts creating particles. */
  start(): void {
    this.emitting = true;
  }

  /** Stops creating particles. Existing ones continue. */
  rest(): void {
    this.emitting = false;
  }

  /** Removes all particles and stops creating new ones. */
  clear(): void {
    this.emitting = false;
    this.due = this.particles.length = this.cloud.particleChildren.length = 0;
    this.cloud.update();
    this.redraw();
  }

  play(): void {
    this.playing = true;
  }

  /** Pauses all particles. */
  stop(): void {
    this.playing = false;
  }

  textureReady(_path: string, texture: Texture = Texture.EMPTY): void {
    this.picture = this.cloud.texture = texture;
    for (const { look } of this.particles) look.texture = texture;
    this.cloud.update();
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (displayed) textures.use(this.setting.texture, this);
    else textures.leave(this.setting.texture, this);
  }

  protected override advance(ms: number): void {
    const { rate = 0 } = this.setting;
    if (this.emitting) for (this.due += (rate * ms) / 1000; this.due >= 1; this.due--) this.emit();
    if (!this.particles.length) return;
    const alive = this.particles.filter(particle => (particle.age += ms) < particle.life);
    if (alive.length < this.particles.length) {
      this.particles.splice(0, Infinity, ...alive);
      this.cloud.particleChildren.splice(0, Infinity, ...alive.map(({ look }) => look));
      this.cloud.update();
    }
    for (const particle of alive) this.move(particle, ms / 1000);
    this.redraw();
  }

  private emit(): void {
    const { area: [x, y, width, height] = [0, 0, 0, 0], life, speed = 0, direction = 0, size = 1, rotation = 0, spin = 0 } = this.setting;
    const look = new Particle({ texture: this.picture, x: x + Math.random() * width, y: y + Math.random() * height, ...middle });
    const pace = randomIn(speed);
    const angle = randomIn(direction) * RADIANS;
    look.rotation = randomIn(rotation) * RADIANS;
    this.particles.push({
      look,
      life: randomIn(life),
      size: randomIn(size),
      spin: randomIn(spin) * RADIANS,
      age: 0,
      speedX: Math.cos(angle) * pace,
      speedY: Math.sin(angle) * pace,
    });
    this.cloud.addParticle(look);
  }

  private move(particle: ParticleState, seconds: number): void {
    const { gravity: [right, down] = [0, 0], scale = 1, alpha = 1 } = this.setting;
    const { look } = particle;
    const share = particle.age / particle.life;
    particle.speedX += right * seconds;
    particle.speedY += down * seconds;
    look.x += particle.speedX * seconds;
    look.y += particle.speedY * seconds;
    look.rotation += particle.spin * seconds;
    look.scaleX = look.scaleY = particle.size * valueAt(scale, share);
    const [red, green, blue] = this.colors.map(curve => Math.round(valueAt(curve, share) * 255));
    look.color = (Math.round(valueAt(alpha, share) * 255) << 24) | (blue! << 16) | (green! << 8) | red!;
  }
}
