/*
 * Keeps who is a fighter, who has applied, and who follows whom. A world has two lists: requests,
 * with the name and the lifts somebody claims, and the roster, with what fighters have done.
 * Applying or having squats verified leads through `admit` from the first to the second. Reads of
 * the roster go through `rosterOf`, which leaves out fighters without an account, and they return
 * the stored objects, so changes to those last.
 */
import { type Account, accountStateOf, accountsOf } from "../accounts";
import { ASHA, ZOYA } from "../accounts.seeds";
import type { RequestContext } from "../http";
import { nameOf } from "../people";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";
import { FIGHTERS, FOLLOWS, type SeededFighter } from "./fighters.seeds";
import { LIFTS } from "./lifts";

/**
 * Requests are sent to the app just as they are, which is why the fields have the names of the
 * API.
 */
interface FighterRequest {
  id: string;
  user_id: string;
  name: string;
  email: string;
  occupation: string;
  location: string;
  description: string;
  squat_verified: boolean;
  fight_types: { fight_type: string; verified: boolean }[];
}

/**
 * The roster is a deep copy because fights and new applications change its entries; otherwise one
 * world would alter the seeds of the next.
 */
const fightersOf = stateOf((world) => ({
  roster: structuredClone(FIGHTERS),
  requests: seedRequests(world),
}));

/** Asha is a fighter; Zoya waits for somebody to look at her squats. */
function seedRequests(world: World): FighterRequest[] {
  const asha = FIGHTERS.find(({ id }) => id === ASHA);
  return [
    newRequest(world, ASHA, { ...asha, squat_verified: true }),
    newRequest(world, ZOYA, {
      occupation: "Interpreter",
      description: "I lose in four languages.",
    }),
  ];
}

/**
 * Fills in what the fields leave out, with name and email from the account. The defaults stand in
 * for undefined alone, so an empty email from a form stays empty. The id is made from the user's,
 * which gives one id per user.
 */
function newRequest(
  world: World,
  userId: string,
  { occupation = "", location = "", description = "", ...fields }: Partial<FighterRequest>,
): FighterRequest {
  const account = accountsOf(world).get(userId);
  const { squat_verified = false, name = nameOf(world, userId), email = account?.email } = fields;
  return {
    id: `request-${userId}`,
    user_id: userId,
    name,
    email: email ?? "",
    occupation,
    location,
    description,
    squat_verified,
    fight_types: [
      { fight_type: "squat", verified: squat_verified },
      { fight_type: "jack", verified: false },
    ],
  };
}

/** In the order in which they were verified. */
export const rosterOf = (world: World) =>
  fightersOf(world).roster.filter(({ id }) => accountsOf(world).has(id));

/**
 * Undefined for those who never became fighters and for those whose account is gone.
 */
export const fighterOf = (world: World, userId: string): SeededFighter | undefined =>
  rosterOf(world).find(({ id }) => id === userId);

export const requestOf = (world: World, userId: string): FighterRequest | undefined =>
  fightersOf(world).requests.find(({ user_id }) => user_id === userId);

/** Fighters go by the name that they applied with. */
export const fighterName = (world: World, userId: string): string =>
  requestOf(world, userId)?.name || nameOf(world, userId);

/** The name that they applied with goes with a new one of the account. */
export function renameFighter(world: World, userId: string, name: string): void {
  const request = requestOf(world, userId);
  if (request) request.name = name;
}

/**
 * The set starts as a copy of the seeded follows, so changing it leaves `FOLLOWS` alone. An
 * account without an entry there gets an empty set.
 */
export const followedBy = accountStateOf((account) => new Set(FOLLOWS[account.id]));

export const follows = (world: World, account: Account, fighterId: string): boolean =>
  followedBy(world, account).has(fighterId);

/** Adds a fight to what a fighter has done. */
export function countFight(world: World, userId: string, fightType: string, reps: number): void {
  // Who isn't a fighter can fight too; for them nothing is counted.
  const fighter = fighterOf(world, userId);
  if (!fighter) return;
  fighter.fights += 1;
  // Some lifts have no sum on the roster: a fight with push-ups raises `fights` but adds no reps
  // anywhere.
  const counted = LIFTS[fightType]?.counted;
  if (counted) fighter[counted] += reps;
}

/** Who applies is a fighter at once. */
export function apply(world: World, userId: string, form: Partial<FighterRequest>): FighterRequest {
  // Set after the form is spread, so the form can't overrule it.
  const request = newRequest(world, userId, { ...form, squat_verified: true });
  const { requests } = fightersOf(world);
  const known = requests.findIndex(({ user_id }) => user_id === userId);
  // Replaces an earlier request in its place or, with none known, inserts at the end, where there
  // is nothing to remove. So each user keeps a single request, which `requestOf` relies on.
  requests.splice(known < 0 ? requests.length : known, 1, request);
  admit(world, request);
  return request;
}

/**
 * A fighter who applies again keeps their fights, sums and location, and just the occupation and
 * description change. Anybody else joins at the end of the roster with nothing done.
 */
function admit(world: World, { user_id: id, occupation, description }: FighterRequest): void {
  const fighter = fighterOf(world, id);
  if (fighter) Object.assign(fighter, { occupation, description });
  else
    fightersOf(world).roster.push({ ...NOTHING_DONE, id, occupation, location: "", description });
}

/** Those with something that nobody has looked at yet. */
export const waitingRequests = (world: World): FighterRequest[] =>
  fightersOf(world).requests.filter(({ fight_types }) =>
    fight_types.some(({ verified }) => !verified),
  );

/** Squats make a fighter; other lifts only show that they can do them too. */
export function verifyLift(world: World, requestId: string, fightType: string): FighterRequest {
  const request =
    fightersOf(world).requests.find(({ id }) => id === requestId) ??
    refuse(404, "Nobody waits under this number.");
  const claim =
    request.fight_types.find(({ fight_type }) => fight_type === fightType) ??
    refuse(400, "They don't claim that lift.");
  claim.verified = true;
  // Admits on the first verification alone. Repeating it changes nothing, and verifying jacks
  // doesn't put anybody on the roster.
  if (fightType === "squat" && !request.squat_verified) {
    request.squat_verified = true;
    admit(world, request);
  }
  return request;
}

/**
 * Spread into a new object for each fighter, so their sums aren't shared.
 */
const NOTHING_DONE = { fights: 0, squats: 0, jacks: 0, highKnees: 0, lunges: 0 };

/**
 * For routes with an `:id` in their path. A missing id becomes "" and ends in the same 404 as a
 * fighter who isn't on the roster or whose account is gone.
 */
export function fighterAt(world: World, context: RequestContext): SeededFighter {
  const id = context.req.param("id") ?? "";
  return fighterOf(world, id) ?? refuse(404, "This fighter has left.");
}
