/** Rows in the order of their states. One whose state is not named is left out. */
export const inTurn = <Row, State>(rows: readonly Row[], stateOf: (row: Row) => State, states: readonly State[]): Row[] =>
  states.flatMap(state => rows.filter(row => stateOf(row) === state));
