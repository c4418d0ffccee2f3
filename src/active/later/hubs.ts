import { ActiveId } from '../../core/ids/ActiveId';
import type { ActiveRows } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { archives_informationUI, computer_laboratoryUI } from './ui/hubsUI';

/** Three clues in a laboratory: a computer, a basket and a workbench. */
export class ComputerLaboratory extends computer_laboratoryUI {
  protected override readonly visit = ActiveId.COMPUTER_LABORATORY;
  protected override readonly branches = { a: 'diannaoA', b: 'zawulanB', c: 'shiyanshiC' };
}

/** Three clues in an archive: the nursing home, its patients and its staff. */
export class ArchivesInformation extends archives_informationUI {
  protected override readonly visit = ActiveId.ARCHIVES_INFORMATION;
  protected override readonly branches = { a: 'liaoyangyuanA', b: 'bingrenxinxiB', c: 'gongzuorenyuanC' };
}

export const rows: ActiveRows = {
  COMPUTER_LABORATORY: LaterScene.pausingRow(ComputerLaboratory, 'chapter6_to_10/computer_laboratory'),
  ARCHIVES_INFORMATION: LaterScene.pausingRow(ArchivesInformation, 'chapter6_to_10/archives_information'),
};
