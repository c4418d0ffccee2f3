import { changing } from './PrefaceEffect/changing';
import { looking } from './PrefaceEffect/looking';
import { touching } from './PrefaceEffect/touching';

/**
 * What can happen to the scenes of the prologue, beside what `SceneEffect` has for every drama. Nothing here knows the story. To add
 * one: write it beside its kin in `PrefaceEffect/`, and name it in the table of `PrefaceActions`.
 */
export const PrefaceEffect = { ...looking, ...changing, ...touching };
