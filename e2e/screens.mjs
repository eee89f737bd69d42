// Takes the picture in README.md: the app as Asha has it, whom the local server knows.
import { execFileSync } from "node:child_process";
import { writeFileSync } from "node:fs";
import { setTimeout as wait } from "node:timers/promises";
import { installPackages } from "../scripts/install.mjs";

/** What is pressed from Home on, and how far down the page is looked at then. */
const SCREENS = [
  { presses: [] },
  { presses: ["Assistant"] },
  { presses: ["Curatorix", "Collections. Shelves of what you kept", "Got it"], down: 430 },
  { presses: ["Arjun Rao vs Priya Nair, Squats", "Continue"] },
];
const FILE = "e2e/screens.webp";
const PHONE = { width: 360, height: 740 };
/** Twice as wide as it shows, for screens with fine pixels. */
const WIDTH = 1800;
const GAP = 24;
const QUALITY = 0.8;
/** What has just come takes no press. */
const SETTLED_MS = 1500;

await installPackages();
// Only now there is something to import from.
const { default: chromium } = await import("../scripts/chromium.cjs");
chromium.installChromium();
execFileSync(process.execPath, ["scripts/build-web.mjs"], { stdio: "ignore" });
const { createServer } = await import("vite");
const vite = await createServer({
  configFile: false,
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
  logLevel: "error",
});
const { launch, servePages } = await vite.ssrLoadModule(`${process.cwd()}/e2e/pages.ts`);
const { origin } = await servePages();
const browser = await launch(chromium.findChromium());
const phone = await browser.newContext({
  viewport: PHONE,
  deviceScaleFactor: 2,
  reducedMotion: "reduce",
});

/** The lab signs Asha in, for all pages of this browser. */
async function signIn() {
  const lab = await phone.newPage();
  await lab.goto(`${origin}/lab.html`);
  await lab.frameLocator("iframe").getByRole("heading").first().waitFor();
  // Nothing is left for the phone to ask.
  await lab.evaluate(() => {
    window.__kiru.setGrants({ enabled: true, selected: true });
    const granted = { camera: "granted", microphone: "granted", notifications: "granted" };
    window.__kiru.setPermissions(granted);
  });
  await lab.close();
}

/** Nothing on its way any more: no picture, no typeface, and nobody's camera. */
const isWhole = () =>
  document.fonts.status === "loaded" &&
  [...document.images].every(({ complete }) => complete) &&
  [...document.querySelectorAll("video")].every(({ currentTime }) => currentTime > 0);

async function take({ presses, down = 0 }) {
  const page = await phone.newPage();
  await page.goto(`${origin}/app.html`, { waitUntil: "networkidle" });
  for (const press of presses) {
    const named = page
      .getByLabel(press, { exact: true })
      .or(page.getByText(press, { exact: true }));
    const control = named.filter({ visible: true }).last();
    await control.waitFor();
    await wait(SETTLED_MS);
    await control.click();
  }
  await wait(SETTLED_MS);
  await page.mouse.move(PHONE.width / 2, PHONE.height / 2);
  await page.mouse.wheel(0, down);
  await wait(SETTLED_MS);
  await page.waitForFunction(isWhole);
  const picture = await page.screenshot();
  await page.close();
  return `data:image/png;base64,${picture.toString("base64")}`;
}

/** Side by side, with round corners and nothing around: in a format that only the browser writes. */
async function join({ pictures, width, gap, quality }) {
  const images = await Promise.all(
    pictures.map(async (src) => {
      const image = Object.assign(new Image(), { src });
      await image.decode();
      return image;
    }),
  );
  const wide = (width + gap) / images.length - gap;
  const high = Math.round((wide * images[0].height) / images[0].width);
  const canvas = Object.assign(document.createElement("canvas"), { width, height: high });
  const context = canvas.getContext("2d");
  context.imageSmoothingQuality = "high";
  context.beginPath();
  const places = images.map((_, at) => [at * (wide + gap), 0, wide, high]);
  for (const place of places) context.roundRect(...place, 2 * gap);
  context.clip();
  for (const [at, image] of images.entries()) context.drawImage(image, ...places[at]);
  return canvas.toDataURL("image/webp", quality).split(",")[1];
}

await signIn();
const pictures = [];
for (const screen of SCREENS) pictures.push(await take(screen));
const sheet = await browser.newPage();
const joined = await sheet.evaluate(join, { pictures, width: WIDTH, gap: GAP, quality: QUALITY });
writeFileSync(FILE, joined, "base64");
console.log(FILE);
// The server would go on.
process.exit(0);
