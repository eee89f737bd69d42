// Renders the drawings to the pictures and clips that the app shows, and slants its typeface.
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { chromium } from "playwright-core";
import { findChromium, installChromium } from "../../scripts/chromium.cjs";
import { asSent, film, heard, silent } from "./clip.mjs";
import { clips, films, pictures, recordings } from "./drawings/pictures.mjs";
import { pageStyle } from "./page-style.mjs";
import { slanted } from "./slant.mjs";

const faces = join(import.meta.dirname, "fonts");
// By this name phones look for the slanted cut of "Outfit-Regular".
writeFileSync(
  join(faces, "Outfit-Regular_italic.ttf"),
  slanted(readFileSync(join(faces, "Outfit-Regular.ttf"))),
);

installChromium();
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
for (const [file, width, height, drawing] of pictures) {
  const path = join(import.meta.dirname, file);
  mkdirSync(dirname(path), { recursive: true });
  await page.setViewportSize({ width, height });
  await page.setContent(pageStyle + drawing);
  await page.screenshot(
    file.endsWith(".jpg") ? { path, quality: 82 } : { path, omitBackground: true },
  );
  console.log(file);
}
const ways = [
  [clips, silent],
  [recordings, heard],
  [films, asSent],
];
for (const [list, filesOf] of ways) {
  for (const [name, ...clip] of list) {
    const path = join(import.meta.dirname, name);
    mkdirSync(dirname(path), { recursive: true });
    await film(page, clip, filesOf(path, clip));
    console.log(name);
  }
}
await browser.close();
