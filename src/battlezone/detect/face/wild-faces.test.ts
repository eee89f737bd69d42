/*
 * Feeds broken camera data through the real measures and checks what comes out at the far end. The
 * first test lets the blink, laugh, look and wide judges run through rubbish, a still face and
 * then a movement, which they must still notice. The second sends the rubbish alone through the
 * gauges, whose levels must stay between 0 and 1.
 */
import { type GaugeLevels, lookLevels, smileLevels, targetLevels } from "../gauge/gauge-levels";
import { noteAim } from "../gauge/note-aim";
import { noteSpread } from "../gauge/note-spread";
import { faceFrame, RESTING_FACE } from "../testing/moving-face";
import { seededNoise } from "../testing/noise";
import { playRule } from "../testing/play-rule";
import { runBlinkStep } from "./blink-step";
import { measureFace } from "./face-measures";
import type { FaceReading } from "./face-reading";
import { runLaughStep } from "./laugh-step";
import { runLookStep } from "./look-step";
import { runWideStep } from "./wide-step";

const RUBBISH = [Number.NaN, Number.POSITIVE_INFINITY, -1e308, 1e308, -1, 0, undefined as never];

/** What the measures make of 300 broken frames whose times jump back and forth. */
function wildReadings(): FaceReading[] {
  const noise = seededNoise(7);
  // Turns a noise value into an index: 0.1234 with seven values gives 123 % 7, the fifth value.
  const oneOf = <Value>(...values: Value[]) =>
    values[Math.floor(Math.abs(noise()) * 1000) % values.length];
  const rubbish = (length: number) => Array.from({ length }, () => oneOf(...RUBBISH));
  return Array.from({ length: 300 }, () => {
    const frame = faceFrame(RESTING_FACE, noise);
    const raw = {
      width: oneOf(480, ...RUBBISH),
      height: oneOf(640, ...RUBBISH),
      inferMs: oneOf(...RUBBISH),
      landmarks: oneOf(frame.landmarks, [], rubbish(936), rubbish(7)),
      luma: oneOf(frame.luma, [], [...frame.luma.slice(9), ...rubbish(9)]),
      blends: { eyeBlinkLeft: oneOf(...RUBBISH), mouthSmileLeft: oneOf(...RUBBISH) },
      matrix: oneOf(null, [], rubbish(16), frame.matrix),
    };
    return measureFace(raw, oneOf(5000, 90, ...RUBBISH));
  });
}

/** Rubbish, then three still seconds, then half a second of a movement. */
function afterRubbish(move: Partial<FaceReading>): FaceReading[] {
  const face = faceFrame(RESTING_FACE, () => 0);
  // Thirty readings 100 ms apart, from 6000 to 8900; the movement follows on at 9000 without a
  // gap.
  const still = Array.from({ length: 30 }, (_, at) => measureFace(face, 6000 + at * 100));
  const moving = Array.from({ length: 5 }, (_, at) => measureFace(face, 9000 + at * 100));
  return [...wildReadings(), ...still, ...moving.map((reading) => ({ ...reading, ...move }))];
}

test("rubbish from the camera does not keep the judges from what follows", () => {
  const shut = { leftBlink: 0.9, rightBlink: 0.9 };
  const verdicts = [
    playRule(runBlinkStep, afterRubbish(shut)).map(({ blink }) => blink),
    playRule(runLaughStep, afterRubbish({ smile: 0.8 })).map(({ laugh }) => laugh),
    playRule(runLookStep, afterRubbish({ yaw: 1 })).map(({ away }) => away),
    playRule(runWideStep, afterRubbish({ jaw: 0.9 })).map(({ wide }) => wide),
  ];
  for (const verdict of verdicts) {
    // The last 35 verdicts are the 30 still readings and the 5 moving ones; those on the rubbish
    // itself are not checked. One true among the last five is enough, as a judge may need several
    // frames.
    expect(verdict.slice(-35, -5)).not.toContain(true);
    expect(verdict.slice(-5)).toContain(true);
  }
});

test("rubbish from the camera leaves every gauge on its dial", () => {
  let spread: ReturnType<typeof noteSpread> | null = null;
  let aim: ReturnType<typeof noteAim> | null = null;
  const levels: GaugeLevels[] = [];
  for (const reading of wildReadings()) {
    const { face, faceLuma: luma, yaw } = reading;
    // The state of both notes is carried from frame to frame, so one broken reading could also
    // spoil later levels.
    spread = noteSpread(spread?.state ?? null, reading.now, reading.leftBlink, reading.smile, face);
    aim = noteAim(aim?.state ?? null, yaw, face);
    const read = { ...reading, ...spread, luma };
    levels.push(targetLevels(read), smileLevels(read), lookLevels({ ...read, ...aim }));
  }
  const shown = levels.flatMap(({ size, steady, light }) => [size, steady, light]);
  // The negated test also catches NaN, which fails both comparisons; asking for levels below 0 or
  // above 1 would let it pass.
  expect(shown.filter((level) => !(level >= 0 && level <= 1))).toEqual([]);
});
