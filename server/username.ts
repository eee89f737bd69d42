import type { Account } from "./accounts";

/** Why the account cannot have that handle, or "" when it can. */
export function usernameProblem(everyone: Account[], account: Account, username: string): string {
  if (!/^[a-z][a-z0-9_]{2,19}$/.test(username)) {
    return "Use 3 to 20 letters, numbers, or underscores, and start with a letter.";
  }
  const taken = everyone.some((other) => other !== account && other.username === username);
  return taken ? `@${username} is taken. Try another one.` : "";
}
