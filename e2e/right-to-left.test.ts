/*
 * Opens the app with its direction set from right to left, and checks that the page whose turn it
 * is stands within the window, first in the introduction and then among the tabs.
 */
import { comeHome, eventually, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("where lines begin at the right, pages side by side show the one that is told", async () => {
  walk = await startWalk("/app.html?direction=rtl");
  const { page } = walk;
  /** The only one of its kind that stands within the window. */
  const shows = (title: string) =>
    eventually(async () => {
      const place = await page.getByRole("heading", { name: title, exact: true }).boundingBox();
      // A page that waits one window aside has its x near 390 or -390 and fails here, as does a
      // missing heading, whose place is null.
      expect(place && place.x >= 0 && place.x + place.width <= 390).toBe(true);
    });

  await page.getByText("1 of 5").waitFor();
  await shows("Turn a clip into a post");
  await page.getByRole("button", { name: "Next", exact: true }).click();
  await page.getByText("2 of 5").waitFor();
  await shows("See what the clip is doing");

  await comeHome(page, "asha@kiru.example");
  await shows("Asha");
  await page.getByRole("tab", { name: "Vazuva Vive", exact: true }).click();
  await shows("Vazuva Vive");
  expect(walk.complaints).toEqual([]);
});
