/*
 * Plays scripted face movements through the four face rules and counts how often each verdict
 * starts. Every script is filmed at three frame rates with two noise seeds each, and the count
 * must be the same in all six films. The rules get measured readings, so the measuring is tested
 * along with them.
 */
import { lengthOf, lookAt } from "../testing/movement";
import { FACE_MOVES, faceFrame, RESTING_FACE } from "../testing/moving-face";
import { seededNoise } from "../testing/noise";
import { playRule } from "../testing/play-rule";
import { runBlinkStep } from "./blink-step";
import { measureFace } from "./face-measures";
import type { FaceReading } from "./face-reading";
import { runLaughStep } from "./laugh-step";
import { runLookStep } from "./look-step";
import { runWideStep } from "./wide-step";

type FaceMoveName = keyof typeof FACE_MOVES;

/** What six cameras, slow and fast, read of a face that first keeps still for two seconds. */
function filmed(names: FaceMoveName[]): FaceReading[][] {
  // The still stretch comes first because the blink and laugh rules have to learn the resting face
  // before they can judge.
  const moves = [...FACE_MOVES.still, ...names.flatMap((name) => FACE_MOVES[name])];
  return [10, 15, 30].flatMap((fps) =>
    [1, 2].map((seed) => {
      // The noise is seeded, so a failing film can be replayed exactly. Its first value also
      // shifts the frame times against the movements.
      const noise = seededNoise(seed);
      const start = Math.abs(noise()) * 30;
      // Films one second past the last movement, so a late verdict is still caught: 5 s of
      // movement at 10 frames a second gives 60 frames.
      const frames = Math.ceil(((lengthOf(moves) + 1000) * fps) / 1000);
      return Array.from({ length: frames }, (_, frame) => {
        // The movement is looked up by the time within the film; only the reading's own time gets
        // the large offset.
        const ms = start + (frame * 1000) / fps;
        return measureFace(faceFrame(lookAt(RESTING_FACE, moves, ms), noise), 1.7e12 + ms);
      });
    }),
  );
}

/** How often a verdict begins. */
function beginnings(verdicts: boolean[]): number {
  // A verdict that lasts several frames counts once: true, true, false, true gives 2. Before the
  // first frame there is `undefined`, so a verdict in frame 0 counts too.
  return verdicts.filter((verdict, at) => verdict && !verdicts[at - 1]).length;
}

// Sleep counts as one blink, since no second one is reported until both eyes have opened.
test.each<[number, FaceMoveName[]]>([
  [3, ["blink", "still", "blink", "blink"]],
  [1, ["sleep"]],
  [0, ["wink", "smile", "talk", "glance"]],
  [0, ["lookAway", "leave", "dark", "still"]],
  [1, ["leave", "blink"]],
])("a strict judge sees %i blinks in %j", (count, names) => {
  for (const readings of filmed(names)) {
    expect(beginnings(playRule(runBlinkStep, readings).map(({ blink }) => blink))).toBe(count);
  }
});

test.each<[number, FaceMoveName[]]>([
  [2, ["smile", "still", "laugh"]],
  [0, ["talk", "gape", "blink", "lookAway"]],
  [0, ["leave", "dark", "still"]],
])("a strict judge sees %i laughs in %j", (count, names) => {
  for (const readings of filmed(names)) {
    expect(beginnings(playRule(runLaughStep, readings).map(({ laugh }) => laugh))).toBe(count);
  }
});

test.each<[number, FaceMoveName[]]>([
  [2, ["lookAway", "still", "lookAway"]],
  [0, ["glance", "flinch", "blink", "laugh", "leave", "dark"]],
])("a strict judge sees %i looks away in %j", (count, names) => {
  for (const readings of filmed(names)) {
    expect(beginnings(playRule(runLookStep, readings).map(({ away }) => away))).toBe(count);
  }
});

// Nothing still lies between the two gapes, so the verdict has to end between them to be counted
// twice.
test.each<[number, FaceMoveName[]]>([
  [2, ["gape", "gape"]],
  [0, ["talk", "smile", "lookAway", "leave"]],
])("a strict judge sees %i wide mouths in %j", (count, names) => {
  for (const readings of filmed(names)) {
    expect(beginnings(playRule(runWideStep, readings).map(({ wide }) => wide))).toBe(count);
  }
});
