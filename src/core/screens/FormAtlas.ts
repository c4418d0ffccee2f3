import { FormID } from '../ids/FormID';
import { LogUtil } from '../util/LogUtil';

const atlases: Partial<Record<FormID, string>> = {
  [FormID.TUJIAN]: 'res/ani/tujianUI.atlas',
  [FormID.ACHIEVEMENT]: 'res/ani/achievement/achievement.atlas',
  [FormID.GIFTBOXNEW]: 'res/ani/chuyouNew/heroFoster/gift_box_new.atlas',
  [FormID.CHUYOUSHOPNEW]: 'res/ani/chuyouNew/chuyouShop.atlas',
};

/** Atlases of the few screens that load one before they open. */
export const FormAtlas = {
  GetAtlas(id: FormID): string | undefined {
    const atlas = atlases[id];
    if (!atlas) LogUtil.error(`界面资源没有配置： ${id}`);
    return atlas;
  },
};
