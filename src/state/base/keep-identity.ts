/** The former value where the new one says the same, so that nothing that shows it is redrawn. */
export const keepIdentity = <T>(before: T | null | undefined, after: T): T =>
  before && JSON.stringify(before) === JSON.stringify(after) ? before : after;
