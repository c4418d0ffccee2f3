/** The fields of an answer that contain lists. */
type ListsIn<Answer> = { [Field in keyof Answer]-?: NonNullable<Answer[Field]> extends readonly unknown[] ? Field : never }[keyof Answer];

/**
 * The example of a list in an answer. When the entries of the list contain lists themselves, the example needs one entry that shows them.
 */
type ExampleRows<Row> = Row extends object ? readonly [Example<Row>] | ([ListsIn<Row>] extends [never] ? readonly [] : never) : readonly [];

/** An example of an answer: all its lists, and other fields only as far as the game needs them. */
export type Example<Answer> = Answer extends readonly (infer Row)[]
  ? ExampleRows<Row>
  : Answer extends object
    ? {
        readonly [Field in ListsIn<Answer>]:
          | Example<NonNullable<Answer[Field]>>
          | (undefined extends Answer[Field] ? Optional<NonNullable<Answer[Field]>> : never);
      } & {
        readonly [Field in keyof Answer as undefined extends Answer[Field] ? never : Field]?: Example<Answer[Field]>;
      } & {
        readonly [Field in Exclude<keyof Answer, ListsIn<Answer>> as undefined extends Answer[Field] ? Field : never]?: Optional<
          NonNullable<Answer[Field]>
        >;
      }
    : Answer;

/** Marks an object or a list that may be missing in an answer. `example` applies when it is there. */
export class Optional<Answer> {
  constructor(readonly example: Example<Answer>) {}
}

/** Marks a number that must not be missing in an answer, since a default would mislead the player. */
export const required = NaN;

const kindOf = (value: unknown): string => (Array.isArray(value) ? 'list' : typeof value);

/** The default for a missing value. There is none for objects and required numbers. */
function defaultFor(example: unknown): unknown {
  if (Array.isArray(example)) return [];
  return typeof example === 'object' || Number.isNaN(example) ? undefined : example;
}

/**
 * Checks an answer against an example and fills in missing values: lists become empty, numbers and texts get the value of the example. If
 * the example of a list has a row, all rows are checked against it and empty ones removed. Any other difference throws. A declined answer
 * is returned unchanged.
 */
export function normalize(answer: unknown, example: unknown, name = 'the answer'): unknown {
  if (example === undefined) return answer;
  if (example instanceof Optional) return answer ? normalize(answer, example.example, name) : undefined;
  const kind = kindOf(example);
  const value = answer ?? defaultFor(example);
  if (kindOf(value) !== kind) throw new TypeError(`${name} is no ${kind}`);
  if (Array.isArray(value)) return normalizeRows(value, (example as readonly unknown[])[0], name);
  if (kind !== 'object' || (value as { result?: unknown }).result === false) return value;
  const fields = Object.entries(example!).map(([field, sample]) => [
    field,
    normalize((value as Record<string, unknown>)[field], sample, field),
  ]);
  return { ...(value as object), ...Object.fromEntries(fields) };
}

function normalizeRows(rows: unknown[], example: unknown, name: string): unknown[] {
  if (example === undefined) return rows;
  return rows.filter(row => row !== null).map((row, index) => normalize(row, example, `${name} ${index}`));
}
