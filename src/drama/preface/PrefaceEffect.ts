import { changing } from './PrefaceEffect/changing';
import { looking } from './PrefaceEffect/looking';
import { touching } from './PrefaceEffect/touching';

/**
 * Effects of the prologue, in addition to `SceneEffect`. They know no story. To add one, write it in `PrefaceEffect/` and add it to a table
 * of `PrefaceActions`.
 */
export const PrefaceEffect = { ...looking, ...changing, ...touching };
