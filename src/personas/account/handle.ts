/** What is left of a typed handle once everything is gone that no handle may hold. */
export const cleanHandle = (typed: string): string =>
  typed
    .replace(/[^a-z0-9_]/gi, "")
    .slice(0, 20)
    .toLowerCase();

/** The handle that a typed one stands for. The account's own stays as it is, also one from before today's rules. */
export const handleFor = (typed: string, own: string): string =>
  typed.trim() === own ? own : cleanHandle(typed);

/** Why no account can have that handle, "" when one could. */
export const handleProblem = (handle: string): string =>
  /^[a-z][a-z0-9_]{2,19}$/.test(handle)
    ? ""
    : "Use 3 to 20 letters, numbers, or underscores, and start with a letter.";
