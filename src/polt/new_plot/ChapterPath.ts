import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import type { FrameAnimation } from '../../engine/FrameAnimation';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import type { Panel } from '../../engine/Panel';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { animationIn, drawStop, imageIn, playLight } from './drawStop';
import { isCurrent, type Stop } from './Stop';

/** Milliseconds from the end of a stop until the next stop opens, and until the sound for it plays. */
const OPENS = 1400;
const OPENS_WITH_SOUND = 1000;
const FADE = 150;
/** Milliseconds for scrolling to the next stop. */
const WAY = 600;

/** The animated light on the line to a stop. Behind the first stop, the lines lead in turn to the right, to the middle and to the left. */
function lightOf(number: number): string {
  if (number === 1) return 'line_1';
  return ['line_3', 'line_4', 'line_2'][number % 3]!;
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
      if (box) animationIn(box, 'anim')?.clear();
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
    this.drawWay(number, stop);
    drawStop(box, stop, { group: this.look.group, isBoss: number === this.look.boss });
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

  /** Scrolls to a stop, unless the player sees it already or has a finger on the screen, which may be scrolling the path. */
  private leadTo(number: number): void {
    const { scrollBar, height } = this.panel;
    const box = this.box(number)!;
    const isSeen = box.y >= scrollBar.value && box.y + box.height <= scrollBar.value + height;
    if (isSeen || stage.pointers.touches.length) return;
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

  /** Draws the line to a stop. A light runs along the line to the current stop. */
  private drawWay(number: number, stop: Stop): void {
    const hasWay = number > 1 || Boolean(this.stops[0]);
    const light = this.light(number);
    if (light) {
      light.visible = hasWay && isCurrent(stop);
      if (light.visible) playLight(light, lightOf(number), this.look);
      else light.clear();
    }
    const way = this.way(number - 1);
    if (!way) return;
    way.visible = hasWay && !isCurrent(stop);
    way.skin = way.skin.replace('_light', '').replace('.png', stop.isOpen ? '_light.png' : '.png');
  }
}

/** Stops all timers and tweens of a node and its children. */
function rest(node: Node): void {
  clock.clearAll(node);
  Tween.clearAll(node);
  node.children.forEach(rest);
}

function appear(node: Node, delay: number): void {
  node.alpha = 0;
  Tween.to(node, { alpha: 1 }, FADE, { delay, replace: true });
}
