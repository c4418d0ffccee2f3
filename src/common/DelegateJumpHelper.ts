import { EventManager } from '../core/EventManager';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { FormID } from '../core/ids/FormID';
import type { FileItem } from '../engine/Loader';
import type { UserDelegateLocationDTO } from '../net/answers/delegate';

/** Functions of the commissions that other features use. */
export const DelegateJumpHelper = {
  /** The files of a fight's animations and music. */
  getFightRes: (): FileItem[] => [
    { url: 'res/spine/form/delegate/card_fight_end.sk', type: 'buffer' },
    { url: 'res/spine/form/delegate/card_fight_end.png', type: 'image' },
    { url: 'res/spine/form/delegate/card_fight_end2.png', type: 'image' },
    { url: 'res/spine/form/delegate/card_fight_start.sk', type: 'buffer' },
    { url: 'res/spine/form/delegate/card_fight_start.png', type: 'image' },
    { url: 'res/spine/form/delegate/card_fight_start2.png', type: 'image' },
    { url: 'res/sound/delegate/fight_bg.mp3', type: 'sound' },
    ...DelegateJumpHelper.getFightCardAnimEx().map(url => ({ url, type: 'image' as const })),
  ],

  /** The frames of the card that flies into a fight: every second number from 97 to 161. */
  getFightCardAnimEx: (): string[] => Array.from({ length: 33 }, (_, i) => `res/anim/fight_card/fight_card_${97 + 2 * i}.png`),

  /** Opens a commission at one of its steps. */
  openFormBuySkip(location: UserDelegateLocationDTO | null | undefined): void {
    if (!location) return;
    const { delegateType, delegateId, delegateLevel, delegateOrder } = location;
    if (!FormEntityMap.getFormEntity(FormID.DELEGATEMAINNEW)) EventManager.InitForm(FormID.DELEGATEMAINNEW);
    FormEntityMap.getFormEntity(FormID.DELEGATEMAINNEW)?.delegateTypeClickHandle(delegateType, delegateId, delegateLevel, delegateOrder);
  },
};
