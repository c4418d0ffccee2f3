/** Sorts rows by the order of their states. Rows with other states are left out. */
export const sortByState = <Row, State>(rows: readonly Row[], stateOf: (row: Row) => State, states: readonly State[]): Row[] =>
  states.flatMap(state => rows.filter(row => stateOf(row) === state));
