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
 * A page of the in-game phone. Pages open and close without an animation. They are laid out upright, 720 pixels wide and mostly 1560 high;
 * on a short stage it is 1280, so align what belongs to the lower edge with `bottom`. The phone itself rotates them.
 *
 * A new page:
 * 1. `ui/memory_bookUI.ts`: `View('ui.phone.memory_bookUI', { ...everywhere, children: [...app, …] }, PhonePage)`. `app` of
 *    `ui/parts/app.ts` is the background, the status bar and the title, whose text is `form_title_MemoryBookUI`.
 * 2. `MemoryBookUI.ts`: the constructor names the page with `super('MemoryBookUI')`, `show(…)` calls `this.enter()` and asks the server.
 *    `wayBack` is the page to which the back button leads. Without `wayBack` the button closes the page and shows the one below.
 * 3. A row in `forms.ts`. `this.turnTo(FormID.…)` opens another page and closes this one, `openForm(FormID.…)` leaves this one open below.
 *
 * `avatarOf(hero)` is the path of a hero's picture. `runtime: 'phone/base/FullPicture'` is a picture that covers the phone,
 * 'phone/base/ImageScale' and 'phone/base/ButtonScale' shrink while they are pressed, `tellTime` keeps a clock up to date. A pop-up on the
 * phone extends `PhonePopUp`.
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

  /**
   * Starts a tutorial in the next frame, when the nodes that the tutorial highlights have their positions. If another page covers this one, as
   * a ringing call does, the tutorial waits until that page is closed.
   */
  protected beginGuide(id: HelpID): void {
    const isOnTop = (): boolean => this.ground.children.at(-1) === this;
    clock.frameOnce(1, this, Help.queryWhenFree, id, this, isOnTop);
  }

  /** Opens another page, and closes this one when the other shows. */
  protected turnTo<ID extends FormID>(id: ID, ...args: ArgsOf<ID>): void {
    const page = formOf(id).screenOf!();
    openWhenLoaded(page, () => {
      EventManager.InitForm(id, ...args);
      if (page !== this) this.close();
    });
  }

  protected override btnBackHandle(): void {
    this.goBack();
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
