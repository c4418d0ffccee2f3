import { middle } from './Pins';
import { Color, Particle, ParticleContainer, Texture } from 'pixi.js';
import { Moving } from './Moving';
import { textures, type TextureUser } from './textures';

/** A number, or minimum and maximum of a random number for each particle. */
type Range = number | readonly [least: number, most: number];
/** A constant value, or several values through which a particle goes during its life. */
type Course = number | readonly number[];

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
  scale?: Course;
  alpha?: Course;
  rotation?: Range;
  /** Rotation in degrees per second. */
  spin?: Range;
  colors?: readonly string[];
}

interface Mote {
  readonly look: Particle;
  readonly life: number;
  readonly size: number;
  readonly spin: number;
  age: number;
  speedX: number;
  speedY: number;
}

const TURN = Math.PI / 180;

const draw = (range: Range): number => (typeof range === 'number' ? range : range[0] + Math.random() * (range[1] - range[0]));

/** Interpolates the value at a fraction of the life. */
function along(course: Course, share: number): number {
  if (typeof course === 'number') return course;
  const at = share * (course.length - 1);
  const before = Math.min(Math.floor(at), Math.max(0, course.length - 2));
  const from = course[before] ?? 0;
  return from + ((course[before + 1] ?? from) - from) * (at - before);
}

/** A particle effect, such as dust, petals or sparks. */
export class Particles extends Moving implements TextureUser {
  private readonly cloud = new ParticleContainer({ dynamicProperties: { vertex: true, position: true, rotation: true, color: true } });
  private readonly motes: Mote[] = [];
  private readonly colors: [red: Course, green: Course, blue: Course];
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
    return this.motes.length;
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
    this.due = this.motes.length = this.cloud.particleChildren.length = 0;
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
    for (const { look } of this.motes) look.texture = texture;
    this.cloud.update();
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (displayed) textures.use(this.setting.texture, this);
    else textures.leave(this.setting.texture, this);
  }

  protected override advance(ms: number): void {
    const { rate = 0 } = this.setting;
    if (this.emitting) for (this.due += (rate * ms) / 1000; this.due >= 1; this.due--) this.bear();
    if (!this.motes.length) return;
    const alive = this.motes.filter(mote => (mote.age += ms) < mote.life);
    if (alive.length < this.motes.length) {
      this.motes.splice(0, Infinity, ...alive);
      this.cloud.particleChildren.splice(0, Infinity, ...alive.map(({ look }) => look));
      this.cloud.update();
    }
    for (const mote of alive) this.move(mote, ms / 1000);
    this.redraw();
  }

  private bear(): void {
    const { area: [x, y, width, height] = [0, 0, 0, 0], life, speed = 0, direction = 0, size = 1, rotation = 0, spin = 0 } = this.setting;
    const look = new Particle({ texture: this.picture, x: x + Math.random() * width, y: y + Math.random() * height, ...middle });
    const pace = draw(speed);
    const angle = draw(direction) * TURN;
    look.rotation = draw(rotation) * TURN;
    this.motes.push({
      look,
      life: draw(life),
      size: draw(size),
      spin: draw(spin) * TURN,
      age: 0,
      speedX: Math.cos(angle) * pace,
      speedY: Math.sin(angle) * pace,
    });
    this.cloud.addParticle(look);
  }

  private move(mote: Mote, seconds: number): void {
    const { gravity: [right, down] = [0, 0], scale = 1, alpha = 1 } = this.setting;
    const { look } = mote;
    const share = mote.age / mote.life;
    mote.speedX += right * seconds;
    mote.speedY += down * seconds;
    look.x += mote.speedX * seconds;
    look.y += mote.speedY * seconds;
    look.rotation += mote.spin * seconds;
    look.scaleX = look.scaleY = mote.size * along(scale, share);
    const [red, green, blue] = this.colors.map(course => Math.round(along(course, share) * 255));
    look.color = (Math.round(along(alpha, share) * 255) << 24) | (blue! << 16) | (green! << 8) | red!;
  }
}
