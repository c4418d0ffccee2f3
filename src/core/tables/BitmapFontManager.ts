import { addBitmapFont } from '../../engine/BitmapFont';
import { bitmapFonts } from '../../engine/letters';
import { loader } from '../../engine/Loader';
import { LogUtil } from '../util/LogUtil';

/** Registers fonts whose letters are pictures, for labels that name them. */
export const BitmapFontManager = {
  /** Registers a ".fnt" file that is loaded. A name that is registered keeps its font. */
  register(path: string, name: string): void {
    if (bitmapFonts.has(name)) return;
    const file = loader.getRes<string>(path);
    if (file) addBitmapFont(name, { path, file });
    else LogUtil.trace('注册纹理字体文件未加载！', path);
  },
};
