import type { DramaItem } from '../../core/dramas/DramaItem';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** What a page finds where it comes. */
export interface Place {
  /** The picture of the scene below it. */
  sceneBg: Image;
  /** For a page that must be seen to its end: the story waits, until the answer is called. */
  hold: () => () => void;
}

/** Which panel shows which picture, by its id. */
export type Pictures = readonly (readonly [Image, string])[];

/** How long a panel comes or goes. */
const TIME = 500;
/** So long panels wait for their pictures. Then they move without them, since the story may wait for the page. */
const PATIENCE = 2000;

/** A comic page over the scene. It lives as long as it is there, and each kind has its own way to come and to go. */
export class StoryBoard extends ZBaseView {
  /** Named again it shows more of itself. The others begin anew. */
  readonly grows: boolean = false;
  isLeaving = false;
  /** How often a step has named it. */
  private m_nCount = 0;

  protected override created(): void {
    super.created();
    const background = this.child('img_bg');
    if (background) background.scale = 1; // it has grown with the window already, together with the scene
  }

  /** A step names it. Its panels move as soon as their pictures are there. */
  init(id: string, step: DramaItem, _place: Place): void {
    const count = ++this.m_nCount;
    if (count === 1) this.visible = false;
    const pictures = this.picturesOf(id, count).map(([panel, key]) => [panel, ImageQuery.QueryImage(key)] as const);
    const come = () => {
      if (this.isLeaving || this.destroyed) return;
      for (const [panel, path] of pictures) panel.skin = path;
      if (!this.visible) this.enterForm();
      this.visible = true;
      this.come(count, step, id);
    };
    this.load([...this.pictures, ...pictures.map(([, path]) => path)], { done: come, patience: PATIENCE });
  }

  /** It leaves in its own way. */
  override exitForm(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    clock.once(this.go(), this, this.destroy);
  }

  /** Its first pictures are there. */
  protected enterForm(): void {}

  /** Most number their panels. */
  protected picturesOf(id: string, _count: number): Pictures {
    return [1, 2, 3].flatMap(number => {
      const panel = this.child(`img_story_board_${number}`) as Image | undefined;
      return panel ? [[panel, `${id}_${number}`] as const] : [];
    });
  }

  protected come(_count: number, _step: DramaItem, _id: string): void {}

  /** Says how long it takes. */
  protected go(): number {
    return leave(this);
  }
}

type Course = readonly [from: number, to: number];
interface Entrance {
  x?: Course;
  y?: Course;
  alpha?: number;
  delay?: number;
  ms?: number;
}

/** A panel comes into sight, and moves on its way. */
export function enter(panel: Node, { x, y, alpha = 1, delay = 0, ms = TIME }: Entrance = {}): void {
  if (x) panel.x = x[0];
  if (y) panel.y = y[0];
  Tween.to(panel, { alpha, ...(x && { x: x[1] }), ...(y && { y: y[1] }) }, ms, { delay });
}

/** It goes out of sight. Says after how long it has. */
export function leave(panel: Node, { x = panel.x, y = panel.y, delay = 0 } = {}): number {
  Tween.to(panel, { alpha: 0, x, y }, TIME, { delay, replace: true });
  return delay + TIME;
}
