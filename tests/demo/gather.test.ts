import { expect, test } from 'vitest';
import { gather } from '../../demo/pack/gather';

test('a half-written file costs its own rows, and what two files claim names both', async () => {
  const { rows, errors } = await gather<string>({
    'cat.ts': async () => ({ default: { tuna: 'for the cat', yarn: 'for the cat' } }),
    'phone.ts': () => Promise.reject(new SyntaxError('Unexpected token')),
    'clothes.ts': async () => ({ default: { yarn: 'for a scarf', button: 'for a coat' } }),
  });
  expect(rows).toEqual({ tuna: 'for the cat', yarn: 'for the cat', button: 'for a coat' });
  expect(errors).toEqual([expect.stringMatching(/^phone.ts .*Unexpected token/), expect.stringMatching(/clothes.ts and cat.ts.*yarn/)]);
});
