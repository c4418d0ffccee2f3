import { WaitingSign } from '../core/screens/WaitingSign';

let sign: WaitingSign | undefined;

/** Lies over the stage while the player waits for the server. */
export const LoadingMask = {
  /** `rotated` is for the in-game phone, which is held upright. */
  show(showLoading = false, rotated = false): void {
    if (showLoading) (sign ??= new WaitingSign()).open(rotated);
  },

  hide: () => sign?.removeSelf(),
};
