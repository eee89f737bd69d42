import type { Locator } from "playwright-core";
import { eventually, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

async function openScreens() {
  walk = await startWalk("/catalogue.html?kit=Screens");
  const { page } = walk;
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  return { page, button };
}

test("the next step slides in from the right, the one before from the left", async () => {
  const { page, button } = await openScreens();
  const step = page.getByText(/^Step \d+$/);
  /** How far from its place a press puts the step, which then comes to rest there. */
  const slide = async (press: string) =>
    step.evaluate(
      async (element, pressed) => {
        const place = element.getBoundingClientRect().left;
        const away = () => element.getBoundingClientRect().left - place;
        (pressed as HTMLElement).click();
        // The next step is drawn by then, and no frame has moved it yet.
        await null;
        const start = away();
        while (away() !== 0) await new Promise(requestAnimationFrame);
        return start;
      },
      await button(press).elementHandle(),
    );
  expect(await slide("Next")).toBeGreaterThan(1);
  expect(await slide("Back")).toBeLessThan(-1);
});

test("a browser tells which chip is chosen", async () => {
  walk = await startWalk("/catalogue.html?kit=Ds");
  const short = (state: { pressed: boolean }) =>
    walk.page.getByRole("button", { name: "Short", ...state });
  await short({ pressed: false }).click();
  await short({ pressed: true }).waitFor();
});

test("a list is refreshed from its top, by a pull or from the keyboard", async () => {
  const { page, button } = await openScreens();
  const spinner = page.getByRole("progressbar", { name: "Refreshing" });
  await button("Look through the finds").click();
  await button("Find 1. Saved from another app").hover();
  // The list loads for a second, which lasts until the walk has looked.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.mouse.wheel(0, -100);
  await spinner.waitFor();
  await page.clock.runFor(1000);
  await spinner.waitFor({ state: "hidden" });
  await button("Refresh").press("Enter");
  await spinner.waitFor();
});

test("the keyboard hides neither the field that is typed in nor a sheet", async () => {
  const { page, button } = await openScreens();
  const keyboardTop = 844 - 300;
  const endsAt = async (part: Locator, bottom: number) =>
    page.waitForFunction(([element, end]) => element?.getBoundingClientRect().bottom === end, [
      await part.elementHandle(),
      bottom,
    ] as const);
  await button("Fill in a form").click();
  const lastField = page.getByRole("textbox", { name: "Motto" });
  await lastField.focus();
  await endsAt(lastField, keyboardTop - 16);
  await button("Close the form").click();
  await lastField.waitFor({ state: "hidden" });

  await button("Write a note").click();
  await page.getByRole("textbox", { name: "Note" }).focus();
  // The card's padding and the sheet's.
  await endsAt(button("Close the sheet"), keyboardTop - 32);
});

test("on a low phone a sheet leaves the room above the keyboard to its field", async () => {
  walk = await startWalk("/catalogue.html?kit=Glow");
  const { page } = walk;
  await page.setViewportSize({ width: 360, height: 560 });
  await page.getByRole("button", { name: "A sheet of 2 lines" }).click();
  const field = page.getByRole("textbox", { name: "Shelf" });
  await field.focus();
  // All of it is to be seen, and nothing lies over its ends.
  await page.waitForFunction(
    (element) => {
      const { left, top, bottom } = element?.getBoundingClientRect() ?? new DOMRect();
      const isSeen = (y: number) => document.elementFromPoint(left + 20, y) === element;
      return bottom < 560 - 300 && isSeen(top + 2) && isSeen(bottom - 2);
    },
    await field.elementHandle(),
  );
});

test("a long list goes on near its end, waits after a failure, and draws what is near", async () => {
  walk = await startWalk("/catalogue.html?kit=Glow");
  const { page } = walk;
  const list = page.getByRole("dialog");
  const find = (number: number) => list.getByText(`Find ${number}`, { exact: true });
  const scrollTo = (number: number) => find(number).scrollIntoViewIfNeeded();
  await page.getByRole("button", { name: "Five thousand finds" }).click();
  // The first page doesn't reach the end of the screen.
  await find(4).waitFor();
  for (let number = 10; number <= 100; number += 10) await scrollTo(number);
  const failure = list.getByText("Could not load more");
  // The list looks for its end as it is scrolled: a slow machine may draw its last rows after that.
  await eventually(async () => {
    await scrollTo(90);
    await scrollTo(103);
    expect(await failure.isVisible()).toBe(true);
  });
  // Longer than a page takes.
  await page.waitForTimeout(700);
  expect(await failure.isVisible()).toBe(true);

  await list.getByRole("button", { name: "Try again" }).click();
  await find(104).waitFor();
  for (let number = 110; number <= 200; number += 10) await scrollTo(number);
  expect(await list.getByText(/^Find \d+$/).count()).toBeLessThan(90);
  expect(await find(20).count()).toBe(0);
});
