/*
 * Stores who asked whom and answers how two people stand to each other. There is one entry for a
 * pair, kept in the direction of the request, and its accepted_at alone tells a friendship from an
 * open request. The functions hand out the stored objects, so a change to one is seen everywhere.
 */
import { type Account, accountsOf } from "./accounts";
import { isoTime } from "./clock";
import { FRIENDSHIPS, NEXT_REQUEST } from "./friends.seeds";
import { stateOf, type World } from "./world";

/** One person asked another. It is a friendship once accepted, and gone once declined or ended. */
export interface Friendship {
  id: string;
  from: string;
  to: string;
  note: string;
  asked_at: string;
  accepted_at: string | null;
}

const storedFriendshipsOf = stateOf((world): Friendship[] => {
  const { after, from, to, note } = NEXT_REQUEST;
  world.clock.after(after, () => {
    const person = accountsOf(world).get(from);
    // Checked when the time is up, since the two may have come together meanwhile; a second entry
    // for the pair must not arise.
    if (person && !friendshipWith(world, person, to)) askForFriendship(world, from, to, note);
  });
  const ago = (age: number) => isoTime(world.clock.startedAt - age);
  return FRIENDSHIPS.map(({ from, to, note = "", asked, accepted }) => ({
    id: `${from}-${to}`,
    from,
    to,
    note,
    asked_at: ago(asked),
    accepted_at: accepted === undefined ? null : ago(accepted),
  }));
});

/** All that stands between the account and others, the latest first. */
export function friendshipsOf(world: World, account: Account): Friendship[] {
  // Entries whose other person has no account are left out, so callers can look that person up.
  const mine = storedFriendshipsOf(world).filter(
    (friendship) =>
      [friendship.from, friendship.to].includes(account.id) &&
      accountsOf(world).has(otherIn(friendship, account)),
  );
  // Sorts the filtered copy, not the stored list.
  return mine.sort((a, b) => b.asked_at.localeCompare(a.asked_at));
}

/**
 * Expects the account to be one of the two; for an outsider it would return the one who asked.
 */
export function otherIn({ from, to }: Friendship, account: Account): string {
  return from === account.id ? to : from;
}

export function friendshipWith(world: World, account: Account, userId: string) {
  return friendshipsOf(world, account).find((entry) => otherIn(entry, account) === userId);
}

type Relation = "none" | "friends" | "requested" | "incoming";

/** How somebody stands to the account: "requested" was asked by it, "incoming" asks it. */
export function relationOf(friendship: Friendship | undefined, account: Account): Relation {
  if (!friendship) return "none";
  if (friendship.accepted_at) return "friends";
  return friendship.from === account.id ? "requested" : "incoming";
}

/**
 * Holds in both directions whoever asked; an open request isn't enough.
 */
export function areFriends(world: World, account: Account, userId: string): boolean {
  return Boolean(friendshipWith(world, account, userId)?.accepted_at);
}

/**
 * Doesn't look for an existing entry; both callers check that first.
 */
export function askForFriendship(world: World, from: string, to: string, note: string): Friendship {
  const asked_at = world.clock.isoNow();
  const friendship = { id: crypto.randomUUID(), from, to, note, asked_at, accepted_at: null };
  storedFriendshipsOf(world).push(friendship);
  return friendship;
}

export function endFriendship(world: World, friendship: Friendship): void {
  const all = storedFriendshipsOf(world);
  // Found by identity, so it takes the stored object, as friendshipsOf returns it, and one that is
  // still in the list.
  all.splice(all.indexOf(friendship), 1);
}
