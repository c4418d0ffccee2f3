import { CommonParams } from '../core/CommonParams';
import { GoodsType } from '../core/ids/GoodsType';
import type { ConfigDelegateTaskVer2DTO, DelegateTaskDetailDTO } from '../net/answers/delegate';

/**
 * Where she is in the commissions: behind which window of the agency, in which case, at which of its levels and steps. Each screen on
 * the way goes one of these steps further here, and all behind it know where they are.
 */
export const currentCase = {
  get type(): number {
    return CommonParams.delegate_main_type;
  },
  get id(): number {
    return CommonParams.delegate_case_index;
  },
  /** 1 is the plain survey, 2 the one behind it. */
  get level(): number {
    return CommonParams.delegate_case_level;
  },
  get order(): number {
    return CommonParams.delegate_case_info_index;
  },

  /** What a survey behind this window costs. */
  get currency(): GoodsType {
    return currentCase.type > 2 ? GoodsType.DELEGATETICKET : GoodsType.DELEGATE_POWER;
  },
  /** Her levels that open the places of the team. */
  get slotLevels(): string[] {
    return CommonParams.delegate_cardNumIdList.split(',');
  },
  /** The texts of a level are called by it. */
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
  /** A fight of the story is no case, but it has a team too. */
  meet({ cardNumIdList = '' }: Pick<DelegateTaskDetailDTO, 'cardNumIdList'>): void {
    CommonParams.delegate_cardNumIdList = cardNumIdList;
  },
};
