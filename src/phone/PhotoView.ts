import type { Touch } from '../engine/Pointers';
import { stage } from '../engine/Stage';
import { everywhere, middle, View } from '../engine/view';

/** Change of the scale for each pixel that two fingers move apart, and the limits of the scale. */
const SCALE_PER_PIXEL = 0.01;
const [SMALLEST, LARGEST] = [0.5, 2];

/** Distance and angle between two fingers. Undefined when fewer fingers touch the screen. */
function pinchOf([one, other]: readonly { x: number; y: number }[]): { distance: number; angle: number } | undefined {
  if (!one || !other) return undefined;
  const [x, y] = [other.x - one.x, other.y - one.y];
  return { distance: Math.hypot(x, y), angle: (Math.atan2(y, x) * 180) / Math.PI };
}

/** A picture that one finger moves, and two fingers scale and rotate. */
export class PhotoView extends View('ui.phone.component.photo_viewerUI', {
  ...everywhere,
  children: [{ type: 'Image', name: 'preview', ...middle, mouseEnabled: false }],
}) {
  private scaling = 1;
  /** Last point of the gesture; undefined when no gesture is going on. */
  private from: { x: number; y: number } | undefined = undefined;
  private pinch: ReturnType<typeof pinchOf> = undefined;

  constructor() {
    super();
    this.on('down', this, this.take);
    this.on('move', this, this.follow);
    for (const type of ['up', 'out']) this.on(type, this, this.release);
    this.on('resize', this, this.fit);
    this.on('display', this, this.show);
    this.on('undisplay', this, () => (stage.pointers.multiTouch = false));
  }

  /** Fits the picture into the page. */
  fit(): void {
    const { preview, width, height } = this;
    if (preview.width) preview.scale = Math.min(width / preview.width, height / preview.height);
    preview.pos(width / 2, height / 2);
  }

  private show(): void {
    stage.pointers.multiTouch = true;
    this.scaling = 1;
    this.preview.rotation = 0;
  }

  private take(touch: Touch): void {
    this.from = this.pointOf(touch);
    this.pinch = pinchOf(stage.pointers.touches);
  }

  /** Ends the gesture, also when a second finger stays: it is somewhere else, and the picture would jump there. */
  private release(): void {
    this.from = this.pinch = undefined;
  }

  private follow(touch: Touch): void {
    const { preview, from, pinch } = this;
    if (!from) return;
    const { x, y } = (this.from = this.pointOf(touch));
    const now = (this.pinch = pinchOf(stage.pointers.touches));
    if (now && pinch) {
      preview.rotation += now.angle - pinch.angle;
      this.scaling = within(SMALLEST, this.scaling + (now.distance - pinch.distance) * SCALE_PER_PIXEL, LARGEST);
      preview.scale = this.scaling;
    } else if (!now) {
      // the centre of the picture stays on the page
      preview.pos(within(0, preview.x + x - from.x, this.width), within(0, preview.y + y - from.y, this.height));
    }
  }

  private pointOf({ stageX, stageY }: Touch): { x: number; y: number } {
    return this.globalToLocal({ x: stageX, y: stageY });
  }
}

const within = (least: number, value: number, most: number): number => Math.min(most, Math.max(least, value));

declare module '../engine/view' {
  interface Runtimes {
    'phone/PhotoView': PhotoView;
  }
}
