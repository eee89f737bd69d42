// Draws a screen as a phone lays it out, and beside it the browser's, from the builds in dist:
//   npm run phone -- home Friends Requests
// begins at a screen of the lab, or at "app", and presses what has these names. WIDTH, HEIGHT, LETTERS=1.3 and
// RTL=1 are the phone's own.
import { spawnSync } from "node:child_process";
import { mkdirSync, readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { installPackages } from "../../scripts/install.mjs";

const SETTLED_MS = 2500;
const OUT = "dist/phone";

const { WIDTH = 360, HEIGHT = 800, LETTERS = 1, RTL = "" } = process.env;
const size = { width: Number(WIDTH), height: Number(HEIGHT) };
const [screen = "home", ...presses] = process.argv.slice(2);
const lab = screen === "app" ? undefined : screen;

await installPackages();
buildWhatIsOld();
// Only now there is something to import from.
const { default: chromium } = await import("../../scripts/chromium.cjs");
chromium.installChromium();
const { createServer } = await import("vite");
const { loadPackages } = await import("./packages.mjs");

globalThis.layoutPackages = await loadPackages();
const vite = await createServer({
  configFile: false,
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
  logLevel: "error",
});
const load = (file) => vite.ssrLoadModule(`${process.cwd()}/${file}`);
const { LAB_SCREEN_IDS } = await load("src/app/lab/lab-screens.ts");
const { isBattleLabScreen } = await load("src/app/lab/battle-screens.ts");
// Those of Vazuva Vive only a browser has: the phone would draw Home in their place.
const screens = LAB_SCREEN_IDS.filter((id) => !isBattleLabScreen(id));
if (lab && !screens.includes(lab)) {
  stop(`The phone's lab has no "${lab}", but ${screens.join(" | ")}`);
}
const { startOnlinePhone } = await load("e2e/phone/network.ts");
const { drawPhone } = await load("e2e/phone/picture.ts");
const { launch, servePages } = await load("e2e/pages.ts");
const browser = await launch(chromium.findChromium());
const ASHA = "asha@kiru.example";

/** Lays the screen out as a phone does, and gives its picture as a page. */
async function drawOnPhone() {
  const letters = Number(LETTERS);
  const phone = startOnlinePhone(ASHA, { ...size, letters, isRtl: RTL !== "", lab });
  await wait(SETTLED_MS);
  for (const press of presses) {
    try {
      phone.press(press);
    } catch ({ message }) {
      stop(message);
    }
    await wait(SETTLED_MS);
  }
  for (const complaint of phone.complaints) console.warn(complaint);
  return drawPhone(phone.screen);
}

async function openInBrowser() {
  const { origin } = await servePages();
  const page = await browser.newPage({ viewport: size, reducedMotion: "reduce" });
  await page.goto(`${origin}/app.html`);
  await page.waitForFunction(() => window.__kiru);
  const restarted = page.waitForEvent("load");
  await page.evaluate((user) => {
    const granted = { camera: "granted", microphone: "granted", notifications: "granted" };
    window.__kiru.setPermissions(granted);
    window.__kiru.setGrants({ enabled: true, selected: true });
    void window.__kiru.signInAs(user);
  }, ASHA);
  await restarted;
  const address = {
    letters: LETTERS,
    ...(RTL && { direction: "rtl" }),
    ...(lab && { lab: "on", screen }),
  };
  await page.goto(`${origin}/app.html?${new URLSearchParams(address)}`);
  await wait(SETTLED_MS);
  for (const press of presses) {
    await page
      .getByLabel(press, { exact: true })
      .or(page.getByText(press, { exact: true }))
      .last()
      .click();
    await wait(SETTLED_MS);
  }
  return page;
}

const [drawn, page] = await Promise.all([drawOnPhone(), openInBrowser()]);
const seen = (await page.screenshot()).toString("base64");
const both = await browser.newPage({
  viewport: { width: 2 * size.width + 20, height: size.height },
});
await both.setContent(
  `<body style="display: flex; gap: 20px">${drawn}<img src="data:image/png;base64,${seen}">`,
);
await both.evaluate(() => document.fonts.ready);
mkdirSync(OUT, { recursive: true });
const file = `${OUT}/${[screen, ...presses].join(" - ").replace(/[^\w -]/g, "")}.png`;
await both.screenshot({ path: file });
console.log(file);
// The app's own timers would go on.
process.exit(0);

/** A picture of yesterday's app would mislead. */
function buildWhatIsOld() {
  const files = ["src", "preview"].flatMap((folder) =>
    readdirSync(folder, { recursive: true }).map((file) => join(folder, file)),
  );
  const code = files.filter((file) => /\.\w+$/.test(file) && !file.includes(".test."));
  const changedAt = Math.max(...code.map((file) => statSync(file).mtimeMs));
  const builds = {
    "build.mjs": "dist/android/assets/index.android.bundle",
    "build-web.mjs": "dist/web/app.html",
  };
  for (const [script, made] of Object.entries(builds)) {
    if (statSync(made, { throwIfNoEntry: false })?.mtimeMs >= changedAt) continue;
    console.log(`The app has changed since ${made}: building anew…`);
    const { status } = spawnSync(process.execPath, [`scripts/${script}`], {
      stdio: ["ignore", "ignore", "inherit"],
    });
    if (status !== 0) stop(`scripts/${script} failed`);
  }
}

function stop(why) {
  console.error(why);
  process.exit(1);
}
