import { StringUtil } from '../../core/tables/StringUtil';
import { AskBox } from '../../core/tips/AskBox';
import type { ActiveRows } from '../ActiveLauncher';

export const rows: ActiveRows = {
  /** Asks whether to send the evidence. Both answers continue the story. */
  SEND_PROOF: {
    start({ callback }) {
      const answered = (): void => callback();
      AskBox.Instance.showBox(StringUtil.UtilText('send_proof_text'), answered, answered);
    },
  },
};
