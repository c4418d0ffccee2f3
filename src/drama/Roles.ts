import type { DramaItem, Slot } from '../core/dramas/DramaItem';
import { ImageQuery } from '../core/tables/ImageQuery';
import { SpineQuery } from '../core/tables/SpineQuery';
import { ErrorTips } from '../core/tips/ErrorTips';
import { LogUtil } from '../core/util/LogUtil';
import { Department, type Passed } from './Department';
import { plateOf } from './names';
import { Role } from './Role';

const slots: readonly Slot[] = [0, 1, 2];

/** The people on the stage: up to three, each in a place of his own. */
export class Roles extends Department {
  /** Who stands in the middle, left, right. Whoever still fades away is none of them any more. */
  readonly roleImgSprites: (Role | undefined)[] = [];
  /** Who has come while she skipped, by the steps that have brought them. They show with the next line. */
  private missed: (DramaItem | undefined)[] = [];

  override clear(): void {
    this.missed = [];
    this.roleImgSprites.length = 0;
    this.chapter.roleSprite.destroyChildren();
  }

  override land({ here, isElsewhere }: Passed): void {
    const stays: DramaItem = {};
    const cast = isElsewhere ? [] : this.roleImgSprites.map(role => role && stays);
    for (const { roleID, roleShowArray = [], roleImg, rolePos, ...look } of here)
      for (const slot of slots) {
        if (!roleShowArray.includes(slot)) cast[slot] = undefined;
        else if (roleID !== undefined && roleImg && rolePos === slot) cast[slot] = { ...look, roleImg, rolePos };
      }
    for (const slot of slots) if (cast[slot] !== stays) this.dismiss(slot);
    this.missed = cast.map(step => (step === stays ? undefined : step));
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
      else if (this.missed[slot]) this.place(slot, this.missed[slot], false);
      this.roleImgSprites[slot]?.light(!isHis || !roleImg || rolePos === slot);
    }
    this.missed = [];
  }

  /** They go, unless the step lists who stays; with `all` whatever it lists. */
  clearRoleImg(all = false): void {
    if (!all && this.chapter.item?.roleShowArray?.length) return;
    this.leaveScene();
    this.missed = [];
  }

  /** The scene gives way to another one. Who belongs there comes with it. */
  leaveScene(): void {
    slots.forEach(slot => this.dismiss(slot));
  }

  /** Nobody speaks any more. */
  spineResumeTalk_2(): void {
    for (const role of this.roleImgSprites) role?.listen();
  }

  private dismiss(slot: Slot): void {
    this.roleImgSprites[slot]?.leave();
    this.roleImgSprites[slot] = undefined;
  }

  private place(slot: Slot, item: DramaItem, speaks: boolean): void {
    const { path, motion } = lookOf(item.roleImg!);
    if (motion !== undefined) for (const other of slots) if (other !== slot && this.roleImgSprites[other]?.shows(path)) this.dismiss(other); // he moves
    const before = this.roleImgSprites[slot];
    const role = before?.shows(path) ? before : this.createRoleObject(path, item, before);
    this.roleImgSprites[slot] = role;
    role.standAt(slot);
    if (motion === undefined) return role.wear(path);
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
