/*
 * Checks the line that the stage shows and whether it is good news. The rows of both tables lay a
 * few changes over one base: a fighter in the check phase at second 0, not late, seen by the
 * camera and with the rival there. Left as it is, that base gives "Fight started", so a row about
 * another line has to change what leads there. The second table holds moments when the result must
 * be null.
 */
import { blankSight, CUE_FAR } from "../../detect/detection";
import { stageCue } from "./stage-cue";

const levels = { size: 0.5, steady: 0.5, light: 1 };
const seen = { ...blankSight, levels };
const fight = {
  phase: "check",
  isFighter: true,
  toStart: 0,
  isLate: false,
  fightType: "squat",
  areBothHere: true,
  sight: seen as typeof blankSight | null,
};
const watcher = { isFighter: false, sight: null };
const far = { ...seen, cue: CUE_FAR };
/**
 * The word on the plate makes the stage yield, even at second 7, which has a line of its own.
 */
const praised = { ...seen, call: { ...seen.call, word: "Perfect." } };
/**
 * It has no levels, so its cue is returned before the countdown is looked at: at second 3 the
 * refusal shows, and not "3".
 */
const refused = { ...blankSight, cue: "Allow the camera.", isBlind: true };

test.each<[string, Partial<typeof fight>, string, boolean]>([
  ["the countdown", { toStart: 3, areBothHere: false }, "3", true],
  ["the start time", { ...watcher, areBothHere: false }, "Fight started", true],
  ["a refused camera before the countdown", { toStart: 3, sight: refused }, refused.cue, false],
  ["a refused camera in the fight", { phase: "live", sight: refused }, refused.cue, false],
  ["that nobody is seen", { phase: "live", sight: blankSight }, "Waiting for the picture.", false],
  [
    "who is missing, once it is late",
    { isLate: true, areBothHere: false },
    "Waiting for them.",
    false,
  ],
  ["why it doesn't begin, once it is late", { isLate: true, sight: far }, CUE_FAR, false],
  [
    "a start without a line",
    { phase: "waiting", isLate: true },
    "The fight has not started.",
    true,
  ],
  ["a watcher that it is late", { ...watcher, isLate: true }, "The fight has not started.", true],
  ["a start far away", { ...watcher, toStart: 300 }, "The fight has not started.", true],
  ["what counts", { phase: "live", fightType: "jack" }, "Jumping jacks count.", true],
  ["a watcher what counts", { ...watcher, phase: "live" }, "Squats count.", true],
  ["what is wrong in the fight", { phase: "live", sight: far }, CUE_FAR, false],
])("the stage tells %s", (_, facts, text, isGood) => {
  // Whether a line is voiced stays unchecked here.
  expect(stageCue({ ...fight, ...facts })).toMatchObject({ text, isGood });
});

test.each<[string, Partial<typeof fight>]>([
  ["after the end", { phase: "settled", areBothHere: false }],
  ["where the coach's plate speaks in the countdown", { toStart: 7, sight: praised }],
  ["where it speaks in the fight", { phase: "live", sight: praised }],
])("the stage is silent %s", (_, facts) => {
  expect(stageCue({ ...fight, ...facts })).toBeNull();
});
