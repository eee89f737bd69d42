// Renders the drawings to the pictures and clips that the app shows, and slants its typeface: what it
// is given by name, or all of it.
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { basename, dirname, join } from "node:path";
import { chromium } from "playwright-core";
import { findChromium, installChromium } from "../../scripts/chromium.cjs";
import { asSent, film, hasEncoder, heard, silent } from "./clip.mjs";
import { clips, films, pictures, recordings } from "./drawings/pictures.mjs";
import { pageStyle } from "./page-style.mjs";
import { slanted } from "./slant.mjs";

const drawPicture = async (page, path, [width, height, drawing]) => {
  await page.setViewportSize({ width, height });
  await page.setContent(pageStyle + drawing);
  await page.screenshot(
    path.endsWith(".jpg") ? { path, quality: 82 } : { path, omitBackground: true },
  );
};
const filmAs = (filesOf) => (page, path, clip) => film(page, clip, filesOf(path, clip));

// By this name phones look for the slanted cut of "Outfit-Regular".
const slantedFaces = [["fonts/Outfit-Regular_italic.ttf", "fonts/Outfit-Regular.ttf"]];
const slant = (_, path, [upright]) =>
  writeFileSync(path, slanted(readFileSync(join(import.meta.dirname, upright))));

const works = [
  [slantedFaces, slant],
  [pictures, drawPicture],
  [clips, filmAs(silent)],
  [recordings, filmAs(heard)],
  [films, filmAs(asSent)],
].flatMap(([list, draw]) => list.map(([name, ...what]) => ({ name, what, draw })));

const withoutEnding = (name) => name.replace(/\.\w+$/, "");

/** The one that is called so, with as much of its path as tells it from the others. */
function workCalled(name) {
  const end = `/${withoutEnding(name)}`;
  const called = works.filter((work) => `/${withoutEnding(work.name)}`.endsWith(end));
  if (called.length === 1) return called[0];
  const known = (called.length > 0 ? called : works).map((work) => `  ${work.name}`);
  fail([`Which one is "${name}"?`, ...known].join("\n"));
}

function fail(words) {
  console.error(words);
  process.exit(1);
}

const names = process.argv.slice(2);
const wanted = names.length > 0 ? names.map(workCalled) : works;
if (wanted.some(({ draw }) => draw !== drawPicture && draw !== slant) && !hasEncoder()) {
  fail("Clips need ffmpeg, with x264, VP8, VP9 and Opus. Pictures can be drawn without, by name.");
}

installChromium();
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();

// What is stopped half-way must not take the place of a whole file.
const drafts = mkdtempSync(join(import.meta.dirname, ".draw-"));
process.on("exit", () => rmSync(drafts, { recursive: true, force: true }));

for (const { name, what, draw } of wanted) {
  await draw(page, join(drafts, basename(name)), what);
  const folder = join(import.meta.dirname, dirname(name));
  mkdirSync(folder, { recursive: true });
  for (const file of readdirSync(drafts)) renameSync(join(drafts, file), join(folder, file));
  console.log(name);
}
await browser.close();
