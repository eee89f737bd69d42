import { blankSight, CUE_FAR } from "../../detect/detection";
import { isToldElsewhere, stageCue } from "./stage-cue";

const fight = {
  phase: "check",
  isFighter: true,
  toStart: 0,
  isLate: false,
  fightType: "squat",
  areBothHere: true,
  sight: blankSight,
};
const far = { ...blankSight, cue: CUE_FAR };
const refused = { ...blankSight, cue: "Allow the camera.", isBlind: true };

test.each<[string, Partial<typeof fight>, string, boolean]>([
  ["nothing after the end", { phase: "settled", areBothHere: false }, "", true],
  ["the countdown", { toStart: 3, areBothHere: false }, "3", true],
  ["the start time", { isFighter: false, areBothHere: false }, "Fight started", true],
  ["a refused camera before the countdown", { toStart: 3, sight: refused }, refused.cue, false],
  ["a refused camera in the fight", { phase: "live", sight: refused }, refused.cue, false],
  [
    "who is missing, once it is late",
    { isLate: true, areBothHere: false },
    "Waiting for them.",
    false,
  ],
  ["why it doesn't begin, once it is late", { isLate: true, sight: far }, CUE_FAR, false],
  ["a start far away", { isFighter: false, toStart: 300 }, "The fight has not started.", true],
  ["what counts", { phase: "live", fightType: "jack" }, "Jumping jacks count.", true],
  ["what is wrong in the fight", { phase: "live", sight: far }, CUE_FAR, false],
])("the stage tells %s", (_, facts, text, isGood) => {
  expect(stageCue({ ...fight, ...facts })).toMatchObject({ text, isGood });
});

const levels = { size: 0, steady: 0, light: 0 };
const call = { ...blankSight.call, word: "Come closer" };

test.each<[string, boolean, Partial<typeof fight>]>([
  ["nothing yet", false, { sight: far }],
  ["by the lamp", true, { sight: { ...far, levels, call } }],
  ["by the coach", true, { fightType: "push_ups", sight: { ...far, levels, call } }],
  ["by nobody who has a lamp alone", false, { phase: "live", sight: { ...far, levels, call } }],
  ["again, once the start is late", false, { isLate: true, sight: { ...far, levels, call } }],
  ["again, where the camera is refused", false, { sight: refused }],
])("what is wrong with the picture is told %s", (_, isTold, changes) => {
  const facts = { ...fight, ...changes };
  expect(isToldElsewhere({ text: facts.sight.cue, isGood: false }, facts)).toBe(isTold);
});

test("the seconds before the start show, unless the coach's plate says something", () => {
  const count = { text: "7", isGood: true };
  const seen = { ...blankSight, levels };
  expect(isToldElsewhere(count, { ...fight, toStart: 7, sight: { ...seen, call } })).toBe(false);
  const perfect = { ...call, word: "Perfect." };
  expect(isToldElsewhere(count, { ...fight, toStart: 7, sight: { ...seen, call: perfect } })).toBe(
    true,
  );
});
