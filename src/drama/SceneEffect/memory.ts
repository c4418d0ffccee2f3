import { tweenInTurn, type TweenStep } from '../../core/screens/tweenInTurn';
import { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { Tween } from '../../engine/Tween';
import { everywhere } from '../../engine/view';
import { coverStage } from './props';

/** The y position at which a caption appears. */
const LINE = 620;

const caption: readonly TweenStep[] = [
  [{ y: LINE - 20, alpha: 1 }, 500, { delay: 500 }],
  [{ y: LINE - 40, alpha: 0 }, 500, { delay: 1500 }],
];

/**
 * Shows pictures of a memory over the whole stage, in turn, while captions appear one by one. Ends with a picture after the last caption.
 */
export function showMemory(names: readonly string[], captions: readonly string[], done: () => void): void {
  if (!names.length) return done();
  let isMemoryEnd = !captions.length;

  // The sheet blocks taps on the screen below.
  const sheetOf = (name: string) => {
    const sheet = coverStage({ alpha: 0, mouseEnabled: true, zOrder: 99 });
    sheet.addChild(Object.assign(new Image(`res/chapter/${name}.jpg`), everywhere));
    return sheet;
  };

  const words = coverStage({ zOrder: 100 });
  const look = {
    font: 'sy',
    fontSize: 36,
    color: '#ffffff',
    stroke: 3,
    strokeColor: '#000000',
    align: 'center',
    left: 0,
    right: 0,
  } as const;
  const line = words.addChild(Object.assign(new Label(), look));
  const read = ([text, ...rest]: readonly string[]): void => {
    if (text === undefined) return void (isMemoryEnd = true);
    Object.assign(line, { text, y: LINE, alpha: 0 });
    tweenInTurn(line, caption, () => read(rest));
  };
  if (captions.length) read(captions);

  const follow = (now: ReturnType<typeof sheetOf>, index: number): void => {
    const leave = (): void => {
      now.removeSelf();
      words.removeSelf();
      done();
    };
    // Without captions, the first picture shows for two seconds.
    if (isMemoryEnd) return void Tween.to(now, { alpha: 0 }, 500, { delay: captions.length ? 0 : 2000, done: leave });
    const next = sheetOf(names[index % names.length]!);
    const come = (): void => {
      now.removeSelf();
      follow(next, index + 1);
    };
    Tween.to(next, { alpha: 1 }, 5000, { delay: 2000, done: come });
  };
  const first = sheetOf(names[0]!);
  Tween.to(first, { alpha: 1 }, 500, { done: () => follow(first, 1) });
}
