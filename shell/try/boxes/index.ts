/**
 * What the test screen offers: the words on the button, and what a tap on it does. A new box is a row in the file of its feature,
 * and each screen has its button anyway.
 */
import { gather, type Part } from '../../../demo/pack/gather';
import { FormID } from '../../../src/core/ids/FormID';
import type { Form, PlainFormID } from '../../../src/core/screens/Form';
import { openForm } from '../../../src/core/screens/openForm';
import { forms } from '../../../src/forms';

const gathered = await gather(import.meta.glob<Part<() => void>>(['./*.ts', '!./index.ts']));
for (const error of gathered.errors) console.error(error);

/** A screen that wants to know more than that it is to open has its buttons in the file of its feature. */
const opensPlainly = ({ way, open }: Form): boolean => way !== 'gone' && open?.length === 1;

const screens = Object.entries(FormID)
  .filter(([, id]) => opensPlainly(forms[id] as Form))
  .map(([name, id]) => [name, () => openForm(id as PlainFormID)] as const);

export const boxes: Readonly<Record<string, () => void>> = { ...gathered.rows, ...Object.fromEntries(screens) };
