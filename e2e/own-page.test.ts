import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const button = (name: string | RegExp) =>
  walk.page.getByRole("button", { name, exact: typeof name === "string" });

test("picks reach the keyboard, and a new tone says in sight that it is saved", async () => {
  walk = await startWalk("/app.html?lab=on&screen=profile");
  const { page } = walk;
  await signInAs(page, "asha@kiru.example");
  await button(/^Rewrite/).click();
  await button("Rewrite Dry").click();
  await button("Rewrite Casual").click();
  await eventually(async () => {
    const picks = await page.evaluate(() => window.__kiru.storage.get("rewrite_styles"));
    expect(JSON.parse(picks)).toEqual(["warm", "humor", "tighter", "dry", "casual"]);
  });

  await button("Edit tone matrix").click();
  await button(/^How warm do you sound/).click();
  await button("Dry. Flat, few extra words.").click();
  await button("Save how you sound").click();
  // It stands above the questions, and the button far below them.
  const saved = page.getByText("Saved. Suggest will sound like this.");
  await eventually(async () => expect((await saved.boundingBox())?.y).toBeGreaterThan(0));
  await button("Back").click();
  await page.getByText(/^“dry, /).waitFor();
});
