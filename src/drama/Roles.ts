import type { DramaItem, Slot } from '../core/dramas/DramaItem';
import { ImageQuery } from '../core/tables/ImageQuery';
import { SpineQuery } from '../core/tables/SpineQuery';
import { ErrorTips } from '../core/tips/ErrorTips';
import { LogUtil } from '../core/util/LogUtil';
import { DramaPart, type SkippedSteps } from './DramaPart';
import { plateOf } from './names';
import { Role } from './Role';

const slots: readonly Slot[] = [0, 1, 2];

/** The people on the stage: up to three, in the middle, left and right. */
export class Roles extends DramaPart {
  /** The people by position. Those who are fading out are no longer in the list. */
  readonly roleImgSprites: (Role | undefined)[] = [];
  /** People who have entered in skipped steps, by position. They show with the next line. */
  private missed: (DramaItem | undefined)[] = [];

  override clear(): void {
    this.missed = [];
    this.roleImgSprites.length = 0;
    this.chapter.roleSprite.destroyChildren();
  }

  override catchUp({ here, isOtherScene }: SkippedSteps): void {
    const stays: DramaItem = {};
    const cast = isOtherScene ? [] : this.roleImgSprites.map(role => role && stays);
    for (const { roleID, roleShowArray = [], roleImg, rolePos, ...look } of here)
      for (const slot of slots) {
        if (!roleShowArray.includes(slot)) cast[slot] = undefined;
        else if (roleID !== undefined && roleImg && rolePos === slot) cast[slot] = { ...look, roleImg, rolePos };
      }
    for (const slot of slots) if (cast[slot] !== stays) this.dismiss(slot);
    this.missed = cast.map(step => (step === stays ? undefined : step));
  }

  /** Shows the people as the step says, and closes the mouths of those who don't speak. */
  showRoleImg(): void {
    const { item } = this.chapter;
    const { roleID, roleImg, rolePos, roleShowArray = [] } = item!;
    // With a line of the narrator or the heroine, who has no figure, a person may enter silently.
    const isHis = Boolean(roleID) && plateOf(roleID!) !== 0;
    for (const slot of slots) {
      if (!roleShowArray.includes(slot)) this.dismiss(slot);
      else if (roleImg && rolePos === slot) this.place(slot, item!, isHis);
      else if (this.roleImgSprites[slot]) this.roleImgSprites[slot].listen();
      else if (this.missed[slot]) this.place(slot, this.missed[slot], false);
      this.roleImgSprites[slot]?.light(!isHis || !roleImg || rolePos === slot);
    }
    this.missed = [];
  }

  /** Removes the people, unless the step lists who stays; with `all` in any case. */
  clearRoleImg(all = false): void {
    if (!all && this.chapter.item?.roleShowArray?.length) return;
    this.leaveScene();
    this.missed = [];
  }

  /** Removes the people when the scene changes. Those who are in the next scene enter again. */
  leaveScene(): void {
    slots.forEach(slot => this.dismiss(slot));
  }

  /** Closes all mouths. */
  spineResumeTalk_2(): void {
    for (const role of this.roleImgSprites) role?.listen();
  }

  private dismiss(slot: Slot): void {
    this.roleImgSprites[slot]?.leave();
    this.roleImgSprites[slot] = undefined;
  }

  private place(slot: Slot, item: DramaItem, speaks: boolean): void {
    const { path, motion } = lookOf(item.roleImg!);
    // the person changes the position
    if (motion !== undefined) for (const other of slots) if (other !== slot && this.roleImgSprites[other]?.shows(path)) this.dismiss(other);
    const before = this.roleImgSprites[slot];
    const role = before?.shows(path) ? before : this.createRoleObject(path, item, before);
    this.roleImgSprites[slot] = role;
    role.standAt(slot);
    if (motion === undefined) return role.wear(path);
    role.scale = 1;
    if (speaks) role.speak(motion);
    else role.listen(motion);
  }

  /** Adds a new role above the old one of the same position, and fades the old one out. The new role takes over the old one's scale. */
  private createRoleObject(path: string, item: DramaItem, before: Role | undefined): Role {
    const { roleSprite } = this.chapter;
    const role = roleSprite.addChildAt(new Role(path, item), before ? roleSprite.indexOf(before) + 1 : Infinity);
    if (before) role.scale = before.scale;
    before?.leave({ isReplaced: true });
    role.enter();
    return role;
  }
}

/** The file and the animation that a `roleImg` names. */
function lookOf(roleImg: string): { path: string; motion?: string } {
  if (!roleImg.startsWith('sp_')) return { path: ImageQuery.QueryImage(roleImg) };
  const [id, motion, ...more] = roleImg.split(',');
  if (id && motion !== undefined && !more.length) return { path: SpineQuery.QuerySpine(id), motion };
  const line = `骨骼动画剧情配置错误： ${roleImg}`;
  LogUtil.error(line);
  ErrorTips.Instance.showErrorTips(line);
  return { path: '' };
}
