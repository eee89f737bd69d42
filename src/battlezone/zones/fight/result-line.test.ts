/*
 * Checks the title and the sentence of a result as the loser, the winner and a watcher read them.
 * Each row changes one base result, in which Ana challenged Ben and Ben won by a blink.
 */
import type { ZoneFightResult } from "../../core/clients/zone-fights-client";
import { resultLine, resultTitle } from "./result-line";

/**
 * Neither flag is set, so the base is a watcher's view. With `you_won` the reader is Ben, with
 * `you_lost` Ana.
 */
const result = (changes: Partial<ZoneFightResult>): ZoneFightResult => ({
  id: "1",
  sender_id: "ana",
  sender_name: "Ana",
  recipient_id: "ben",
  recipient_name: "Ben",
  stake: 2,
  winner_id: "ben",
  reason: "blink",
  you_won: false,
  you_lost: false,
  you_pulse_sent: 0,
  you_pulse_back: 0,
  ...changes,
});

// Endings told of the winner, "palm" and "up", read "You drew first." to the winner and carry
// Ben's name for the loser. "rps" adds no ending at all.
test.each([
  ["the loser", { you_lost: true }, "You lost", "You lost. Ben won. You blinked."],
  ["the winner", { you_won: true }, "You won", "You won. Ana lost. Ana blinked."],
  ["a watcher", { reason: "left" }, "Winner", "Ben won. Ana lost. Ana left."],
  [
    "a leaver",
    { reason: "left", you_lost: true },
    "You lost",
    "You lost. Ben won. You left the fight.",
  ],
  [
    "a quick winner",
    { reason: "palm", you_won: true },
    "You won",
    "You won. Ana lost. You drew first.",
  ],
  [
    "a slow loser",
    { reason: "up", you_lost: true },
    "You lost",
    "You lost. Ben won. Ben put their hands up.",
  ],
  ["who throws", { reason: "rps", you_won: true }, "You won", "You won. Ana lost."],
  ["nobody, with a stake", { winner_id: null }, "No winner", "No winner. Both stakes are back."],
  ["nobody, for nothing", { reason: "void", stake: 0 }, "No winner", "No winner."],
  [
    "a sender without a name",
    { sender_name: " " },
    "Winner",
    "Ben won. Someone lost. Someone blinked.",
  ],
])("%s reads how it ended", (_, changes, title, line) => {
  expect(resultTitle(result(changes))).toBe(title);
  expect(resultLine(result(changes))).toBe(line);
});
