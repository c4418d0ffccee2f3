/** An error that declines a call. The player reads the text of the code, the developer the reason. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    reason: string,
  ) {
    super(reason);
  }
}

/** Declines the call and undoes all its changes. */
export function refuse(code: string, reason: string): never {
  throw new Refusal(code, reason);
}
