/*
 * Drives the analyzer screen in a browser page against a server whose clock the test can hold and
 * move. The one test analyzes a link and then a picture, edits the advice on the first, finds the
 * edit again through the list of recent analyses, and at last has a deletion fail. The helpers
 * read `walk` at the moment they are called, so they work only after the test has assigned it.
 */
import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const button = (name: string | RegExp) => walk.page.getByRole("button", { name, exact: true });
const heading = (name: string) => walk.page.getByRole("heading", { name, exact: true });
const back = () => walk.page.evaluate(() => window.__kiru.back());

/** The address of the analysis that was opened last. */
const openAnalysis = () =>
  walk.server.requests().findLast(({ path }) => /\/analyzer\/[^/]+$/.test(path))?.path ?? "";

/** Has what was chosen analyzed, and sees the server at work. */
async function analyze() {
  const { page, server } = walk;
  const isAt = (percent: RegExp) => page.getByRole("progressbar", { name: percent }).waitFor();
  // Or a slow machine would see it done already.
  server.holdTime(true);
  await button("Analyze content").click();
  // One digit means less than 10 percent, so this sees the start. After five seconds of server
  // time the next pattern wants exactly two digits; a jump straight to 100% would match neither.
  await isAt(/ · \d%$/);
  server.advanceTime(5000);
  await isAt(/ · \d\d%$/);
  server.holdTime(false);
  server.advanceTime(10_000);
  await heading("Mistakes").waitFor();
}

test("a reel and a photo are analyzed, and what was changed in the advice is there again later", async () => {
  walk = await startWalk("/app.html?lab=on&screen=reel");
  const { page } = walk;
  await signInAs(page, "asha@kiru.example");

  const link = page.getByRole("textbox", { name: "Paste a link" });
  await link.fill("instagram.com/reel/monsoon-walk");
  await analyze();
  const mistake = page.getByRole("textbox", { name: "Mistake 1 text" });
  await mistake.fill("Too slow a start.");
  await button("Save changes").click();
  await back();
  expect(await link.inputValue()).toBe("instagram.com/reel/monsoon-walk");

  await button("Clear link").click();
  // The wait for the chooser begins before the click that opens it. Begun afterwards, it could
  // miss the event.
  const choosing = page.waitForEvent("filechooser");
  await button("Upload. Photo or video, max 16 MB").click();
  const photo = { name: "desk.png", mimeType: "image/png", buffer: await page.screenshot() };
  await (await choosing).setFiles(photo);
  await button("Replace file. Photo ready. desk.png").waitFor();
  await analyze();
  // `mistake` is a locator and looks the field up anew, so this reads the photo's advice and shows
  // that the reel's edited text hasn't spilled into it.
  expect(await mistake.inputValue()).not.toBe("Too slow a start.");
  await back();

  await button("Recent analyses").click();
  await button("Open analysis Monsoon walk").click();
  await heading("Mistakes").waitFor();
  expect(await mistake.inputValue()).toBe("Too slow a start.");
  await back();
  await back();
  await heading("Content Analyzer").waitFor();
  expect(walk.complaints).toEqual([]);

  await button("Recent analyses").click();
  await button("Open analysis Monsoon walk").click();
  await page.setViewportSize({ width: 360, height: 640 });
  // openAnalysis() picks the path from the requests made so far, so it is called after the
  // analysis was opened, and the failing answer is in place before the button is pressed.
  walk.server.answerNext({ path: openAnalysis(), method: "DELETE", status: 500 });
  const inSight = () =>
    eventually(async () => {
      // On a screen 640 high, a top edge above 560 leaves more than 80 pixels for the button. A
      // button without a box fails here too, and is looked for again.
      expect((await button("Delete analysis").boundingBox())?.y).toBeLessThan(560);
    });
  await page.mouse.move(180, 300);
  await page.mouse.wheel(0, 9999);
  await inSight();
  await button("Delete analysis").click();
  await page.getByRole("alert").waitFor();
  // The alert has come up by now, and it must not have pushed the button out of sight, or nobody
  // could try again.
  await inSight();
});
