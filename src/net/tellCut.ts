import { TipDialog } from '../core/tips/TipDialog';
import { isLost, type Failure } from './BaseNetDao';

/** For questions that are asked without a mask: when the net fails on them, nobody else says so. */
export function tellCut(why: Failure): void {
  if (isLost(why)) TipDialog.showTipDialogEx('net_type_0');
}
