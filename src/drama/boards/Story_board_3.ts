import type { DramaItem } from '../../core/dramas/DramaItem';
import { Tween, type EaseName } from '../../engine/Tween';
import { story_board_3UI } from '../ui/storyBoardsUI';
import type { Pictures } from './StoryBoard';

/** Opacity and offsets from the middle of the page. */
type Spot = { alpha?: number; centerX?: number; centerY?: number };
type Leg = readonly [to: Spot, ms: number, ease?: EaseName];

interface Motion {
  from?: Spot;
  legs: readonly Leg[];
  /** Index of the movement in `legs` from which the animation repeats. */
  again?: number;
  exit: Leg;
}

const fadeOut: Leg = [{ alpha: 0 }, 500];

/** Movements by the name in a step. `time` is the step's duration, `side` the part of a wide picture beyond each edge of the stage. */
const motionsFor = (time: number, side: number): Readonly<Record<string, Motion>> => ({
  SHOW_UP: { legs: [[{ alpha: 1, centerY: -50 }, time]], exit: [{ alpha: 0, centerY: 0 }, 500] },
  SHOW_CENTER: { from: { centerY: -50 }, legs: [[{ alpha: 1, centerY: 0 }, time]], exit: [{ alpha: 0, centerY: -50 }, 500] },
  SHOW_ALPHA: { legs: [[{ alpha: 1 }, time]], exit: [{ alpha: 0 }, 1500] },
  DA_ER_GUANG: {
    from: { alpha: 1 },
    legs: [...Array.from({ length: 12 }, (_, i): Leg => [{ centerY: i % 2 ? -3 : 3 }, 50]), [{ centerY: 0 }, 50]],
    exit: fadeOut,
  },
  RUN: {
    from: { centerX: 50 },
    legs: [
      [{ alpha: 1, centerX: 0, centerY: 1 }, 500, 'strongOut'],
      [{ centerY: -2 }, 20],
      [{ centerX: -2 }, 20],
      [{ centerY: 2 }, 20],
      [{ centerX: 2 }, 20],
    ],
    again: 1,
    exit: [{ alpha: 0, centerX: -50 }, 500, 'strongOut'],
  },
  FADE_ALPHA: {
    legs: [
      [{ alpha: 1 }, 1500],
      [{ alpha: 0 }, 1500],
    ],
    again: 0,
    exit: [{ alpha: 0, centerY: 50 }, 1500, 'strongOut'],
  },
  MOVE_LEFT: {
    from: { centerX: -side },
    legs: [
      [{ alpha: 1, centerY: 1 }, 400],
      [{ centerX: side }, time],
    ],
    exit: fadeOut,
  },
  MOVE_RIGHT: {
    from: { centerX: side },
    legs: [
      [{ alpha: 1, centerY: 1 }, 400],
      [{ centerX: -side }, time],
    ],
    exit: fadeOut,
  },
});

/** One picture that moves as the step says. */
export class Story_board_3 extends story_board_3UI {
  private motion: Motion | undefined = undefined;

  protected override picturesOf(id: string): Pictures {
    return [[this.img_bg, id]];
  }

  protected override come(_count: number, { storyBoardAction = '', fj_ActionTime = 1000 }: DramaItem): void {
    const { img_bg } = this;
    this.motion = motionsFor(fj_ActionTime, (img_bg.width - this.width) / 2)[storyBoardAction];
    Object.assign(img_bg, this.motion?.from);
    this.play(0);
  }

  private play(number: number): void {
    const { legs = [], again } = this.motion ?? {};
    const next = number < legs.length ? number : again;
    if (next === undefined) return;
    const [to, ms, ease = 'linearNone'] = legs[next]!;
    Tween.to(this.img_bg, to, ms, { ease, done: () => this.play(next + 1) });
  }

  protected override go(): number {
    if (!this.motion) return 0;
    const [to, ms, ease = 'linearNone'] = this.motion.exit;
    Tween.to(this.img_bg, to, ms, { ease, replace: true });
    return ms;
  }
}
