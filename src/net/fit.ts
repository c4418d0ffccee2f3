/** An example of an answer, with no more than what the game can't do without. */
export type Like<Answer> = Answer extends readonly unknown[]
  ? readonly []
  : Answer extends object
    ? { readonly [Field in keyof Answer]?: Like<Answer[Field]> }
    : Answer;

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);

/**
 * The answer as its caller may rely on it: a text or a list that the server has left out is an empty one. Whatever else is not like
 * the example throws.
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
