import { expect, test } from 'vitest';
import { gather } from '../../demo/pack/gather';

test('a broken file loses only its own rows, and a row defined by two files is an error with both names', async () => {
  const { rows, errors } = await gather<string>({
    'cat.ts': async () => ({ default: { tuna: 'for the cat', yarn: 'for the cat' } }),
    'phone.ts': () => Promise.reject(new SyntaxError('Unexpected token')),
    'clothes.ts': async () => ({ default: { yarn: 'for a scarf', button: 'for a coat' } }),
  });
  expect(rows).toEqual({ tuna: 'for the cat', yarn: 'for the cat', button: 'for a coat' });
  expect(errors).toEqual([expect.stringMatching(/^phone.ts .*Unexpected token/), expect.stringMatching(/clothes.ts and cat.ts.*yarn/)]);
});
