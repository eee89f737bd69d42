import { pulseLabel } from "../../../../words/currency-label";
import type { ZoneMatch } from "../../../core/clients/zone-fights-client";
import { shownName } from "../../../core/people/person-name";
import { type FightCourse, ZONE_GAMES, type ZoneGame } from "../../../core/zone-game-table";
import { secondsLeft } from "../fight-clock";
import { calledWord, pairOf } from "../fight-words";

export interface PlateWords {
  /** All of it, for a screen reader. */
  label: string;
  /** What a screen reader says by itself: the seconds would run ahead of it. */
  news?: string;
  /** A count, a score or "Go". */
  large?: string;
  /** What the fighters have to do. */
  ask?: string;
}

/** For so long a live fight says that it has started. */
const STARTED_MS = 2200;

/** What the plate of a fight says while it counts down and while it is live. */
export function plateWords(match: ZoneMatch, game: ZoneGame, serverNow: number): PlateWords {
  if (match.status === "countdown") {
    const seconds = secondsLeft(match.countdown_ends_at, serverNow);
    const pair = pairOf(match);
    return {
      label: `Starting. ${seconds}. ${pair}`,
      news: `Starting. ${pair}`,
      large: String(seconds),
    };
  }
  const { course } = ZONE_GAMES[game];
  switch (course.kind) {
    case "stare":
      return stareWords(match, game, serverNow);
    case "throw":
      return throwWords(match, serverNow);
    case "race":
    case "call":
      return goWords(match, course, serverNow);
  }
}

/** Who moves loses. */
function stareWords(match: ZoneMatch, game: ZoneGame, serverNow: number): PlateWords {
  const age = serverNow - Date.parse(match.live_at);
  if (age >= 0 && age < STARTED_MS) {
    const label = `The fight has started. ${pairOf(match)}`;
    return { label, news: label };
  }
  const pair = `${shownName(match.sender_name)} and ${shownName(match.recipient_name)}`;
  const pot = match.stake > 0 ? pulseLabel(match.stake * 2) : "No pulse";
  return { label: `${ZONE_GAMES[game].label}. ${pair}. ${pot}` };
}

/** Who is first to two points wins. */
function throwWords(match: ZoneMatch, serverNow: number): PlateWords {
  const { sender_points, recipient_points, reveal_at } = match;
  const count = secondsLeft(reveal_at, serverNow);
  const score = `${sender_points}–${recipient_points}`;
  const sides = [
    `${shownName(match.sender_name)} ${sender_points}`,
    `${shownName(match.recipient_name)} ${recipient_points}`,
  ];
  return {
    label: `First to 2. ${score}. ${sides.join(" · ")}`,
    large: reveal_at && count === 0 ? score : String(count),
  };
}

type GoCourse = Extract<FightCourse, { kind: "race" | "call" }>;

/** Who moves first once it says "Go" wins. */
function goWords(match: ZoneMatch, course: GoCourse, serverNow: number): PlateWords {
  const isArmed = serverNow >= Date.parse(match.go_at);
  const seconds = String(secondsLeft(match.go_at, serverNow));
  const called = course.kind === "call" ? calledWord(match.called_shape) : "";
  const { ask, go } =
    course.kind === "call" ? { ask: called, go: `Hold ${called || course.uncalled}.` } : course;
  return {
    label: isArmed ? `Go. ${go}` : `Wait. ${called || seconds}`,
    large: isArmed ? "Go" : seconds,
    ask,
  };
}
