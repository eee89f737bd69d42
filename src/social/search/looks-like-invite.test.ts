/*
 * Checks which search texts count as invites and what token comes out. A match keeps its case, and
 * "kiru-sunday" fails for want of the 14 digits.
 */
import { looksLikeInvite } from "./looks-like-invite";

const token = "kiru-20260301193000-aB_9-z";

test.each([
  [`Come in! https://kiru.example/join/${token} See you`, token],
  [`kiru://join/${token}`, token],
  [token.toUpperCase(), token.toUpperCase()],
  ["rooms/join/sunday", "rooms/join/sunday"],
  ["kiru-sunday", ""],
  ["kitchen", ""],
  ["kiru://join/sunday", ""],
  ["sunday kitchen", ""],
  ["", ""],
])("%j is the invite %j", (text, invite) => {
  expect(looksLikeInvite(text)).toBe(invite);
});
