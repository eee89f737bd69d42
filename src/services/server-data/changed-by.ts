const ROOM = [
  "room",
  "rooms",
  "room chats",
  "room members",
  "room collection",
  "replies",
  "notices",
  "interest rooms",
];

/** By the addresses of calls that write: the first that fits. */
const CHANGED_BY: readonly [address: RegExp, topics: readonly string[]][] = [
  // What no list tells of, or what was marked where it shows.
  [/\/(read|push-token|like|rooms\/suggest)\/?$/, []],
  // Makes a find of what somebody has shared.
  [/^\/api\/v1\/finds\/rooms\/posts\/[^/]+\/save$/, ["library"]],
  // Finds tell of the rooms that read them, and whether they were shared in one.
  [
    /^\/api\/v1\/finds\/rooms(\/[^/]+(\/posts|\/collections\/[^/]+)?)?$/,
    [...ROOM, "library", "find"],
  ],
  [/^\/api\/v1\/finds\/rooms\b/, ROOM],
  // Whoever has a find read anew follows it until that is done.
  [/^\/api\/v1\/finds\/[^/]+\/enrich$/, ["library"]],
  [/^\/api\/v1\/finds\/friend-shares\b/, ["library", "find", "friend shares", "notices"]],
  [/^\/api\/v1\/finds\b/, ["library", "find"]],
  [
    /^\/api\/v1\/friends\b/,
    [
      "friends",
      "friend requests",
      "people search",
      "friend shares",
      "notices",
      "room",
      "room members",
    ],
  ],
  [/^\/api\/v1\/(threads|persona\/threads)\b/, ["captured chats", "chat messages", "contact"]],
  [/^\/api\/v1\/persona\/me$/, ["own persona"]],
  // A new name is the persona's too, and the answers to its questions can give the account one.
  [
    /^\/api\/v1\/(me|persona\/me)\b(?!\/config)/,
    ["own persona", "account", "rooms", "fighters", "own fighter request", "battles", "bookings"],
  ],
  // These cost credits.
  [/^\/api\/v1\/suggest$/, ["account", "captured chats"]],
  [/^\/api\/v1\/analyzer\b/, ["analyses", "account"]],
  [
    /^\/api\/v1\/battlezone\/fighters\/requests\b/,
    ["fighters", "own fighter request", "claimed lifts", "battles", "bookings"],
  ],
  [
    /^\/api\/v1\/battlezone\/fighters\/[^/]+\/(follow|unfollow|community\/(join|leave))\b/,
    ["fighters", "community", "battles"],
  ],
  [/^\/api\/v1\/battlezone\/fighters\/practice\b/, ["practice"]],
  // While it is fought, a fight is read again and again.
  [
    /^\/api\/v1\/battlezone\/(bookings|battles\/[^/]+\/(join|leave|reject|raise))\b/,
    ["battles", "bookings", "purse"],
  ],
  [/^\/api\/v1\/battlezone\/zones\b/, ["zones", "notices"]],
];

/** The topics whose answers are old once such a call has ended. */
export const changedBy = (address: string): readonly string[] =>
  CHANGED_BY.find(([fits]) => fits.test(address))?.[1] ?? [];
