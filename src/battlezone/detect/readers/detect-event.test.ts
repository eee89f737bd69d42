/*
 * Feeds `readNativeEvent` raw payloads, as untyped as the detector sends them, and compares what
 * comes out. The table covers each kind except "pose", which has a test of its own. Broken values
 * don't throw: they end as null, 0, NaN or an empty text, depending on what the field is for.
 */
import { readNativeEvent } from "./detect-event";

const point = { x: 0.5, y: 0.4, z: -0.1, visibility: 0.9 };
/**
 * All seven numbers are needed for a mask to count: `{ width: 64 }` further down is read as null.
 */
const mask = {
  width: 64,
  height: 64,
  coverage: 0.2,
  edgeTop: 0,
  edgeRight: 0,
  edgeBottom: 0.1,
  edgeLeft: 0,
};
const lift = { kind: "lift", width: 720, height: 1280 };
/**
 * The view of a frame that tells only its size. `{ mean: 90 }` also ends here: without `nearBlack`
 * the whole `luma` is null.
 */
const noView = { luma: null, pose: null, width: 720, height: 1280, frame: null };

// In the face row "0.5" becomes 0.5 and "shut" is dropped, while the null landmark stays as NaN to
// keep the third at index 2. Ten matrix numbers are fewer than the eleven needed, so null.
test.each<[string, unknown, unknown]>([
  ["nothing", null, null],
  ["a text", "lift", null],
  ["an unknown kind", { kind: "heat" }, null],
  ["a status without words", { kind: "status", text: 4 }, { kind: "status", text: "" }],
  ["an error", { kind: "error", text: "No model" }, { kind: "error", text: "No model" }],
  [
    "a hand without a name",
    { kind: "hand", hand: 1, score: "abc", handPx: "80" },
    { kind: "hand", sample: { black: false, hand: true, name: "", score: 0, handPx: 80 } },
  ],
  [
    "a face with broken numbers",
    {
      kind: "face",
      width: 480,
      landmarks: [0.1, null, 0.3],
      luma: "bright",
      blends: { jawOpen: "0.5", eyeBlinkLeft: "shut" },
      matrix: new Array(10).fill(1),
    },
    {
      kind: "face",
      raw: {
        width: 480,
        height: 0,
        inferMs: 0,
        landmarks: [0.1, Number.NaN, 0.3],
        luma: [],
        blends: { jawOpen: 0.5 },
        matrix: null,
      },
    },
  ],
  [
    "a frame of a body game",
    { ...lift, frame: 7, luma: { mean: 90, nearBlack: 0 }, pose: { landmarks: [point], mask } },
    {
      kind: "lift",
      view: {
        ...noView,
        frame: 7,
        luma: { mean: 90, nearBlack: 0 },
        pose: { landmarks: [point], world: [], mask },
      },
    },
  ],
  [
    "a broken point among whole ones",
    { ...lift, pose: { landmarks: [point, { ...point, y: null }, point], mask: { width: 64 } } },
    {
      kind: "lift",
      view: { ...noView, pose: { landmarks: [point, null, point], world: [], mask: null } },
    },
  ],
  [
    "a body without a single point",
    { ...lift, luma: { mean: 90 }, pose: { landmarks: [{}, "nose"], mask: null } },
    { kind: "lift", view: noView },
  ],
])("%s", (_, payload, event) => {
  // `toEqual` takes NaN for equal to NaN, which the face row relies on.
  expect(readNativeEvent(payload)).toEqual(event);
});

test("a joint needs its height and how clearly it is seen", () => {
  // `leftHip` lacks its visibility and is lost; `nose` lacks only `x`, which falls back to 0.
  const joints = { nose: { y: 0.2, visibility: 0.9 }, leftHip: { x: 0.4, y: 0.8 }, rightHip: null };
  expect(readNativeEvent({ kind: "pose", ...joints })).toMatchObject({
    issue: "",
    joints: { nose: { x: 0, y: 0.2, visibility: 0.9 }, leftHip: null, rightHip: null },
  });
});
