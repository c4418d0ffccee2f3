import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import { FrameAnimation } from '../../engine/FrameAnimation';
import { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import type { Node } from '../../engine/Node';
import type { Panel } from '../../engine/Panel';
import { Tween } from '../../engine/Tween';

/** A section or a fight on the path. */
export interface Stop {
  name: string;
  /** Path of the picture without its ending. A blurred version shows until the stop is finished. Fights have no picture. */
  picture?: string;
  isOpen: boolean;
  isFinished: boolean;
  /** Number of stars that can be won. */
  most: number;
  starCount: number;
  /** Whether the stop has just been finished, so that its animation plays. */
  playFinishAnim: boolean;
}

type State = Pick<Stop, 'isOpen' | 'isFinished' | 'starCount'>;

/**
 * The state of a stop. It is read from the server's record and written back to it, since the stories use the record, too. `open` and
 * `finished` are the names of the record's flags, which are 0 or 1.
 */
export function stateIn<Flag extends string>(record: Partial<Record<Flag | 'starCount', number>>, open: Flag, finished: Flag): State {
  const flags: Record<string, number | undefined> = record;
  return {
    get isOpen() {
      return flags[open] === 1;
    },
    set isOpen(isOpen) {
      flags[open] = isOpen ? 1 : 0;
    },
    get isFinished() {
      return flags[finished] === 1;
    },
    set isFinished(isFinished) {
      flags[finished] = isFinished ? 1 : 0;
    },
    get starCount() {
      return record.starCount ?? 0;
    },
    set starCount(starCount) {
      record.starCount = starCount;
    },
  };
}

const folder = 'res/anim/form/plot';
const FRAME = 70;
/** Milliseconds from the end of a stop until the next stop opens, and until the sound for it plays. */
const OPENS = 1400;
const OPENS_WITH_SOUND = 1000;
const FADE = 150;
/** Milliseconds for scrolling to the next stop. */
const WAY = 600;

export const isCurrent = ({ isOpen, isFinished }: Stop): boolean => isOpen && !isFinished;

/** The animated light on the line to a stop. Behind the first stop, the lines lead in turn to the right, to the middle and to the left. */
function lightOf(number: number): string {
  if (number === 1) return 'line_1';
  return ['line_3', 'line_4', 'line_2'][number % 3]!;
}

/** Moves a node up and down until its tweens are cleared. */
export function bob(node: Node, from: number, to: number): void {
  node.y = from;
  const down = () => Tween.to(node, { y: from }, 800, { done: up });
  const up = (): void => void Tween.to(node, { y: to }, 800, { done: down });
  Tween.clearAll(node);
  up();
}

/**
 * The winding path of a chapter. The view has all boxes, lines and lights, in the same places for every chapter. This class fills them with
 * the stops of a chapter and hides the others.
 */
export class ChapterPath {
  private stops: readonly (Stop | undefined)[] = [];

  constructor(
    private readonly panel: Panel,
    private readonly look: { group: string; boss?: number; tapped: (number: number) => void },
  ) {
    for (const { name } of panel.children) {
      const number = /^box_plot_(\d+)$/.exec(name)?.[1];
      if (number) panel.child(name)!.on('click', panel, () => look.tapped(Number(number)));
    }
  }

  /** Clears the path before another chapter is shown. */
  hide(): void {
    this.panel.stopScroll();
    for (let number = 0; number <= this.stops.length; number++) {
      const box = this.box(number);
      for (const part of [box, this.way(number), this.light(number)]) {
        if (!part) continue;
        rest(part);
        part.visible = false;
      }
      this.light(number)?.clear();
      if (box) this.animation(box)?.clear();
    }
    this.stops = [];
  }

  /** Shows the stops of a chapter and scrolls to the current one. Stop 0 is the prologue; most chapters have none. */
  show(stops: readonly (Stop | undefined)[]): void {
    this.hide();
    this.stops = stops;
    let current = 0;
    stops.forEach((stop, number) => {
      const box = this.box(number);
      if (!stop || !box) return;
      this.draw(number);
      const delay = 20 * Math.max(0, number - 1);
      for (const part of [box, this.way(number - 1)]) if (part) appear(part, delay);
      if (number && isCurrent(stop)) current = box.y - box.height;
    });
    this.panel.refresh();
    this.panel.scrollBar.value = current;
  }

  draw(number: number): void {
    const stop = this.stops[number];
    const box = this.box(number);
    if (!stop || !box) return;
    box.visible = true;
    box.gray = !stop.isOpen;
    this.drawWay(number, stop);
    drawStars(box, stop);
    this.drawPicture(number, box, stop);
    this.drawLights(number, box, stop);
    drawMarks(box, stop);
    const label = box.child('lbl_chapter');
    if (label instanceof Label) label.text = stop.name;
  }

  /** Number of stars that the player has won in this chapter. Stop 0 has no stars. */
  get starCount(): number {
    return this.stops.slice(1).reduce((sum, stop) => sum + (stop?.isOpen ? stop.starCount : 0), 0);
  }

  get isThrough(): boolean {
    return this.stops.length > 1 && this.stops.slice(1).every(stop => stop?.isFinished);
  }

  /** Updates a stop after its section was read or its fight was won. Only a better result changes the stars. */
  played(number: number, starCount: number): void {
    const stop = this.stops[number];
    if (!stop) return;
    stop.starCount = Math.max(stop.starCount, starCount);
    if (stop.isFinished) this.draw(number);
    else this.finish(number);
  }

  /** Finishes a stop for the first time: plays its animation and opens the next stop. */
  private finish(number: number): void {
    const stop = this.stops[number]!;
    Object.assign(stop, { isFinished: true, playFinishAnim: true });
    this.draw(number);
    const next = this.stops[number + 1];
    const owner = this.box(next ? number + 1 : number)!;
    clock.once(OPENS_WITH_SOUND, owner, () => SoundManager.playSound('unlokc_polt'));
    if (next) this.openLater(number + 1);
  }

  /** Opens a stop after a moment in which it still looks locked. */
  openLater(number: number): void {
    const stop = this.stops[number];
    if (!stop) return;
    Object.assign(stop, { isOpen: true, isFinished: false, starCount: 0, playFinishAnim: false });
    clock.once(OPENS, this.box(number)!, () => {
      this.draw(number);
      this.leadTo(number);
    });
  }

  /** Scrolls to a stop that is outside of the panel. */
  private leadTo(number: number): void {
    const { scrollBar, height } = this.panel;
    const box = this.box(number)!;
    const isSeen = box.y >= scrollBar.value && box.y + box.height <= scrollBar.value + height;
    if (isSeen) return;
    this.panel.stopScroll();
    Tween.to(scrollBar, { value: box.y - box.height }, WAY, { ease: 'sineInOut', replace: true });
  }

  private box(number: number): Node | undefined {
    return this.panel.child(`box_plot_${number}`);
  }

  /** The line from a stop to the next one. */
  private way(number: number): Image | undefined {
    return imageIn(this.panel, `img_line_${number}`);
  }

  private light(number: number): FrameAnimation | undefined {
    return animationIn(this.panel, `anim_${number}`);
  }

  private animation(box: Node): FrameAnimation | undefined {
    return animationIn(box, 'anim');
  }

  /** Draws the line to a stop. A light runs along the line to the current stop. */
  private drawWay(number: number, stop: Stop): void {
    const isExpected = isCurrent(stop) && (number > 1 || Boolean(this.stops[0]));
    const light = this.light(number);
    if (light) {
      light.visible = isExpected;
      if (isExpected) this.play(light, lightOf(number), true);
      else light.clear();
    }
    const way = this.way(number - 1);
    if (!way) return;
    way.visible = !isCurrent(stop) && (number > 1 || Boolean(this.stops[0]));
    way.skin = way.skin.replace('_light', '').replace('.png', stop.isOpen ? '_light.png' : '.png');
  }

  private drawPicture(number: number, box: Node, { picture, isFinished, isOpen }: Stop): void {
    const image = imageIn(box, 'img_bg');
    if (image && picture) image.skin = `${picture}${isFinished ? '' : '_mohu'}.png`;
    const lock = box.child('img_lock');
    if (lock) lock.visible = !isOpen;
    const icon = box.child('img_icon');
    if (icon) icon.visible = isFinished;
    if (number === this.look.boss) imageIn(box, 'item_bg')!.skin = `plotUI/new_plot/boss_item${isFinished ? '' : '_mohu'}.png`;
  }

  private drawLights(number: number, box: Node, stop: Stop): void {
    const lights = this.animation(box);
    if (!lights) return;
    const kind = number === this.look.boss ? 'boss' : stop.most > 1 ? 'guanqia' : 'juqing';
    lights.off('complete', lights, vanish);
    lights.visible = isCurrent(stop) || stop.playFinishAnim;
    if (isCurrent(stop)) this.play(lights, kind, true);
    else if (stop.playFinishAnim) {
      this.play(lights, `${kind}_unlock`, false);
      lights.on('complete', lights, vanish);
    } else lights.clear();
  }

  /** Plays an animation, whose frames are released with the screen. */
  private play(animation: FrameAnimation, name: string, loop: boolean): void {
    Object.assign(animation, { interval: FRAME, group: this.look.group });
    animation.loadAtlas(`${folder}/${name}.atlas`);
    animation.play(0, loop);
  }
}

/** Stops all timers and tweens of a node and its children. */
function rest(node: Node): void {
  clock.clearAll(node);
  Tween.clearAll(node);
  node.children.forEach(rest);
}

const imageIn = (parent: Node, name: string): Image | undefined => {
  const child = parent.child(name);
  return child instanceof Image ? child : undefined;
};

const animationIn = (parent: Node, name: string): FrameAnimation | undefined => {
  const child = parent.child(name);
  return child instanceof FrameAnimation ? child : undefined;
};

function vanish(this: FrameAnimation): void {
  this.clear();
  this.visible = false;
}

function appear(node: Node, delay: number): void {
  node.alpha = 0;
  Tween.to(node, { alpha: 1 }, FADE, { delay, replace: true });
}

/** Shows the stars one after the other, after the stop's animation. */
function drawStars(box: Node, { most, starCount, playFinishAnim }: Stop): void {
  for (let won = 0; won < 3; won++) {
    const star = box.child(`img_star_${2 - won}`);
    if (!star) continue;
    star.visible = starCount > 0 && won < most;
    star.gray = won >= starCount;
    Tween.clearAll(star);
    const comes = star.visible && playFinishAnim;
    Object.assign(star, comes ? { scale: 1.5, alpha: 0 } : { scale: 1, alpha: 1 }); // an interrupted tween may have left it half visible
    if (comes) Tween.to(star, { scale: 1, alpha: 1 }, 100, { delay: 1200 + 100 * won, replace: true });
  }
}

/** Shows an arrow above the current stop. */
function drawMarks(box: Node, stop: Stop): void {
  const arrow = box.child('img_arrow');
  const mark = box.child('img_new');
  if (!arrow || !mark) return;
  arrow.visible = mark.visible = isCurrent(stop);
  const head = arrow.childAt(0)!;
  Tween.clearAll(arrow);
  Tween.clearAll(head);
  if (!isCurrent(stop)) return;
  bob(head, -32, -41);
  arrow.alpha = 0;
  Tween.to(arrow, { alpha: 1 }, 300, { ease: 'backOut', delay: 500 });
}
