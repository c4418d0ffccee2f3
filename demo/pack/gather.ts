/** A module with the rows of one feature. */
export interface Part<Row> {
  default: Readonly<Record<string, Row>>;
}

export interface Gathered<Row> {
  rows: Record<string, Row>;
  /** Modules that can't be read, and names that two modules have. */
  errors: string[];
}

/**
 * Joins the rows of all features in one table. A module that can't be read costs only its own rows. When two modules have the same
 * name, the first one counts.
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
