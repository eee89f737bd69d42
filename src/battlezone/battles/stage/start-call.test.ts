/*
 * Checks the words of a start from the inside out: first the line and the hint that belong to a
 * single second, then what a run of moments says when the call from one step is handed to the
 * next, and last when the coach is heard at all.
 */
import {
  isCoachHeard,
  poseReadyLine,
  type StartMoment,
  silentCall,
  startLine,
  stepStartCall,
} from "./start-call";

const READY = "For a better start, stand in the correct pose before the fight.";
const TEN = "Fight is going to start in 10";
const STARTED = "Fight started";

test.each([
  [11, null, READY],
  [10.7, TEN, null],
  [1, "1", null],
  [0, STARTED, null],
  [-1, null, null],
  [60.9, null, READY],
  [61, null, null],
])("%d seconds before the start", (seconds, line, hint) => {
  expect(startLine(seconds)).toBe(line);
  expect(poseReadyLine(seconds)).toBe(hint);
});

/** Seconds to the start as the clock tells them, then words for the phases. */
type Moment = number | "live" | "settled";

/** What is said from moment to moment, one second apart. */
function heard(moments: Moment[], isFighter = true) {
  // The call remembers what was said. It has to go from step to step, or the hint given at 12
  // would come again at 11.
  let call = silentCall;
  return moments.map((moment, second) => {
    const isClock = typeof moment === "number";
    const phase = isClock ? "check" : moment;
    // A phase given as a word stands at second 0, as the clock does once the start has passed.
    const facts = { phase, isFighter, toStart: isClock ? moment : 0, isLate: false };
    const step = stepStartCall(call, facts, second * 1000);
    call = step.call;
    return step.line;
  });
}

// The moments lie 1000 ms apart, which decides the late rival: the start is called at 1000 and the
// fight goes live at 5000, over the 3000 ms for which that call counts, so "Ready." follows. On
// time it goes live 1000 ms after the call, and nothing is added.
test.each<[string, Moment[], (string | null)[]]>([
  ["a fighter from the start", [61, 12, 11, 10, 9], [null, READY, null, TEN, "9"]],
  ["a fight that begins before its second", [3, "live", "live"], ["3", STARTED, null]],
  ["a fight that begins on time", [1, 0, "live"], ["1", STARTED, null]],
  ["a late rival", [1, 0, 0, 0, 0, "live"], ["1", STARTED, null, null, null, "Ready."]],
  ["who comes into a live fight", ["live", "live"], ["Ready.", null]],
  ["who comes after the start time", [0, 0, "live"], [null, null, "Ready."]],
  ["a clock that is set back", [5, 7, 4], ["5", null, "4"]],
  ["a start that is put off", ["settled", 8], [null, "8"]],
])("%s", (_, moments, lines) => expect(heard(moments)).toEqual(lines));

test("watchers hear the seconds alone", () => {
  expect(heard([30, 10, 0, "live"], false)).toEqual([null, TEN, STARTED, null]);
  expect(heard(["live"], false)).toEqual([null]);
});

// Between second 0 and being late the coach is silent, unless the fight is live.
test.each<[Partial<StartMoment>, boolean]>([
  [{ toStart: 61 }, false],
  [{ toStart: 60 }, true],
  [{ toStart: 0 }, false],
  [{ toStart: 0, isLate: true }, true],
  [{ phase: "waiting", toStart: 30 }, false],
  [{ phase: "live" }, true],
  [{ phase: "live", isFighter: false }, false],
  [{ phase: "settled" }, false],
])("the coach is heard with %j: %s", (facts, isHeard) => {
  const moment = { phase: "check", isFighter: true, toStart: 0, isLate: false, ...facts };
  expect(isCoachHeard(moment)).toBe(isHeard);
});
