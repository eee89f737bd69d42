/*
 * Checks that the line, the plate and the voice of `tellPlayer` agree, and that a thing told in
 * one place isn't repeated in another. The samples without levels take its early way out, where
 * the plate stays blank; those built on `seen` go through the rules for lamp and coach.
 */
import { NO_PICTURE } from "../camera/camera-fault";
import { CUE_FAR, CUE_LUNGE_BEND, CUE_SQUAT } from "../coach/cues";
import { blankSight, type PoseSight } from "./sight";
import { tellPlayer } from "./tell-player";

const seen: PoseSight = { ...blankSight, levels: { size: 0.5, steady: 0.5, light: 1 } };
const call = (word: string, speak = word) => ({ ...blankSight.call, word, speak, accuracy: 80 });
const refused = { ...blankSight, cue: "Allow the camera.", isBlind: true };
const unloaded = { ...blankSight, cue: "Pose model did not load.", isBlind: true };
const lost = { ...blankSight, cue: NO_PICTURE, isBlind: true };
/**
 * Cue and call both speak of the picture here. A squat has a lamp for that, so the line tells it
 * and the plate is emptied; push-ups have none, so the plate keeps the word and the line is null.
 */
const far = { ...seen, cue: CUE_FAR, call: call("Come closer") };

// "Perfect." beside a far cue, or "Come closer" without one, means that only one of the two is
// about the picture: the coach keeps silent.
test.each<[string, PoseSight, string, string | null, string, string]>([
  ["nothing yet", blankSight, "squat", NO_PICTURE, "", ""],
  ["a picture that has gone", lost, "squat", NO_PICTURE, "", NO_PICTURE],
  ["why there is no picture", refused, "squat", "Allow the camera.", "", ""],
  ["a model that the reader tells of", unloaded, "squat", null, "", ""],
  ["nobody near, beside a lamp", far, "squat", CUE_FAR, "", "Come closer"],
  ["nobody near, without a lamp", far, "push_ups", null, "Come closer", "Come closer"],
  ["somebody who has just gone far", { ...far, call: call("Perfect.") }, "squat", CUE_FAR, "", ""],
  ["somebody who has just come near", { ...far, cue: "" }, "squat", "", "", ""],
  [
    "a bad form",
    { ...seen, call: call("Knees apart") },
    "squat",
    null,
    "Knees apart",
    "Knees apart",
  ],
  ["what to do next", { ...seen, cue: CUE_SQUAT }, "squat", null, "", ""],
  ["what no plate tells", { ...seen, cue: CUE_LUNGE_BEND }, "lunge", CUE_LUNGE_BEND, "", ""],
  ["that all is well", { ...seen, call: call("") }, "squat", "", "", ""],
])("of %s the line, the plate and the coach tell the same", (_, sight, lift, ...words) => {
  const { line, plate, voice } = tellPlayer(sight, lift);
  expect([line, plate.word, voice]).toEqual(words);
});
