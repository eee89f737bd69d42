/*
 * Opens the app without signing in and checks the typeface of its first heading.
 */
import { startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("a newcomer's first screen stands on the glow in the app's own face", async () => {
  walk = await startWalk();
  const title = walk.page.getByRole("heading").first();
  await title.waitFor();

  expect(await title.evaluate((text) => getComputedStyle(text).fontFamily)).toBe("Outfit-Medium");
  // The style only names the font that is wanted, so loading has to be over before asking whether
  // it can be used.
  await walk.page.evaluate(() => document.fonts.ready);
  expect(await walk.page.evaluate(() => document.fonts.check("16px Outfit-Medium"))).toBe(true);
  expect(walk.complaints).toEqual([]);
});
