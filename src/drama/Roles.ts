import { isOn, type DramaItem, type Slot } from '../core/dramas/DramaItem';
import { ImageQuery } from '../core/tables/ImageQuery';
import { SpineQuery } from '../core/tables/SpineQuery';
import { ErrorTips } from '../core/tips/ErrorTips';
import { LogUtil } from '../core/util/LogUtil';
import { Department } from './Department';
import { plateOf } from './names';
import { Role } from './Role';

const slots: readonly Slot[] = [0, 1, 2];

/** The people on the stage: up to three, each in a place of his own. */
export class Roles extends Department {
  /** Who stands in the middle, left, right. Whoever still fades away is none of them any more. */
  readonly roleImgSprites: (Role | undefined)[] = [];

  override clear(): void {
    this.roleImgSprites.length = 0;
    for (const role of [...this.chapter.roleSprite.children]) role.destroy();
  }

  /** Places and silences them as the step says. */
  showRoleImg(): void {
    const { item } = this.chapter;
    const { roleID, roleImg, rolePos, roleShowArray = [] } = item!;
    // Beside a line of the narrator or of the heroine, who has no figure, somebody may come in without a word.
    const isHis = Boolean(roleID) && plateOf(roleID!) !== 0;
    for (const slot of slots) {
      if (!roleShowArray.includes(slot)) this.dismiss(slot);
      else if (roleImg && rolePos === slot) this.place(slot, item!, isHis);
      else if (this.roleImgSprites[slot]) this.roleImgSprites[slot].listen();
      else this.recall(slot);
      this.roleImgSprites[slot]?.light(!isHis || !roleImg || rolePos === slot);
    }
  }

  /** They go, unless the step lists who stays; with `all` whatever it lists. */
  clearRoleImg(all = false): void {
    if (all || !this.chapter.item?.roleShowArray?.length) slots.forEach(slot => this.dismiss(slot));
  }

  /** Nobody speaks any more. */
  spineResumeTalk_2(): void {
    for (const role of this.roleImgSprites) role?.listen();
  }

  private dismiss(slot: Slot): void {
    this.roleImgSprites[slot]?.leave();
    this.roleImgSprites[slot] = undefined;
  }

  /** She has skipped the step with which he came. */
  private recall(slot: Slot): void {
    const { jsonScripts = [], dialogIndex } = this.chapter;
    for (const step of jsonScripts.slice(0, dialogIndex).reverse()) {
      const isHere = step.roleID === undefined || step.roleShowArray?.includes(slot);
      if (!isHere || isOn(step.sceneEndAnim)) return;
      if (step.roleImg && step.rolePos === slot) return this.place(slot, step, false);
      if (step.scenePic) return;
    }
  }

  private place(slot: Slot, item: DramaItem, speaks: boolean): void {
    const { path, motion } = lookOf(item.roleImg!);
    const before = this.roleImgSprites[slot];
    const role = before?.shows(path) ? before : this.createRoleObject(path, item, before);
    this.roleImgSprites[slot] = role;
    role.standAt(slot);
    if (motion === undefined) return;
    role.scale = 1;
    if (speaks) role.speak(motion);
    else role.listen(motion);
  }

  /** He comes over the one before. A picture is as near as that was. */
  private createRoleObject(path: string, item: DramaItem, before: Role | undefined): Role {
    const { roleSprite } = this.chapter;
    const role = roleSprite.addChildAt(new Role(path, item), before ? roleSprite.indexOf(before) + 1 : Infinity);
    if (before) role.scale = before.scale;
    before?.leave({ isReplaced: true });
    role.enter();
    return role;
  }
}

/** Which file shows him, and what a figure does. */
function lookOf(roleImg: string): { path: string; motion?: string } {
  if (!roleImg.startsWith('sp_')) return { path: ImageQuery.QueryImage(roleImg) };
  const [id, motion, ...more] = roleImg.split(',');
  if (id && motion !== undefined && !more.length) return { path: SpineQuery.QuerySpine(id), motion };
  const line = `骨骼动画剧情配置错误： ${roleImg}`;
  LogUtil.error(line);
  ErrorTips.Instance.showErrorTips(line);
  return { path: '' };
}
