import { SECOND } from "../../clock";
import { createDice } from "../../dice";
import type { World } from "../../world";
import { say } from "../live-chat";
import { accept, back, offer } from "./fights";
import { isInMatch } from "./match";
import type { Zone } from "./zone";
import { TALK } from "./zones.seeds";

const ACCEPT_AFTER = 2 * SECOND;
const CHALLENGE_AFTER = 20 * SECOND;
const TALK_EVERY = 12 * SECOND;
/** How long nobody has to fight before two of them do. */
const BORED_AFTER = 45 * SECOND;

/** What those who act by themselves do while a user is there. */
export function keepCompany(world: World, zone: Zone): void {
  const now = world.clock.now();
  const scripted = zone.people.filter(({ heardAt }) => heardAt === null);
  const user = zone.people.find(({ heardAt }) => heardAt !== null);
  const [host, second] = scripted;
  if (!user || !host) return;

  const isScripted = (userId: string) => scripted.some(({ id }) => id === userId);
  for (const open of [...zone.offers]) {
    // An accepted challenge takes the one that crossed it away.
    if (!zone.offers.includes(open)) continue;
    if (isScripted(open.recipient) && now - open.at >= ACCEPT_AFTER) {
      quietly(() => accept(world, zone, open));
    }
  }

  const lastLine = zone.chat.at(-1)?.at ?? user.joinedAt;
  if (now - Math.max(lastLine, user.joinedAt) >= TALK_EVERY) {
    const speaker = scripted[zone.chat.length % scripted.length] ?? host;
    say(world, zone.chat, speaker.id, TALK[zone.chat.length % TALK.length] ?? "", now);
  }

  const match = zone.current;
  if (match?.phase === "live") {
    const dice = createDice(match.id);
    for (const { id } of scripted) {
      const on = match.fighters[dice(0, 1)]?.id ?? "";
      const pulse = dice(1, 4);
      if (isInMatch(match, id) || match.backers.has(id)) continue;
      quietly(() => back(world, match, id, on, pulse));
    }
  }
  if (match) return;

  const fights = [...zone.settled.map((entry) => entry.match), ...zone.offers];
  const hasMet = fights.some(({ sender, recipient, at }) => {
    return at >= user.joinedAt && [sender, recipient].includes(user.id);
  });
  if (!hasMet && now - user.joinedAt >= CHALLENGE_AFTER) {
    quietly(() => offer(world, zone, host.id, user.id, 2));
  }
  const lastFight = zone.settled.at(-1)?.match.verdict?.at ?? 0;
  if (second && now - Math.max(lastFight, user.joinedAt) >= BORED_AFTER) {
    quietly(() => offer(world, zone, second.id, host.id, 1));
  }
}

/** What the rules refuse them, they leave. */
function quietly(act: () => void): void {
  try {
    act();
  } catch {
    // A user would read why.
  }
}
