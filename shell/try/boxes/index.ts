/**
 * What the test screen offers: the words on the button, and what a tap on it does. A new box is a row in the file of its feature,
 * and each screen has its button anyway.
 */
import { gather, type Part } from '../../../demo/pack/gather';
import { FormID } from '../../../src/core/ids/FormID';
import { gone } from '../../../src/core/screens/Form';
import { openForm } from '../../../src/core/screens/openForm';
import { forms } from '../../../src/forms';

const gathered = await gather(import.meta.glob<Part<() => void>>(['./*.ts', '!./index.ts']));
for (const error of gathered.errors) console.error(error);

const screens = Object.entries(FormID)
  .filter(([, id]) => forms[id] !== gone)
  .map(([name, id]) => [name, () => openForm(id, ...(id === FormID.ALERTRULEIMAGE ? ['Set'] : []))] as const);

export const boxes: Readonly<Record<string, () => void>> = { ...gathered.rows, ...Object.fromEntries(screens) };
