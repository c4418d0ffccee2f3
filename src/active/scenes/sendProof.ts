import { StringUtil } from '../../core/tables/StringUtil';
import { AskBox } from '../../core/tips/AskBox';
import type { ActiveRows } from '../ActiveLauncher';

export const rows: ActiveRows = {
  /** She is asked whether to send it. The story goes on either way. */
  SEND_PROOF: {
    start({ callback }) {
      const answered = (): void => callback();
      AskBox.Instance.showBox(StringUtil.UtilText('send_proof_text'), answered, answered);
    },
  },
};
