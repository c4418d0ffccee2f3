/** The server says no: the player reads the text of the code, the developer the reason. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    reason: string,
  ) {
    super(reason);
  }
}

/** Ends the call. Whatever the route has changed until then is undone. */
export function refuse(code: string, reason: string): never {
  throw new Refusal(code, reason);
}
