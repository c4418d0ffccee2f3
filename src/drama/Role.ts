import type { DramaItem, Slot } from '../core/dramas/DramaItem';
import type { Figure } from '../core/figures/Skeletons';
import { DesignSize } from '../core/screens/DesignSize';
import { TweentoManager } from '../core/screens/TweentoManager';
import { UIUtil } from '../core/screens/UIUtil';
import { Image } from '../engine/Image';
import { Box } from '../engine/Node';
import { Tween } from '../engine/Tween';

/** X positions: middle, left, right. */
const places: Record<Slot, number> = { 0: 780, 1: 390, 2: 1170 };

const FADE = 211;
const FIGURE_FADE = 150;

/** Pictures that show a person as a silhouette. */
const silhouettes: readonly string[] = ['guying', 'linying', 'luying', 'qinying'];

/** Factors for red, green and blue of a person in the shade. */
const SHADE = [0.7, 0.68, 0.82] as const;

/** The animation with the mouth closed: "talk_2" for "talk_1", "mianju_2" for "mianju_1", "kaixin" for "kaixin_talk". */
const silent = (motion: string): string => motion.replace(/^(talk|mianju)_1$/, '$1_2').replace(/_talk$/, '');

/**
 * A person on the stage: a picture or a skeleton figure. A role never changes its look: a new role replaces it, and the old one fades out
 * below. Effects find the picture and the figure by their node names.
 */
export class Role extends Box {
  private readonly isSilhouette: boolean;
  private mShade = 0;
  private isLit = true;
  private readonly picture = Object.assign(new Image(), { name: 'ROLESPRITE' });
  private readonly holder = Object.assign(new Box(), { name: 'ROLESPINESPRITE' });

  constructor(path: string, { roleImg = '', roleImgW: width = 0, roleImgH: height = 0, roleScale = 1 }: DramaItem) {
    super();
    this.isSilhouette = silhouettes.includes(roleImg);
    this.zOrder = 2;
    this.addChild(this.picture);
    this.addChild(this.holder);
    this.pivotX = Math.trunc(width / 2);
    this.pivotY = height;
    if (path.endsWith('.sk')) this.loadSpine(path, roleScale);
    else this.wear(path);
  }

  /** Sets the picture, also again: this loads a picture that was missing while the connection was lost. */
  wear(path: string): void {
    this.picture.skin = path;
  }

  private loadSpine(path: string, scale: number): void {
    const figure = UIUtil.createSkeleton(path, this.holder);
    if (figure) figure.pos(this.pivotX, DesignSize.designHeight - this.pivotY).scale = scale;
  }

  private get figure(): Figure | undefined {
    return this.holder.childAt(0) as Figure | undefined;
  }

  /** How dark the person is, from 0 to 1. */
  get shade(): number {
    return this.mShade;
  }
  set shade(shade: number) {
    this.mShade = shade;
    const [red, green, blue] = SHADE.map(light => Math.round(255 * (1 - shade * (1 - light))));
    this.tint = `rgb(${red},${green},${blue})`;
  }

  shows(path: string): boolean {
    return path !== '' && (this.picture.skin === path || this.figure?.skId === path);
  }

  standAt(slot: Slot): void {
    this.pos(places[slot], DesignSize.designHeight);
  }

  /** Fades in. A silhouette pulses instead. */
  enter(): void {
    if (this.isSilhouette) TweentoManager.FadeInAndOut(this.picture, 0.3, 0.8);
    else Tween.from<Role>(this, { alpha: 0 }, this.figure ? FIGURE_FADE : FADE);
  }

  /** Fades out and is destroyed. A role that is replaced stays until the new one has faded in. */
  leave({ isReplaced = false } = {}): void {
    Tween.to<Role>(this, { alpha: 0 }, FADE, { delay: isReplaced ? FADE : 0, replace: true, done: () => this.destroy() });
  }

  /** Lightens the speaker and darkens the others. */
  light(isLit: boolean): void {
    if (isLit === this.isLit) return;
    this.isLit = isLit;
    Tween.to<Role>(this, { shade: isLit ? 0 : 1 }, FADE);
  }

  speak(motion: string): void {
    this.move([`${motion}_talk`, motion]);
  }

  listen(motion = this.figure?.animation ?? ''): void {
    this.move([silent(motion), motion]);
  }

  /**
   * Plays the first animation of the list that the figure has. It starts at the current position, so that the figure's breathing continues.
   */
  private move(motions: readonly string[]): void {
    const { figure } = this;
    const motion = motions.find(each => figure?.animations.includes(each)) ?? motions.at(-1)!;
    UIUtil.play_sk(figure, motion, true, { force: false, start: figure?.playTime ?? 0 });
  }
}
