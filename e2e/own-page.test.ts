/*
 * Follows changes on the user's own page to where they must arrive: the picked styles in the
 * keyboard's storage, the tone in a line on the page, and the username in a request to the server.
 * Both tests open the profile screen through the lab and sign in there. Since a press returns
 * before its effect is stored or sent, results are read repeatedly until they fit.
 */
import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

/**
 * A string has to match the whole name, so "Back" finds no longer label; a pattern sets its own
 * limits.
 */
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
    // Order counts: the two new picks stand behind the earlier ones, as they were pressed.
    expect(JSON.parse(picks)).toEqual(["warm", "humor", "tighter", "dry", "casual"]);
  });

  await button("Edit tone matrix").click();
  await button(/^How warm do you sound/).click();
  await button("Dry. Flat, few extra words.").click();
  await button("Save how you sound").click();
  // It stands above the questions, and the button far below them.
  const saved = page.getByText("Saved. Suggest will sound like this.");
  // Until the message is drawn there is no box, and the comparison fails and is tried again. Above
  // the window's top, `y` would be negative.
  await eventually(async () => expect((await saved.boundingBox())?.y).toBeGreaterThan(0));
  await button("Back").click();
  await page.getByText(/^“dry, /).waitFor();
});

test("a username keeps what a composing keyboard writes, and says what is saved of it", async () => {
  walk = await startWalk("/app.html?lab=on&screen=profile");
  const { page, server } = walk;
  await signInAs(page, "asha@kiru.example");
  await button("Edit username and profile").click();
  const field = page.getByRole("textbox", { name: "Username" });
  await field.fill("");
  const keyboard = await page.context().newCDPSession(page);
  // Each step sends the whole text composed so far, not just the new letter. The field must not
  // tidy it up meanwhile, even where it holds a space or an accent.
  for (const text of ["T", "Th", "The", "The ", "The É", "The Éa", "The Éas", "The Éast"]) {
    const end = text.length;
    await keyboard.send("Input.imeSetComposition", {
      text,
      selectionStart: end,
      selectionEnd: end,
    });
    await eventually(async () => expect(await field.inputValue()).toBe(text));
  }
  // This ends the composition. The field keeps "The Éast", while the name made of it drops the
  // space and the "É" and lowers the "T", which gives "theast".
  await keyboard.send("Input.insertText", { text: "The Éast" });
  expect(await field.inputValue()).toBe("The Éast");
  await page.getByText("Up to 20 letters, numbers, and underscores: @theast.").waitFor();
  await page.getByText("@theast is yours.").waitFor();

  await button("Save profile").click();
  await eventually(async () => {
    const sent = server.requests().filter(({ method }) => method === "PATCH");
    // The list must match in length too, so a second PATCH would fail the test.
    expect(sent.map(({ body }) => body)).toMatchObject([{ username: "theast" }]);
  });
});
