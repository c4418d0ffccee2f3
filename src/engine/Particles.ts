import { middle } from './Pins';
import { Color, Particle, ParticleContainer, Texture } from 'pixi.js';
import { Moving } from './Moving';
import { textures, type TextureUser } from './textures';

/** A number for all, or the least and the most, between which each particle draws its own. */
type Range = number | readonly [least: number, most: number];
/** One value for the whole life, or several through which it goes. */
type Course = number | readonly number[];

/** What a ".part" file says. Lengths are points, times milliseconds, speeds points a second, angles degrees: 0 is right, 90 down. */
export interface ParticleSetting {
  /** The path of the picture. */
  texture: string;
  /** How many are born in a second. Without it nothing is. */
  rate?: number;
  life: Range;
  /** Where they are born: x, y, width, height. */
  area?: readonly [number, number, number, number];
  speed?: Range;
  direction?: Range;
  /** By how much the speed grows in a second, to the right and down. */
  gravity?: readonly [number, number];
  /** Each particle's own size, which `scale` changes over its life. */
  size?: Range;
  scale?: Course;
  alpha?: Course;
  rotation?: Range;
  /** Degrees a second. */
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

/** The value at a share of the life. */
function along(course: Course, share: number): number {
  if (typeof course === 'number') return course;
  const at = share * (course.length - 1);
  const before = Math.min(Math.floor(at), Math.max(0, course.length - 2));
  const from = course[before] ?? 0;
  return from + ((course[before + 1] ?? from) - from) * (at - before);
}

/** A cloud of particles: dust in the light, petals, sparks. */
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

  /** How many there are now. */
  get count(): number {
    return this.motes.length;
  }

  /** From now on particles are born, as long as it plays. */
  start(): void {
    this.emitting = true;
  }

  /** None is born any more; those in the air live on. */
  rest(): void {
    this.emitting = false;
  }

  /** No particle is left, and none is born. */
  clear(): void {
    this.emitting = false;
    this.due = this.motes.length = this.cloud.particleChildren.length = 0;
    this.cloud.update();
    this.redraw();
  }

  play(): void {
    this.playing = true;
  }

  /** They stand still in the air. */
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
