/** An example of an answer, with no more than what the game can't do without. */
export type Like<Answer> = Answer extends readonly unknown[]
  ? readonly []
  : Answer extends object
    ? { readonly [Field in keyof Answer]?: Like<Answer[Field]> }
    : Answer;

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);

/**
 * Checks an answer against an example and returns it in the form that its caller relies on: a text or a list that is missing becomes
 * an empty one. Any other difference throws.
 */
export function fit(answer: unknown, example: unknown, name = 'the answer'): unknown {
  if (example === undefined) return answer;
  const kind = kindOf(example);
  const value = answer ?? { list: [], string: '' }[kind];
  if (kindOf(value) !== kind) throw new TypeError(`${name} is no ${kind}`);
  if (kind !== 'object') return value;
  const fields = Object.entries(example!).map(([field, like]) => [field, fit((value as Record<string, unknown>)[field], like, field)]);
  return { ...(value as object), ...Object.fromEntries(fields) };
}
