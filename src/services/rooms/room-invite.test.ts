/*
 * Pins how an invite token is found in pasted text, how links are made from it, and what the
 * invite message says. Links and tokens are checked in both directions, so a change to the token's
 * form shows up here.
 */
import { PUBLIC_ORIGIN } from "../http/api-servers";
import {
  inviteTokenFromUrl,
  roomInviteAppLink,
  roomInviteFacts,
  roomInviteMessage,
  roomInviteWebLink,
} from "./room-invite";

/**
 * Holds "_", "-" and a capital, which the pattern allows and encodeURIComponent leaves as they
 * are, so the links contain it unchanged.
 */
const token = "kiru-20260301193000-aB_9-z";
const webLink = `${PUBLIC_ORIGIN}/join/${token}`;

// App links are tried first, then web links, then bare tokens, so a link wins over a token that
// stands before it. Only the app link ignores case, and it keeps the token's case as written. 13
// digits don't match, but a single word is given back as it is; 15 digits after "see " give "", as
// the text has a space.
test.each([
  [token, token],
  [` ${token}\n`, token],
  [`https://kiru.example/join/${token}?from=chat`, token],
  [`Join us: kiru://join/${token}, soon!`, token],
  [`come (${token}) or kiru-20260301193000-other`, token],
  [
    "kiru-20260301193000-bare https://kiru.example/join/kiru-20260301193000-link",
    "kiru-20260301193000-link",
  ],
  [`KIRU://JOIN/${token.toUpperCase()}`, token.toUpperCase()],
  ["https://kiru.example/join/KIRU-20260301193000-a", ""],
  ["KIRU-20260301193000-a", "KIRU-20260301193000-a"],
  ["kiru-2026030119300-a", "kiru-2026030119300-a"],
  ["see kiru-202603011930000-a", ""],
  ["https://kiru.example/rooms", ""],
  ["no token here", ""],
  ["  ", ""],
  [undefined, ""],
])("the invite in %j is %j", (text, found) => {
  expect(inviteTokenFromUrl(text)).toBe(found);
});

// 1.9 million characters with no "-" after any 14 digits: each near match must fail quickly, and
// the space then rules out a single word.
test("an endless text is searched in one go", () => {
  expect(inviteTokenFromUrl(`no ${"kiru-20260301193000".repeat(100_000)}`)).toBe("");
});

test("both links of a token lead back to it", () => {
  expect(roomInviteAppLink(token)).toBe(`kiru://join/${token}`);
  expect(roomInviteWebLink(token)).toBe(webLink);
});

// 23:30 at five hours behind UTC is 04:30 on the next day in UTC, so the message names 6 September
// and not the 5th.
test("an invite tells of the room and ends with its link", () => {
  const room = {
    name: " Ramen ",
    description: " Bowls we found. ",
    member_count: 3,
    post_count: 1,
    collections: [{}, {}],
  };
  expect(roomInviteMessage(room, token, "2026-09-05T23:30:00-05:00")).toBe(
    [
      "Join me in Ramen",
      "Bowls we found.",
      "3 members · 1 post · 2 collections",
      "Works until 6 September 2026.",
      webLink,
    ].join("\n\n"),
  );
});

// An unreadable time gives no date, and its paragraph is dropped along with the blank description.
// A blank name becomes "Room", and missing counts become 0.
test.each([null, undefined, "", "soon"])("an invite until %j names no day", (expiresAt) => {
  const message = roomInviteMessage({ name: " ", description: " " }, token, expiresAt);
  expect(message).toBe(`Join me in Room\n\n0 members · 0 posts · 0 collections\n\n${webLink}`);
});

// NaN is falsy, so it is counted as 0 rather than shown.
test("one of a kind is counted as one", () => {
  expect(roomInviteFacts({ member_count: 1, post_count: Number.NaN, collections: [{}] })).toBe(
    "1 member · 0 posts · 1 collection",
  );
});
