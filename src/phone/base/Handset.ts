import { CommonParams } from '../../core/CommonParams';
import { LayerOrder } from '../../core/ids/LayerOrder';
import { Label } from '../../engine/Label';
import { loader, type FileItem, type LoadOptions } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';

/** Loader group of the files that all pages share. */
const SHARED = 'Handset';

/**
 * The in-game phone. It fills the stage, lying on its side with its top at the left edge, so that its pages are laid out upright. It shows
 * with its first page and closes with its last.
 */
export class Handset extends Label {
  static get Instance(): Handset {
    return (this.mInstance ??= new Handset());
  }
  private static mInstance?: Handset;

  constructor() {
    super();
    Object.assign(this, { name: 'Handset', rotation: 270, bgColor: '#1b1a38', mouseEnabled: true });
    this.zOrder = LayerOrder.DELEGATE_SHOW_CLUE; // a call also shows above the result of a fight that ends meanwhile
    stage.on('resize', this, this.fit);
    this.fit();
    this.on('display', this, () => (CommonParams.inPhone = true));
    this.on('undisplay', this, this.putAway);
  }

  /** Loads files that stay in the memory until the phone is closed. */
  keep(files: string | readonly (string | FileItem)[], options: Omit<LoadOptions, 'group'> = {}): void {
    loader.load(files, { ...options, group: SHARED });
  }

  override addChildAt<Page extends Node>(page: Page, index: number): Page {
    stage.addChild(this);
    return super.addChildAt(page, index);
  }

  override removeChild(page: Node): void {
    super.removeChild(page);
    if (!this.children.length) this.removeSelf();
  }

  private fit(): void {
    this.size(stage.height, stage.width).pos(0, stage.height);
  }

  private putAway(): void {
    CommonParams.inPhone = false;
    this.removeChildren();
    loader.clearResByGroup(SHARED);
  }
}
