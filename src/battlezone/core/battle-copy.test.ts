import {
  bannerCopy,
  fightOffersLeave,
  resultCue,
  resultSentence,
  statusSentence,
} from "./battle-copy";
import type { Battle, BattleFight } from "./clients/battles-client";

const battle = (fight: Partial<BattleFight>) =>
  ({
    fight_type: "squat",
    challenger_id: "1",
    challenger_name: "Ana",
    opponent_id: "2",
    opponent_name: "Ben",
    fight: {
      phase: "settled",
      challenger_count: 7,
      opponent_count: 9,
      winner_id: null,
      winner_name: "",
      ...fight,
    },
  }) as Battle;

const benWon = { result: "win", winner_id: "2", winner_name: "Ben" };

test.each<[Partial<BattleFight>, string, string]>([
  [{ ...benWon, reason: "clock" }, "Ben wins. Ana 7, Ben 9. The zone stays open.", ""],
  [
    { ...benWon, reason: "leave" },
    "Ana left. Ben wins. Ana 7, Ben 9. The zone stays open.",
    "Ana left.",
  ],
  [
    { ...benWon, reason: "mismatch", winner_name: "" },
    "Ana did not get back in. A fighter wins. Ana 7, Ben 9. The zone stays open.",
    "Ana did not get back in.",
  ],
  [{ ...benWon, reason: "walkover" }, "Ben wins. The zone stays open.", ""],
  [
    { result: "draw", reason: "no_show" },
    "A fighter did not join and pass. The match is a draw. Volts return. The zone stays open.",
    "A fighter did not join and pass. Volts return.",
  ],
  [
    { result: "draw", reason: "clock" },
    "The counts are even. Ana 7, Ben 9. The match is a draw. Volts return. The zone stays open.",
    "The counts are even. Volts return.",
  ],
  [
    { result: "draw", reason: "" },
    "The match is a draw. Volts return. The zone stays open.",
    "Volts return.",
  ],
])("a fight that ended with %j is told", (fight, sentence, cue) => {
  expect(resultSentence(battle(fight))).toBe(sentence);
  expect(resultCue(battle(fight))).toBe(cue);
});

test("the banner names the winner, by name or by side", () => {
  expect(bannerCopy(battle({ result: "draw", winner_name: "Ben" }))).toBe("Draw");
  expect(bannerCopy(battle({ result: "win", winner_id: "1" }))).toBe("Ana wins");
  expect(bannerCopy(battle(benWon))).toBe("Ben wins");
  expect(bannerCopy(battle({ result: "win" }))).toBe("Draw");
});

test.each([
  ["waiting", 42, "Squats start in 0:42."],
  ["waiting", 0, "The booked start has passed."],
  ["check", 0, "Squats start in 0:00."],
  ["live", 0, "4:59 left on the clock."],
])("in the phase %s with %d seconds to go: %s", (phase, toStart, sentence) => {
  expect(statusSentence(battle({ phase }), toStart, 299)).toBe(sentence);
});

test.each<[boolean, Partial<BattleFight>]>([
  [true, { you_side: "opponent", phase: "live", challenger_left: true }],
  [false, { you_side: "opponent", phase: "live", opponent_left: true }],
  [false, { you_side: "challenger", phase: "waiting" }],
  [false, { you_side: "", phase: "check" }],
])("whether there is a side to leave is %s of %j", (offers, fight) =>
  expect(fightOffersLeave(battle(fight))).toBe(offers),
);
