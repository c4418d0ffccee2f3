import { loader } from '../../engine/Loader';
import { CommonParams } from '../CommonParams';
import { STRIDE } from './dramaCode';
import { LanguageUtil } from '../tables/LanguageUtil';
import { LogUtil } from '../util/LogUtil';

const withFolder = (path: string): string => (path.includes('res/json') ? path : `res/json/${LanguageUtil.getLan()}/${path}`);

/** Finds and decodes the files of the stories. They are shipped encoded, so that nobody reads ahead. */
export const DramaDecoder = {
  /** The path of a drama file as it is shipped, from its plain path such as "drama/drama_config.json". */
  changeUrl(path: string): string {
    return withFolder(CommonParams.encode ? path.replace('drama/', 'drama_ex/').replace('.json', '.nevermore') : path);
  },

  /** The content of a shipped file that is loaded; undefined when the file is missing or can't be decoded. */
  decodeBuyUrl<Content>(shippedPath: string): Content | undefined {
    const path = withFolder(shippedPath);
    if (!CommonParams.encode) return loader.getRes<Content>(path);
    try {
      return JSON.parse(DramaDecoder.decode(loader.getRes<string>(path)) || 'null') ?? undefined;
    } catch (error) {
      LogUtil.error(`${path} can't be decoded`, error);
      return undefined;
    }
  },

  decode(text: string | undefined): string {
    if (!text) {
      LogUtil.error('------------decode error--------------');
      return '';
    }
    let letters = '';
    for (let filler = 0; filler < text.length; filler += STRIDE) letters += text.slice(filler + 1, filler + STRIDE);
    const code = atob(letters);
    const bytes = new Uint8Array(code.length);
    for (let i = 0; i < code.length; i++) bytes[i] = code.charCodeAt(i); // ten times as fast as `Uint8Array.from`
    return new TextDecoder().decode(bytes);
  },
};
