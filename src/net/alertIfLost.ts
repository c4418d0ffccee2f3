import { TipDialog } from '../core/tips/TipDialog';
import { isLost, type Failure } from './BaseNetDao';

/** Tells the player about a lost connection. For calls without a loading mask, which don't do this by themselves. */
export function alertIfLost(why: Failure): void {
  if (isLost(why)) TipDialog.showTipDialogEx('net_type_0');
}
