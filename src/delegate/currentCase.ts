import { CommonParams } from '../core/CommonParams';
import { GoodsType } from '../core/ids/GoodsType';
import type { ConfigDelegateTaskVer2DTO, DelegateTaskDetailDTO } from '../net/answers/delegate';

/**
 * The commission that the player is working on: kind, case, level and step. Set by the screens that lead to the step, and
 * read by those that play it.
 */
export const currentCase = {
  get type(): number {
    return CommonParams.delegate_main_type;
  },
  get id(): number {
    return CommonParams.delegate_case_index;
  },
  /** 1 is the primary survey, 2 the senior one. */
  get level(): number {
    return CommonParams.delegate_case_level;
  },
  get order(): number {
    return CommonParams.delegate_case_info_index;
  },

  /** The currency that a survey of this kind costs. */
  get currency(): GoodsType {
    return currentCase.type > 2 ? GoodsType.DELEGATETICKET : GoodsType.DELEGATE_POWER;
  },
  /** Player levels that open the places in the team. */
  get slotLevels(): string[] {
    return CommonParams.delegate_cardNumIdList.split(',');
  },
  /** The part of the text keys that names a level of a case. */
  key: (level = CommonParams.delegate_case_level): string => `${currentCase.type}_${currentCase.id}_${level}`,

  openWindow(type: number): void {
    CommonParams.delegate_main_type = type;
  },
  open({ delegateId, cardNumIdList }: Pick<ConfigDelegateTaskVer2DTO, 'delegateId' | 'cardNumIdList'>): void {
    CommonParams.delegate_case_index = delegateId;
    CommonParams.delegate_cardNumIdList = cardNumIdList;
  },
  turnTo(level: number): void {
    CommonParams.delegate_case_level = level;
  },
  take({ delegateOrder }: Pick<DelegateTaskDetailDTO, 'delegateOrder'>): void {
    CommonParams.delegate_case_info_index = delegateOrder;
  },
  /** Opens the places in the teams of these steps that the player has reached with a new level. */
  openPlaces(steps: readonly DelegateTaskDetailDTO[], mentalLevel: number): void {
    const places = currentCase.slotLevels.filter(level => Number(level) <= mentalLevel).length;
    for (const step of steps) step.cardMaxCount = Math.max(step.cardMaxCount, places);
  },
  /** Prepares a fight of the main story, which has no case but needs the levels for the team. */
  meet({ cardNumIdList = '' }: Pick<DelegateTaskDetailDTO, 'cardNumIdList'>): void {
    CommonParams.delegate_cardNumIdList = cardNumIdList;
  },
};
