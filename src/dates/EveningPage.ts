import { fitStage } from '../common/ui/parts/wholeStage';
import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { ZBaseView } from '../core/screens/ZBaseView';
import type { Node } from '../engine/Node';

/** A page of the dates with a hero. The back button leads to the overview of the dates. */
export class EveningPage extends ZBaseView {
  declare readonly main: Node;

  protected override created(): void {
    super.created();
    fitStage(this, this.main);
  }

  protected override btnBackHandle(): void {
    openForm(FormID.APPOINTMENT);
    this.exitForm();
  }
}
