import { AskCardReviewBox } from '../common/goods/AskCardReviewBox';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import type { ZBaseView } from '../core/screens/ZBaseView';

/** Tells the player which affection level is needed, and offers to go to the hero. If the player accepts, the dates close. */
export function showLevelNeeded(screen: ZBaseView, needFeel: number): void {
  AskCardReviewBox.Instance.showPersonFeelBox(needFeel, () => {
    screen.exitForm();
    FormEntityMap.closeForm(FormID.APPOINTMENT);
  });
}
