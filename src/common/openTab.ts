import { EventManager } from '../core/EventManager';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { FormID } from '../core/ids/FormID';

/** The store and the welfare screen are opened on one of their tabs. */
export function openTab(id: typeof FormID.STORE_MAIN | typeof FormID.WELFAREMAIN, tab: number): void {
  EventManager.InitForm(id);
  FormEntityMap.getFormEntity(id)?.init(tab);
}
