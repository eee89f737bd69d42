/*
 * Tests the move functions and the sender with made-up frames, without a camera or a server. The
 * move functions get the time as an argument, so the cases just pass milliseconds. The sender is
 * steered through its callback: one test holds the answers back, the other fakes the timers to run
 * through the pauses.
 */
import type { FrameReport } from "../../../core/clients/zone-fights-client";
import type { FaceSignal } from "../../../detect/detection";
import { createFaceMoves } from "./face-moves";
import { HAND_GAMES } from "./hand-moves";
import { createMoveSender } from "./move-sender";

const FACE: FaceSignal = {
  inFrame: true,
  blink: false,
  laugh: false,
  away: false,
  wide: false,
  issue: "",
  detail: "0.10 0.11",
};
const STEADY: FrameReport = { blink: false, in_frame: true, shape: "" };
const BLINK: FrameReport = { ...STEADY, blink: true };

test("the server hears of each blink at once, and now and then of a face that is still there", () => {
  const movesOf = createFaceMoves("blink");
  const gone = { ...FACE, inFrame: false, issue: "Show your face." };
  const learning = { ...FACE, issue: "Hold your eyes open. Learning this camera." };
  // One function sees all the frames in order, and each result rests on those before. The blink at
  // 1000 leaves the last steady report alone, so at 1100 the face counts as back in the frame and
  // is told at once; at 1200 only 100 ms have passed, at 2200 more than the 800 needed.
  const told = [
    movesOf(FACE, 0),
    movesOf(FACE, 700),
    movesOf(FACE, 800),
    movesOf(gone, 900),
    movesOf({ ...FACE, blink: true }, 1000),
    movesOf(learning, 1100),
    movesOf({ ...FACE, issue: "Only one eye closed." }, 1200),
    movesOf(FACE, 2200),
  ];
  expect(told.map(({ move }) => move)).toEqual([
    STEADY,
    null,
    STEADY,
    { ...STEADY, in_frame: false },
    BLINK,
    STEADY,
    null,
    STEADY,
  ]);
  // The blink's cue may stand until 1000 + 1200 = 2200. Learning words don't break it at 1100,
  // another issue does at 1200, and at 2200 its time is up.
  expect(told.slice(3).map(({ cue }) => cue)).toEqual([
    "Show your face.",
    "Blink seen.",
    "Blink seen.",
    "Only one eye closed.",
    "Eyes locked.",
  ]);
});

// The count ends at 4000 and the round closes at 6000. An unclear hand throws "" only in the last
// 250 ms, so from 5750 on.
test.each([
  ["rock", 3900, null],
  ["rock", 4000, "rock"],
  ["unclear", 5700, null],
  ["unclear", 5750, ""],
] as const)("a hand that shows %s at %i ms throws %j", (shape, ms, thrown) => {
  const time = (at: number) => new Date(at).toISOString();
  const task = { called_shape: "", reveal_at: time(4000), closes_at: time(6000), serverNow: ms };
  const issue = shape === "unclear" ? "Show one hand." : "";
  expect(HAND_GAMES.rps()({ shape, issue, detail: "" }, 0, task).shape).toBe(thrown);
});

test("of the moves that wait only the newest goes out, but never in place of a blink", async () => {
  const sent: FrameReport[] = [];
  const arrivals: (() => void)[] = [];
  const send = createMoveSender((move) => {
    sent.push(move);
    return new Promise<"arrived">((arrive) => arrivals.push(() => arrive("arrived")));
  });
  // The first move goes out at once and stays unanswered, so the other three compete for the one
  // waiting place: the blink takes it, and the last steady face can't take it back.
  send(STEADY);
  send({ ...STEADY, in_frame: false });
  send(BLINK);
  send(STEADY);
  arrivals[0]?.();
  // An arrival sets no pause, so the next move goes out without any timer.
  await Promise.resolve();
  expect(sent).toEqual([STEADY, BLINK]);
});

test("a blink that got lost goes out until it arrives, a steady face doesn't", async () => {
  jest.useFakeTimers();
  let isLost = true;
  const sent: FrameReport[] = [];
  const send = createMoveSender(async (move) => {
    sent.push(move);
    return isLost ? "lost" : "arrived";
  });
  send(STEADY);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent).toEqual([STEADY]);
  send(BLINK);
  await jest.advanceTimersByTimeAsync(10_000);
  isLost = false;
  // No pause is longer than 1600 ms, so the next try surely falls within this step.
  await jest.advanceTimersByTimeAsync(1600);
  const { length } = sent;
  expect(sent.at(-1)).toBe(BLINK);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent).toHaveLength(length);
  jest.useRealTimers();
});
