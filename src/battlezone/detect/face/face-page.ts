import type { FaceMode } from "../face-rules";
import {
  BLINK_LIB,
  LAUGH_LIB,
  LOOK_LIB,
  MEASURES_LIB,
  WATCH_FACES_SCRIPT,
  WIDE_LIB,
} from "./page-scripts";

const GAMES: Record<FaceMode, { rules: string; step: string; locked: string }> = {
  blink: { rules: BLINK_LIB, step: "runBlinkStep", locked: "Eyes locked" },
  laugh: { rules: LAUGH_LIB, step: "runLaughStep", locked: "Mouth locked" },
  look: { rules: LOOK_LIB, step: "runLookStep", locked: "Face locked" },
  wide: { rules: WIDE_LIB, step: "runWideStep", locked: "Mouth locked" },
};

/** An expression that gives one function of a script and keeps the script's other names inside. */
const functionOf = (script: string, name: string) =>
  `(function () { "use strict"; ${script} return ${name}; })()`;

/** A web page that finds the face in the frames handed to its `bzFrame` and posts the verdicts. */
export function facePageHtml(mode: string): string {
  const game = GAMES[Object.hasOwn(GAMES, mode) ? (mode as FaceMode) : "blink"];
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
html, body { height: 100%; margin: 0; background: #0e0c0a; color: #f7f2ea; font: 15px sans-serif; }
body { display: flex; align-items: flex-end; justify-content: center; }
p { margin: 24px; text-align: center; }
</style>
</head>
<body>
<p id="hint">Starting camera…</p>
<script>
${functionOf(WATCH_FACES_SCRIPT, "watchFaces")}({
  measureFace: ${functionOf(MEASURES_LIB, "measureFace")},
  runStep: ${functionOf(game.rules, game.step)},
  locked: ${JSON.stringify(game.locked)},
  withMatrix: ${mode === "look"}
});
</script>
</body>
</html>`;
}

// Marked as pure: a build that shows none of the pages leaves them out.
export const FACE_BLINK_HTML = /* @__PURE__ */ facePageHtml("blink");
export const FACE_LAUGH_HTML = /* @__PURE__ */ facePageHtml("laugh");
export const FACE_LOOK_HTML = /* @__PURE__ */ facePageHtml("look");
export const FACE_WIDE_HTML = /* @__PURE__ */ facePageHtml("wide");
