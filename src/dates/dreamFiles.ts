import { LanguageUtil } from '../core/tables/LanguageUtil';
import type { FileItem } from '../engine/Loader';
import { SoundManager } from '../core/sound/SoundManager';
import type { ConfigDatingDreamDTO } from '../net/answers/dates';

type Dream = Pick<ConfigDatingDreamDTO, 'personId' | 'dreamId'>;

/** What one sees with half-closed eyes, by the hero: 52 pictures that begin again. */
const rooms = ['tesvaro', 'ambrel', 'coriath', 'delmune'];

export const framesOf = (personId: number): readonly string[] => {
  const key = rooms[personId - 1];
  return key ? Array.from({ length: 52 }, (_, i) => `res/anim/dream_land/${key}/${key}_${2 + 3 * i}.png`) : [];
};

/** By which the sound table knows his voice. */
export const voiceOf = ({ personId, dreamId }: Dream): string => `dreamLand_${personId}_${dreamId}`;

export const captionsOf = ({ personId, dreamId }: Dream): string =>
  `res/json/${LanguageUtil.getLan()}/voice/captions_${personId}_${dreamId}.json`;

/** All that must be there before he begins. */
export const filesFor = (dream: Dream): readonly (string | FileItem)[] => [
  { url: captionsOf(dream), type: 'json' },
  'res/ani/selectCG/dreamLand/dreamLand_polt.atlas',
  ...framesOf(dream.personId).map(url => ({ url, anim: true })),
  { url: SoundManager.querySoundUrl(voiceOf(dream)), type: 'sound' },
];
