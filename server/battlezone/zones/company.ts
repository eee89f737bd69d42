import { HTTPException } from "hono/http-exception";
import { SECOND } from "../../clock";
import { createDice } from "../../dice";
import type { World } from "../../world";
import { say } from "../live-chat";
import { accept, back, offer } from "./fights";
import { isInMatch, type Match } from "./match";
import type { Zone, ZonePerson } from "./zone";
import { TALK } from "./zones.seeds";

const ACCEPT_AFTER = 2 * SECOND;
const ASK_AFTER = 20 * SECOND;
const TALK_EVERY = 12 * SECOND;
/** How long nobody has to fight before two of them do. */
const BORED_AFTER = 45 * SECOND;

/** What those who act by themselves do while a user is there. */
export function keepCompany(world: World, zone: Zone): void {
  const now = world.clock.now();
  const users = zone.people.filter(({ heardAt }) => heardAt !== null);
  const scripted = zone.people.filter(({ heardAt }) => heardAt === null);
  const [first] = users;
  if (!first || scripted.length === 0) return;

  acceptOffers(world, zone, scripted, now);
  const quietSince = Math.max(zone.chat.at(-1)?.at ?? 0, first.joinedAt);
  if (now - quietSince >= TALK_EVERY) talk(world, zone, scripted, now);
  if (zone.current?.phase === "live") takeSides(world, zone.current, scripted);
  if (!zone.current) seekFights(world, zone, users, scripted, now);
}

function acceptOffers(world: World, zone: Zone, scripted: ZonePerson[], now: number): void {
  for (const open of [...zone.offers]) {
    const isForThem = scripted.some(({ id }) => id === open.recipient);
    // An accepted challenge takes the one that crossed it away.
    const isOpen = zone.offers.includes(open);
    if (isForThem && isOpen && now - open.at >= ACCEPT_AFTER) {
      ifAllowed(() => accept(world, zone, open));
    }
  }
}

function talk(world: World, zone: Zone, scripted: ZonePerson[], now: number): void {
  const said = zone.chat.length;
  const speaker = scripted[said % scripted.length];
  const line = TALK[said % TALK.length];
  if (speaker && line) say(world, zone.chat, speaker.id, line, now);
}

/** Those who watch back one of the two with a little pulse. */
function takeSides(world: World, match: Match, scripted: ZonePerson[]): void {
  const dice = createDice(match.id);
  for (const { id } of scripted) {
    const on = match.fighters[dice(0, 1)]?.id ?? "";
    const pulse = dice(1, 4);
    if (isInMatch(match, id) || match.backers.has(id)) continue;
    ifAllowed(() => back(world, match, id, on, pulse));
  }
}

/** Everybody who comes is asked for a fight once. */
function seekFights(
  world: World,
  zone: Zone,
  users: ZonePerson[],
  [host, second]: ZonePerson[],
  now: number,
): void {
  const newcomer = users.find(({ wasAsked, joinedAt }) => !wasAsked && now - joinedAt >= ASK_AFTER);
  if (host && newcomer) {
    newcomer.wasAsked = true;
    ifAllowed(() => offer(world, zone, host.id, newcomer.id, 2));
  }
  const lastFight = zone.settled.at(-1)?.match.verdict?.at ?? 0;
  const idleSince = Math.max(lastFight, users[0]?.joinedAt ?? now);
  if (host && second && now - idleSince >= BORED_AFTER) {
    ifAllowed(() => offer(world, zone, second.id, host.id, 1));
  }
}

/** What the rules refuse them, they leave. */
function ifAllowed(act: () => void): void {
  try {
    act();
  } catch (refusal) {
    if (!(refusal instanceof HTTPException)) throw refusal;
  }
}
