import { scopeOf } from "../rule-text";
import { BLINK_LIB } from "./blink-step";
import { MEASURES_LIB } from "./face-measures";
import { PAGE_SCRIPT } from "./face-page-script";
import { LAUGH_LIB } from "./laugh-step";
import { LOOK_LIB } from "./look-step";
import { WIDE_LIB } from "./wide-step";

const GAMES = [
  { mode: "blink", rules: BLINK_LIB, step: "runBlinkStep", locked: "Eyes locked" },
  { mode: "laugh", rules: LAUGH_LIB, step: "runLaughStep", locked: "Mouth locked" },
  { mode: "look", rules: LOOK_LIB, step: "runLookStep", locked: "Face locked" },
  { mode: "wide", rules: WIDE_LIB, step: "runWideStep", locked: "Mouth locked" },
];

/** A web page that finds the face in the frames handed to its `bzFrame` and posts the verdicts. */
export function facePageHtml(mode: string): string {
  const game = GAMES.find((candidate) => candidate.mode === mode) ?? GAMES[0];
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
const measureFace = ${scopeOf(MEASURES_LIB, ["measureFace"])}.measureFace;
const runStep = ${scopeOf(game.rules, [game.step])}.${game.step};
const locked = ${JSON.stringify(game.locked)};
const withMatrix = ${game.mode === "look"};
${PAGE_SCRIPT}
</script>
</body>
</html>`;
}

export const FACE_BLINK_HTML = facePageHtml("blink");
export const FACE_LAUGH_HTML = facePageHtml("laugh");
export const FACE_LOOK_HTML = facePageHtml("look");
export const FACE_WIDE_HTML = facePageHtml("wide");
