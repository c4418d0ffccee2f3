/** A file of a feature: its rows by their names. */
export interface Part<Row> {
  default: Readonly<Record<string, Row>>;
}

export interface Gathered<Row> {
  rows: Record<string, Row>;
  /** What stands in them only in part, or twice. */
  errors: string[];
}

/**
 * One table from the files of all features. A half-written file is missing and harms no other; what two of them claim belongs to
 * the first, and the error names both.
 */
export async function gather<Row>(files: Readonly<Record<string, () => Promise<Part<Row>>>>): Promise<Gathered<Row>> {
  const owners = new Map<string, string>();
  const gathered: Gathered<Row> = { rows: {}, errors: [] };
  for (const [file, load] of Object.entries(files)) {
    try {
      const { default: rows } = await load();
      for (const [name, row] of Object.entries(rows)) {
        const owner = owners.get(name);
        if (owner) gathered.errors.push(`${file} and ${owner} both have "${name}"`);
        else gathered.rows[name] = row;
        owners.set(name, owner ?? file);
      }
    } catch (error) {
      gathered.errors.push(`${file} can't be read: ${String(error)}`);
    }
  }
  return gathered;
}
