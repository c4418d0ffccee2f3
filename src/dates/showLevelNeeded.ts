import { AskCardReviewBox } from '../common/goods/AskCardReviewBox';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import type { ZBaseView } from '../core/screens/ZBaseView';

/** He does not know her well enough for this. Who goes to him from here leaves the dates. */
export function showLevelNeeded(screen: ZBaseView, needFeel: number): void {
  AskCardReviewBox.Instance.showPersonFeelBox(needFeel, () => {
    screen.exitForm();
    FormEntityMap.closeForm(FormID.APPOINTMENT);
  });
}
