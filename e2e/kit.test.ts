import type { Locator } from "playwright-core";
import { startWalk, type Walk } from "./walk";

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
  /** Where the step stands in each frame after a press, measured from where it comes to rest. */
  const slide = async (press: string) => {
    const places = step.evaluate(async (element) => {
      const lefts: number[] = [];
      for (const end = performance.now() + 600; performance.now() < end; ) {
        await new Promise(requestAnimationFrame);
        lefts.push(element.getBoundingClientRect().left);
      }
      return lefts.map((left) => left - (lefts.at(-1) ?? 0));
    });
    await button(press).click();
    return places;
  };
  expect(Math.max(...(await slide("Next")))).toBeGreaterThan(1);
  expect(Math.min(...(await slide("Back")))).toBeLessThan(-1);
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
  await page.mouse.wheel(0, -100);
  await spinner.waitFor();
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
