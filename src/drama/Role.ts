import type { DramaItem, Slot } from '../core/dramas/DramaItem';
import type { Figure } from '../core/figures/Skeletons';
import { DesignSize } from '../core/screens/DesignSize';
import { TweentoManager } from '../core/screens/TweentoManager';
import { UIUtil } from '../core/screens/UIUtil';
import { Image } from '../engine/Image';
import { Box } from '../engine/Node';
import { Tween } from '../engine/Tween';

/** In the middle, left, right. */
const places: Record<Slot, number> = { 0: 780, 1: 390, 2: 1170 };

const FADE = 211;
const FIGURE_FADE = 150;

/** Pictures of people who can't be made out yet. */
const silhouettes: readonly string[] = ['guying', 'linying', 'luying', 'qinying'];

/** What is left of red, green and blue where the light does not fall. */
const SHADE = [0.7, 0.68, 0.82] as const;

/** A motion without moving lips: of "talk_1" it is "talk_2", behind a mask "mianju_2" of "mianju_1", and of "kaixin_talk" just "kaixin". */
const silent = (motion: string): string => motion.replace(/^(talk|mianju)_1$/, '$1_2').replace(/_talk$/, '');

/**
 * Somebody on the stage: a picture, or a figure that moves. It never becomes anybody else: who looks different comes anew, and the one
 * before goes away below. Effects find the two by the names of their nodes.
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

  /** Named again, a picture comes that was missing while the connection was away. */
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

  /** How deep he stands in the shade, from 0 to 1. */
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

  /** Fades in; of a silhouette nobody knows whether it is there. */
  enter(): void {
    if (this.isSilhouette) TweentoManager.FadeInAndOut(this.picture, 0.3, 0.8);
    else Tween.from<Role>(this, { alpha: 0 }, this.figure ? FIGURE_FADE : FADE);
  }

  /** Fades out of the scene for good. Whoever takes his place is there before he goes. */
  leave({ isReplaced = false } = {}): void {
    Tween.to<Role>(this, { alpha: 0 }, FADE, { delay: isReplaced ? FADE : 0, replace: true, done: () => this.destroy() });
  }

  /** The light falls on who speaks. */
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

  /** The first of them that he knows, from where the present motion stands: he goes on breathing. */
  private move(motions: readonly string[]): void {
    const { figure } = this;
    const motion = motions.find(each => figure?.animations.includes(each)) ?? motions.at(-1)!;
    UIUtil.play_sk(figure, motion, true, { force: false, start: figure?.playTime ?? 0 });
  }
}
