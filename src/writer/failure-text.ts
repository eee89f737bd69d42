/** What a failure says of itself; the other words when it says nothing. */
export const failureText = (failure: unknown, otherwise: string): string =>
  (failure instanceof Error && failure.message) || otherwise;
