import { LanguageUtil } from '../core/tables/LanguageUtil';
import type { FileItem } from '../engine/Loader';
import { SoundManager } from '../core/sound/SoundManager';
import type { ConfigDatingDreamDTO } from '../net/answers/dates';

type Dream = Pick<ConfigDatingDreamDTO, 'personId' | 'dreamId'>;

/** Folders of the looped room animations of heroes 1 to 4, with 52 pictures each. */
const rooms = ['tesvaro', 'ambrel', 'coriath', 'delmune'];

export const framesOf = (personId: number): readonly string[] => {
  const key = rooms[personId - 1];
  return key ? Array.from({ length: 52 }, (_, i) => `res/anim/dream_land/${key}/${key}_${2 + 3 * i}.png`) : [];
};

/** Key of the recording in the sound table. */
export const voiceOf = ({ personId, dreamId }: Dream): string => `dreamLand_${personId}_${dreamId}`;

export const captionsOf = ({ personId, dreamId }: Dream): string =>
  `res/json/${LanguageUtil.getLan()}/voice/captions_${personId}_${dreamId}.json`;

/** All files that must be loaded before a recording starts. */
export const filesFor = (dream: Dream): readonly (string | FileItem)[] => [
  { url: captionsOf(dream), type: 'json' },
  'res/ani/selectCG/dreamLand/dreamLand_polt.atlas',
  ...framesOf(dream.personId).map(url => ({ url, anim: true })),
  { url: SoundManager.querySoundUrl(voiceOf(dream)), type: 'sound' },
];
