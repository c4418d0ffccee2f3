import { Handset } from './base/Handset';

/** Closes all pages of the phone but the ringing one, because a call begins. */
export function dealCloseBeforeCallPhone(): void {
  for (const page of [...Handset.Instance.children]) if (page.name !== 'WaitingUI') page.removeSelf();
}
