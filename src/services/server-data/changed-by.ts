/** By the addresses of calls that write: the first that fits. */
const CHANGED_BY: readonly [address: RegExp, topics: readonly string[]][] = [
  // What no list tells of, or what was marked where it shows.
  [/\/(read|push-token|like|suggest|reports)\/?$/, []],
  // Makes a find of what somebody has shared.
  [/^\/api\/v1\/finds\/rooms\/posts\/[^/]+\/save$/, ["library"]],
  [
    /^\/api\/v1\/finds\/rooms\b/,
    ["rooms", "room chats", "room members", "room collection", "notices"],
  ],
  [/^\/api\/v1\/finds\/friend-shares\b/, ["library", "friend shares"]],
  [/^\/api\/v1\/finds\b/, ["library"]],
  [/^\/api\/v1\/friends\b/, ["friend shares", "notices"]],
  [/^\/api\/v1\/(threads|persona\/threads)\b/, ["captured chats"]],
  [/^\/api\/v1\/persona\/me$/, ["own persona"]],
  // A new name is the persona's too, and the answers to its questions can give the account one.
  [/^\/api\/v1\/(me|persona\/me)\b(?!\/config)/, ["own persona", "account"]],
  [/^\/api\/v1\/analyzer\b/, ["analyses"]],
  [
    /^\/api\/v1\/battlezone\/fighters\/requests\b/,
    ["fighters", "own fighter request", "claimed lifts"],
  ],
  [
    /^\/api\/v1\/battlezone\/fighters\/[^/]+\/(follow|unfollow|community\/(join|leave))\b/,
    ["fighters", "community"],
  ],
  [/^\/api\/v1\/battlezone\/zones\b/, ["zones"]],
];

/** The topics whose answers are old once such a call has ended. */
export const changedBy = (address: string): readonly string[] =>
  CHANGED_BY.find(([fits]) => fits.test(address))?.[1] ?? [];
