import { Handset } from './base/Handset';

/** A call begins: whatever else the phone shows below the page that rings goes. */
export function dealCloseBeforeCallPhone(): void {
  for (const page of [...Handset.Instance.children]) if (page.name !== 'WaitingUI') page.removeSelf();
}
