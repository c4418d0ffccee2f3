import type { Touch } from '../engine/Pointers';
import { stage } from '../engine/Stage';
import { everywhere, middle, View } from '../engine/view';

/** How much larger a picture becomes for each point by which two fingers part, and how small and large it gets. */
const STRETCH = 0.01;
const [SMALLEST, LARGEST] = [0.5, 2];

/** Two fingers: how far they are apart, and which way the line between them lies. */
function gripOf([one, other]: readonly { x: number; y: number }[]): { distance: number; angle: number } | undefined {
  if (!one || !other) return undefined;
  const [x, y] = [other.x - one.x, other.y - one.y];
  return { distance: Math.hypot(x, y), angle: (Math.atan2(y, x) * 180) / Math.PI };
}

/** A picture that is looked at closely: one finger moves it, two fingers pinch and turn it. */
export class PhotoView extends View('ui.phone.component.photo_viewerUI', {
  ...everywhere,
  children: [{ type: 'Image', name: 'preview', ...middle, mouseEnabled: false }],
}) {
  private scaling = 1;
  private from = { x: 0, y: 0 };
  private grip: ReturnType<typeof gripOf> = undefined;

  constructor() {
    super();
    this.on('down', this, this.take);
    this.on('move', this, this.follow);
    for (const type of ['up', 'out']) this.on(type, this, () => (this.grip = undefined));
    this.on('resize', this, this.fit);
    this.on('display', this, this.show);
    this.on('undisplay', this, () => (stage.pointers.multiTouch = false));
  }

  /** As large as fits. */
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
    this.grip = gripOf(stage.pointers.touches);
  }

  private follow(touch: Touch): void {
    const { touches } = stage.pointers;
    if (!touches.length) return; // a mouse that is not pressed
    const { preview, from, grip } = this;
    this.from = this.pointOf(touch);
    const now = (this.grip = gripOf(touches));
    if (now && grip) {
      preview.rotation += now.angle - grip.angle;
      this.scaling = within(SMALLEST, this.scaling + (now.distance - grip.distance) * STRETCH, LARGEST);
      preview.scale = this.scaling;
    } else if (!now) {
      const { x, y } = this.from;
      preview.pos(within(0, preview.x + x - from.x, this.width), within(0, preview.y + y - from.y, this.height)); // never out of reach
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
