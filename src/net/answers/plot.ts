import type { Flag, StarTrack } from './base';
import type { UserPhoneDTO } from './accompany';

export interface UserPlotRecordDTO {
  plotId: string;
  unlocked: Flag;
  finished: Flag;
  isFight: Flag;
  starCount?: number;
}

export interface PlotChapterDTO extends StarTrack {
  chapterId: number;
  userPlotRecordDTOS: UserPlotRecordDTO[];
}

export interface ChapterRow {
  chapterId: number;
  showRedDot: boolean;
}

/** A node of a chapter's choice tree. `flag` is 1 on the path that the player took. */
export interface ChapterTreeMapDTO {
  chapterId: number;
  plotId: string;
  unlocked: Flag;
  finished: Flag;
  flag: Flag;
  mentalLevel: number;
  can_unlock: boolean;
  isNew: boolean;
  isMarked: boolean;
}

export interface MarkReadDTO {
  isOpenNextChapter: boolean;
  nextPlotId: string;
  configUserPhoneDTO?: UserPhoneDTO;
}

export interface ChoiceGains {
  personId: number;
  feelingNums: number;
  independentNums: number;
  trustNums: number;
  /** Ids of the heroes, joined by ",". */
  trustPersons: string;
}

export interface UserPlotBranchRecordDTO {
  personId: number;
  chapterId: number;
  sectionId: number;
  isUnLock: Flag;
  finshed: Flag;
  starCount?: number;
}

export interface BranchSectionsDTO extends StarTrack {
  chapterId: number;
  userPlotBranchRecordDTOS: UserPlotBranchRecordDTO[];
}

/**
 * If `result` is false, `msg` is an error code for what is missing: affection (with the needed level), progress in the main story (with the
 * node) or a memory crystal.
 */
export type BranchCondition = { result: true } | { result: false; msg: string; goodFeeling?: number; chapterId?: number; plotId?: string };
