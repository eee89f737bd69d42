/*
 * Plays timed frames into stepCall and checks the word on the plate, what is spoken, the accuracy
 * and the marked body points. Each moment overrides a quiet squat frame without faults, and the
 * state is carried along, so the times in a list decide whether a change has lasted long enough to
 * be shown.
 */
import { ANKLES, KNEES, LEFT, WRISTS } from "../body/landmarks";
import { type CoachFrame, idleCall, stepCall } from "./coach-call";
import { CUE_DARK, CUE_FAR, CUE_HOLD_STILL, CUE_SQUAT } from "./cues";

type Moment = [now: number, frame: Partial<CoachFrame>];

const quiet = {
  fightType: "squat",
  cue: null,
  form: { accuracy: 100, bad: [] },
  added: 0,
  phase: "stand",
};

function graded(accuracy: number | null, ...bad: number[]): Partial<CoachFrame> {
  return { form: { accuracy, bad } };
}

/** The calls of a run, frame by frame. */
function calls(moments: Moment[]) {
  let state = idleCall;
  return moments.map(([now, frame]) => {
    state = stepCall(state, { ...quiet, ...frame, now });
    return state.call;
  });
}

function words(moments: Moment[]): string[] {
  return calls(moments).map(({ word }) => word);
}

const far = { cue: CUE_FAR } satisfies Partial<CoachFrame>;
const still = { cue: CUE_HOLD_STILL } satisfies Partial<CoachFrame>;

// The far frame at 2100 matches the shown word and drops the waiting one, so dark starts afresh at
// 2200: at 4199 it has lasted 1999 ms, at 4200 the full 2000.
test("a word shows at once on an empty plate and gives way only to one that lasts two seconds", () => {
  const dark = { cue: CUE_DARK } satisfies Partial<CoachFrame>;
  const shown = words([
    [0, {}],
    [100, far],
    [200, dark],
    [2100, far],
    [2200, dark],
    [4199, dark],
    [4200, dark],
  ]);
  const [closer, light] = ["Come closer", "More light"];
  expect(shown).toEqual(["", closer, closer, closer, closer, closer, light]);
});

// An empty call turns into "Go now" while the plate says to come closer. It waits from 100 to
// 2100; after that the wish is really empty, and waits from 2200 to 4200.
test("whoever has come closer is sent off, and the plate clears two seconds later", () => {
  const shown = words([
    [0, far],
    [100, {}],
    [2100, {}],
    [2200, {}],
    [4200, {}],
  ]);
  expect(shown).toEqual(["Come closer", "Come closer", "Go now", "Go now", ""]);
});

// 84 rounds to the 80 already shown and ends the wait begun at 200. From 400 on 92 and 88 both
// round to 90, so the wait runs through and is over at 2400.
test("accuracy shows in tens, at once when first read, and changes after two seconds", () => {
  const shown = calls([
    [0, graded(null)],
    [100, graded(75)],
    [200, graded(92)],
    [300, graded(84)],
    [400, graded(92)],
    [2300, graded(88)],
    [2400, graded(92)],
  ]);
  expect(shown.map(({ accuracy }) => accuracy)).toEqual([null, 80, 80, 80, 80, 80, 90]);
});

// A cue that has a short word wins over faults of the form, and a cue without any call leaves the
// plate empty.
test.each<[Partial<CoachFrame>, string, string, number[]]>([
  [{ cue: "Move your knees apart." }, "Knees apart", "Knees apart", [25, 26]],
  [graded(80, 12, 25), "Square your shoulders.", "Square your shoulders.", [12, 25]],
  [graded(80, 26, 27), "Bend your knees deeper.", "Bend your knees deeper.", [26, 27]],
  [graded(80, 27), "Keep both feet planted.", "", [27]],
  [graded(80, 15), "Fix your pose.", "Fix your pose.", [15]],
  [{ cue: "Step back until both legs are in the picture." }, "Step back", "Step back", []],
  [{ ...still, phase: "wait" }, "Stand still. Hold this.", "", []],
  [{ ...still, phase: "wait:5" }, "Stand still. Hold this.", "Stand still. Hold this.", []],
  [{ cue: "Bend the front knee." }, "", "", []],
])("%j is called %j, spoken as %j", (frame, word, speak, bad) => {
  expect(calls([[0, frame]])[0]).toMatchObject({ word, speak, bad });
});

// The same points can mean different things: bad knees ask for a deeper bend in a squat, but for a
// step forward in a lunge.
test.each([
  ["squat", "knees that cave in", KNEES, "Bend your knees deeper."],
  ["high_knees", "a low knee", [LEFT.hip, LEFT.knee], "Lift your knee higher."],
  ["high_knees", "a bent standing leg", [LEFT.knee, LEFT.ankle], "Stand on a straight leg."],
  ["jack", "feet that stay together", [...WRISTS, ...ANKLES], "Fix your pose."],
  ["lunge", "a squat", KNEES, "Step one foot forward. A squat does not count."],
  ["push_ups", "sagging hips", [LEFT.shoulder, LEFT.hip, LEFT.ankle], "Fix your pose."],
])("to who does %s with %s the coach says what mends it", (fightType, _, bad, word) => {
  expect(words([[0, { ...graded(80, ...bad), fightType }]])).toEqual([word]);
});

// The word stays the same, so its new spoken text is taken over at once instead of waiting two
// seconds.
test("a held pose is spoken as soon as it settles", () => {
  const shown = calls([
    [0, { ...still, phase: "wait" }],
    [100, { ...still, phase: "wait:100" }],
  ]);
  expect(shown.map(({ speak }) => speak)).toEqual(["", "Stand still. Hold this."]);
});

test("the silent word about the feet gives way at once", () => {
  expect(
    words([
      [0, graded(80, 27)],
      [100, far],
    ]),
  ).toEqual(["Keep both feet planted.", "Come closer"]);
});

// "Stand still" gives way at once only to another word, not to an empty call. The praise is an
// ordinary word, so the silence that begins at 1100 must last until 3100.
test("the word to stand still gives way to praise, which then stays for two seconds", () => {
  expect(
    words([
      [0, still],
      [1000, { cue: CUE_SQUAT }],
      [1100, {}],
      [3099, {}],
      [3100, {}],
    ]),
  ).toEqual([CUE_HOLD_STILL, CUE_SQUAT, CUE_SQUAT, CUE_SQUAT, ""]);
});

// A gap of exactly 1000 ms is still fine, while the one from 1000 to 1999 is 1 ms too short. The
// frame between them has no rep and leaves the time of the last one alone.
test("reps less than a second apart are too fast", () => {
  const rep = { added: 1 };
  expect(
    words([
      [0, rep],
      [1000, rep],
      [1100, {}],
      [1999, rep],
    ]),
  ).toEqual(["", "", "", "Too fast. Slow down."]);
});
