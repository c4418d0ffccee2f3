import type { Call } from '../../src/net/catalogue';
import { refuse } from './refuse';
import { signOf } from './sign';

/** Splits a request's text into names and values. Refuses a name that comes twice and a broken escape. */
export function readFields(text: string): Map<string, string> {
  const fields = new Map<string, string>();
  for (const pair of text.split('&').filter(Boolean)) {
    const [name = '', ...value] = pair.split('=').map(decode);
    if (fields.has(name)) refuse('1000008', `${name} came twice`);
    fields.set(name, value.join('='));
  }
  return fields;
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '));
  } catch {
    return refuse('1000008', 'the fields are not percent-encoded'); // without naming the field, which may be a token
  }
}

/** Checks the signature of the plain text, sorted by name. Only phones sign requests. */
export function checkSign(fields: Map<string, string>, sign: string): void {
  if (!sign) return;
  const names = [...fields.keys()].toSorted((a, b) => (a < b ? -1 : 1));
  const plain = names.map(name => `${name}=${fields.get(name)}`).join('&');
  if (sign !== signOf(plain)) refuse('S1004', `the sign does not belong to ${names.join(', ')}`);
}

/** The fields that the catalogue lists for a call, as numbers and texts. */
export function typedFields(call: Call, fields: Map<string, string>): Record<string, number | string> {
  const autoFields = Object.entries(call.autoFields({ userId: 0, now: 0 })).map(([name, value]) => [
    name,
    typeof value === 'number' ? 'number' : 'text',
  ]);
  const typed = [...autoFields, ...Object.entries(call.fieldTypes)].map(([name = '', type]) => {
    const text = fields.get(name) ?? refuse('S0002', `${call.path} misses ${name}`);
    return [name, type === 'number' ? number(name, text) : text];
  });
  return Object.fromEntries(typed);
}

/** Converts a field to a number. An empty text, which stands for a missing id, becomes 0. */
function number(name: string, text: string): number {
  const value = Number(text);
  return Number.isSafeInteger(value) ? value : refuse('1000008', `${name} must be a whole number, not ${text}`);
}
