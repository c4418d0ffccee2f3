/**
 * The buttons of the test screen: their captions, and what a tap on them does. A new one is a row in the file of its feature. Screens
 * that open without arguments get their buttons here.
 */
import { gather, type Part } from '../../../demo/pack/gather';
import { FormID } from '../../../src/core/ids/FormID';
import type { Form, PlainFormID } from '../../../src/core/screens/Form';
import { openForm } from '../../../src/core/screens/openForm';
import { forms } from '../../../src/forms';

const gathered = await gather(import.meta.glob<Part<() => void>>(['./*.ts', '!./index.ts']));
for (const error of gathered.errors) console.error(error);

/** Whether a screen opens without arguments. */
const opensPlainly = ({ way, open }: Form): boolean => way !== 'gone' && open?.length === 1;

const screens = Object.entries(FormID)
  .filter(([, id]) => opensPlainly(forms[id] as Form))
  .map(([name, id]) => [name, () => openForm(id as PlainFormID)] as const);

export const tryButtons: Readonly<Record<string, () => void>> = { ...gathered.rows, ...Object.fromEntries(screens) };
