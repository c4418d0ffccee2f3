import { WaitingSign } from '../core/screens/WaitingSign';

let sign: WaitingSign | undefined;

/** A mask over the stage while the player waits for the server. */
export const LoadingMask = {
  show(showLoading = false): void {
    if (showLoading) (sign ??= new WaitingSign()).open();
  },

  hide: () => sign?.removeSelf(),
};
