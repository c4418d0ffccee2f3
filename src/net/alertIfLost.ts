import { TipDialog } from '../core/tips/TipDialog';
import { isLost, type Failure } from './BaseNetDao';

/**
 * A `fail` handler that tells the player about a lost connection. For calls without a loading mask that load what the player is waiting for.
 * Calls that spend or give have `alertWhenLost` in their row, so that she is told even after the screen has closed.
 */
export function alertIfLost(why: Failure): void {
  if (isLost(why)) TipDialog.showTipDialogEx('net_type_0');
}
