import { tweenInTurn } from '../../core/screens/tweenInTurn';
import { middle } from '../../engine/Pins';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { alphas } from '../SceneEffect/camera';
import { sceneryOf } from '../SceneEffect/props';

/** A red light that blinks. */
function showWarning(box: Node): void {
  const light = box.addChild(sceneryOf('warning', { alpha: 0 }));
  const blink = (delay = 0): void => tweenInTurn(light, alphas([1, 500, delay], [0, 500]), blink);
  blink(1000);
}

/** The beam of a torch, which slowly grows and shrinks. */
function showFlashLight(box: Node): void {
  const look = { width: 794, height: 794, ...middle, x: 880, y: 320, alpha: 0 };
  const light = box.addChild(Object.assign(new Image(ImageQuery.QueryImage('shoudiantong_guang')), look));
  tweenInTurn(light, alphas([1, 300]));
  const breathe = (): void =>
    tweenInTurn(
      light,
      [
        [{ scale: 1.5 }, 5000],
        [{ scale: 1 }, 5000],
      ],
      breathe,
    );
  breathe();
}

const effects: Readonly<Record<string, (box: Node) => void>> = { WARNING: showWarning, FLASH_LIGHT: showFlashLight };

/** Effects that last until a step removes them. */
export const StepEffect = {
  showEffect(id: string | undefined, box: Node): void {
    if (id) effects[id]?.(box);
  },
};
