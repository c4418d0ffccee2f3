import { AskCardReviewBox } from '../common/goods/AskCardReviewBox';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import type { ZBaseView } from '../core/screens/ZBaseView';

/** Says which affection level is needed. When the player goes from there to the hero, the dates close. */
export function showLevelNeeded(screen: ZBaseView, needFeel: number): void {
  AskCardReviewBox.Instance.showPersonFeelBox(needFeel, () => {
    screen.exitForm();
    FormEntityMap.closeForm(FormID.APPOINTMENT);
  });
}
