/*
 * Measures the headers of a bench page at two letter sizes and three screen widths. Each round
 * gathers the names of headers whose buttons stand wrong, and then checks the height of the small
 * text beneath the titles.
 */
import { startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test.each([1, 1.3])("back keeps its corner beside any title, in letters of %d", async (letters) => {
  walk = await startWalk(`/bench.html?part=Headers&letters=${letters}`);
  const { page } = walk;
  const headers = page.getByRole("region");
  await headers.first().waitFor();
  for (const width of [360, 390, 412]) {
    await page.setViewportSize({ width, height: 640 });
    const crooked = await headers.evaluateAll((all) =>
      all.flatMap((header) => {
        const { top, right } = header.getBoundingClientRect();
        // The first button in the markup is taken for back, and all the others are judged by where
        // it stands.
        const [back, ...others] = [...header.querySelectorAll("button, [role=button]")].map(
          (button) => button.getBoundingClientRect(),
        );
        // A single other button has to start less than 48 pixels above or below back, which keeps
        // the two on one line. With none or several, this rule doesn't apply.
        const isOneBeside =
          others.length !== 1 || Math.abs((others[0]?.top ?? 0) - (back?.top ?? 0)) < 48;
        const isStraight =
          back?.left === 16 &&
          back.top === top + 8 &&
          isOneBeside &&
          others.every((button) => button.left > back.right && button.right <= right - 16);
        return isStraight ? [] : [header.getAttribute("aria-label")];
      }),
    );
    // The width is compared along with the names only so that a failure tells at which width it
    // happened.
    expect({ width, crooked }).toEqual({ width, crooked: [] });

    // The limit grows with the letters: 33 pixels at size 1, and 42.9 at 1.3.
    const heights = await page
      .getByText(/^Teaches the old holds/)
      .evaluateAll((lines) => lines.map((line) => line.getBoundingClientRect().height));
    // Two lines of small letters.
    expect(Math.max(...heights)).toBeLessThan(33 * letters);
  }
});
