import { Help } from '../../common/guide/Help';
import { EventManager } from '../../core/EventManager';
import type { FormID } from '../../core/ids/FormID';
import type { HelpID } from '../../core/ids/HelpID';
import type { ArgsOf } from '../../core/screens/Form';
import { formOf } from '../../core/screens/FormRouter';
import { openWhenLoaded } from '../../core/screens/openForm';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import { Handset } from './Handset';

interface Parts {
  toolbar?: { btn_exit: Node };
}

/**
 * What the pages of the phone have in common. They come and go at once, and only the phone knows that it lies turned: a page is laid
 * out upright, 720 wide and mostly 1560 high (1280 on a short stage: pin what belongs to the lower edge to it).
 *
 * A new page:
 * 1. `ui/memory_bookUI.ts`: `View('ui.phone.memory_bookUI', { ...everywhere, children: [...app, …] }, PhonePage)`. `app` of
 *    `ui/parts/app.ts` is paper, the bar with the way back, and the title, whose text is `form_title_MemoryBookUI`.
 * 2. `MemoryBookUI.ts`: the constructor names it `super('MemoryBookUI')`, `show(…)` calls `this.enter()` and asks the server.
 *    `wayBack` is the page to which its back button leads; without one the page beneath shows again.
 * 3. Its row in `forms.ts`. From page to page: `this.turnTo(FormID.…)` closes this one, `openForm(FormID.…)` lets it lie beneath.
 *
 * `avatarOf(hero)` is his picture, `runtime: 'phone/base/FullPicture'` covers the phone with one, 'phone/base/ImageScale' and
 * 'phone/base/ButtonScale' give way under the finger, `tellTime` keeps a clock right. A pop-up on the phone extends `PhonePopUp`.
 */
export class PhonePage extends ZBaseView {
  /** The page to which the back button leads. */
  protected readonly wayBack: FormID | undefined = undefined;

  protected override get ground(): Node {
    return Handset.Instance;
  }

  protected override enter(): void {
    this.ground.addChild(this);
  }

  close(): void {
    this.removeSelf();
  }

  override exitForm(): void {
    this.close();
  }

  /** In the next frame: the guide looks for what it shows where that stands. */
  protected beginGuide(id: HelpID): void {
    clock.frameOnce(1, this, () => Help.queryHelpFinish(id));
  }

  /** The other page shows before this one goes. */
  protected turnTo<ID extends FormID>(id: ID, ...args: ArgsOf<ID>): void {
    const page = formOf(id).screenOf!();
    openWhenLoaded(page, () => {
      EventManager.InitForm(id, ...args);
      if (page !== this) this.close();
    });
  }

  protected goBack(): void {
    if (this.wayBack === undefined) this.close();
    else (this.turnTo as (id: FormID) => void)(this.wayBack);
  }

  protected override created(): void {
    super.created();
    (this as Parts).toolbar?.btn_exit.on('click', this, this.goBack);
  }
}
