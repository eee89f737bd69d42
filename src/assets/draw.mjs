// Renders the drawings to the pictures and clips that the app shows.
import { mkdirSync } from "node:fs";
import { dirname, join } from "node:path";
import { chromium } from "playwright-core";
import { findChromium, installChromium } from "../../scripts/chromium.cjs";
import { film } from "./clip.mjs";
import { clips, pictures, recordings } from "./drawings/pictures.mjs";
import { pageStyle } from "./page-style.mjs";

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
for (const [name, ...clip] of [...clips, ...recordings]) {
  const path = join(import.meta.dirname, name);
  mkdirSync(dirname(path), { recursive: true });
  await film(page, path, clip);
  console.log(name);
}
await browser.close();
