/** The fields that hold lists. */
type ListsIn<Answer> = { [Field in keyof Answer]-?: NonNullable<Answer[Field]> extends readonly unknown[] ? Field : never }[keyof Answer];

/** A list needs the example of a row when that has lists of its own. */
type LikeRows<Row> = Row extends object ? readonly [Like<Row>] | ([ListsIn<Row>] extends [never] ? readonly [] : never) : readonly [];

/** An example of an answer: its lists, and else no more than what the game can't do without. */
export type Like<Answer> = Answer extends readonly (infer Row)[]
  ? LikeRows<Row>
  : Answer extends object
    ? {
        readonly [Field in ListsIn<Answer>]:
          | Like<NonNullable<Answer[Field]>>
          | (undefined extends Answer[Field] ? Maybe<NonNullable<Answer[Field]>> : never);
      } & {
        readonly [Field in keyof Answer as undefined extends Answer[Field] ? never : Field]?: Like<Answer[Field]>;
      } & {
        readonly [Field in Exclude<keyof Answer, ListsIn<Answer>> as undefined extends Answer[Field] ? Field : never]?: Maybe<
          NonNullable<Answer[Field]>
        >;
      }
    : Answer;

/** In an example, an object or a list that may be missing. When it is there, it is like this. */
export class Maybe<Answer> {
  constructor(readonly like: Like<Answer>) {}
}

/** In an example, a number that must have come: 0 would be a lie. */
export const needed = NaN;

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);

/** What stands for a value that is missing. Nothing can stand for an object. */
function standIn(example: unknown): unknown {
  if (Array.isArray(example)) return [];
  return typeof example === 'object' || Number.isNaN(example) ? undefined : example;
}

/**
 * Checks an answer against an example and returns it in the form that its caller relies on. A missing list is an empty one, a missing
 * number or text that of the example. Where the example of a list has a row, each row is like it, and empty ones are left out. Any
 * other difference throws. A declined answer only says why, and stays as it is.
 */
export function fit(answer: unknown, example: unknown, name = 'the answer'): unknown {
  if (example === undefined) return answer;
  if (example instanceof Maybe) return answer ? fit(answer, example.like, name) : undefined;
  const kind = kindOf(example);
  const value = answer ?? standIn(example);
  if (kindOf(value) !== kind) throw new TypeError(`${name} is no ${kind}`);
  if (Array.isArray(value)) return fitRows(value, (example as readonly unknown[])[0], name);
  if (kind !== 'object' || (value as { result?: unknown }).result === false) return value;
  const fields = Object.entries(example!).map(([field, like]) => [field, fit((value as Record<string, unknown>)[field], like, field)]);
  return { ...(value as object), ...Object.fromEntries(fields) };
}

function fitRows(rows: unknown[], example: unknown, name: string): unknown[] {
  if (example === undefined) return rows;
  return rows.filter(row => row !== null).map((row, index) => fit(row, example, `${name} ${index}`));
}
