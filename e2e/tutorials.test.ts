/*
 * The tutorials are tested on a catalogue page of their own, with no sign-in. The tests open a
 * story, fold a banner away and back, turn the phone, and cut off the clips. Accessible names
 * carry the state: the same banner is "Full screen" when unfolded and "Show" when folded.
 */
import { startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

async function openTutorials() {
  walk = await startWalk("/catalogue.html?kit=Tutorials");
  const { page } = walk;
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  return { page, button };
}

test("a story opens from its banner, turns by a tap and closes with the back button", async () => {
  const { page, button } = await openTutorials();
  // Its pictures then wait for the tap, however long that takes.
  await page.emulateMedia({ reducedMotion: "reduce" });
  await button("Three games to warm up with. Full screen").click();
  await page.getByText("At the top.").waitFor();
  await button("Next").click();
  await page.getByText("In the middle, centred.").waitFor();
  await page.keyboard.press("Escape");
  await button("Next").waitFor({ state: "hidden" });
});

test("a banner that was folded away stays so, and unfolds to its full width", async () => {
  const { page, button } = await openTutorials();
  const mark = button("Three games to warm up with. Show");
  const unfolded = () => button("Three games to warm up with. Full screen").waitFor();
  const width = async () => {
    const pages = page.getByRole("group", { name: "Three games to warm up with. Swipe for more" });
    return (await pages.boundingBox())?.width;
  };
  await unfolded();
  const before = await width();
  // The page has more than one such button, and the first belongs to the banner under test.
  await button("Got it").first().click();
  await mark.waitFor();
  // The folded state has to outlast a reload. The mark is pressed only after it, and the width
  // must then equal the one measured before the folding.
  await page.reload();
  await mark.click();
  await unfolded();
  expect(await width()).toBe(before);
});

test("a banner fits the window again once the phone is turned back", async () => {
  const { page } = await openTutorials();
  // The comparison runs in the page and is repeated until it holds. While there is no banner the
  // width is undefined, which matches no number, so the wait simply goes on.
  const isAsWideAs = (width: number) =>
    page.waitForFunction(
      (wide) => document.querySelector("[aria-label$='Swipe for more']")?.clientWidth === wide,
      width,
    );
  await isAsWideAs(358);
  await page.setViewportSize({ width: 844, height: 390 });
  // In a window 390 wide the banner takes 358, but at 844 it stops at 430. Turning back must bring
  // it to 358 again and not leave it at the wider size.
  await isAsWideAs(430);
  await page.setViewportSize({ width: 390, height: 844 });
  await isAsWideAs(358);
});

test("without a network a clip's poster shows for a time, and the story goes on", async () => {
  const { page, button } = await openTutorials();
  // The route is set before the story opens, so that the clip's first request already fails.
  await page.route("https://www.youtube.com/**", (route) => route.abort());
  // Looked for before the press: it goes on by itself.
  await Promise.all([
    page.getByText("Turn sideways").waitFor(),
    button("How a squat counts. Full screen").click(),
  ]);
  // Nobody presses Next here, so its going away shows that the story ran to its end by itself
  // although the clip did not load.
  await button("Next").waitFor({ state: "hidden" });
});
