import type { DramaItem } from '../../core/dramas/DramaItem';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** What a comic page gets from the story. */
export interface Place {
  /** The background below the page. */
  sceneBg: Image;
  /** Locks the story, for a page that has to be seen to its end. The returned function lets the story continue. */
  hold: () => () => void;
}

/** The panels of a comic page, each with the id of its picture. */
export type Pictures = readonly (readonly [Image, string])[];

/** Milliseconds in which a panel enters or leaves. */
const TIME = 500;
/** Longest wait for the pictures, in milliseconds. Then the panels move without them, since the story may wait for the page. */
const PATIENCE = 2000;

/** A comic page over the scene. Each kind of page has its own ways to enter and to leave, and is destroyed after leaving. */
export class StoryBoard extends ZBaseView {
  /** Whether each further step that names this page shows more panels. Otherwise the page starts again. */
  readonly grows: boolean = false;
  isLeaving = false;
  /** How many steps have named this page since it opened. */
  private m_nCount = 0;

  protected override created(): void {
    super.created();
    const background = this.child('img_bg');
    if (background) background.scale = 1; // the base class has enlarged it with the window, but the page already grows with the scene
  }

  /** Called when a step names the page. Its panels move as soon as their pictures are loaded. */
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

  /** Plays the leaving animation and destroys the page. */
  override exitForm(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    clock.once(this.go(), this, this.destroy);
  }

  /** Prepares the page. Called when its first pictures are loaded. */
  protected enterForm(): void {}

  /** The panels with the ids of their pictures. Most pages number the pictures. */
  protected picturesOf(id: string, _count: number): Pictures {
    return [1, 2, 3].flatMap(number => {
      const panel = this.child(`img_story_board_${number}`) as Image | undefined;
      return panel ? [[panel, `${id}_${number}`] as const] : [];
    });
  }

  protected come(_count: number, _step: DramaItem, _id: string): void {}

  /** Starts the leaving animation and returns its length in milliseconds. */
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

/** Fades a panel in while it moves from the first to the second position. */
export function enter(panel: Node, { x, y, alpha = 1, delay = 0, ms = TIME }: Entrance = {}): void {
  if (x) panel.x = x[0];
  if (y) panel.y = y[0];
  Tween.to(panel, { alpha, ...(x && { x: x[1] }), ...(y && { y: y[1] }) }, ms, { delay });
}

/** Fades a panel out. Returns the milliseconds until it has gone. */
export function leave(panel: Node, { x = panel.x, y = panel.y, delay = 0 } = {}): number {
  Tween.to(panel, { alpha: 0, x, y }, TIME, { delay, replace: true });
  return delay + TIME;
}
