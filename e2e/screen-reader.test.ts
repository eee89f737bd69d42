/*
 * These tests run the app and check what a screen reader would be told without the user moving to
 * it. An observer set up by listen gathers the texts in the page's own window, and the function it
 * returns fetches them for comparison. The first test compares the whole list in order, while the
 * second asks only that one message is in it and that the focus is on the right button. In both,
 * listen must come before comeHome, since a document that is already open is not observed.
 */
import type { Page } from "playwright-core";
import { comeHome, eventually, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

/** From the next load on, keeps what a page gives a screen reader to say by itself. */
async function listen(page: Page): Promise<() => Promise<string[]>> {
  await page.addInitScript(() => {
    const heard: string[] = [];
    Object.assign(window, { heard });
    const follow = (place: Node, textOf: (added: Element) => string) =>
      new MutationObserver((changes) => {
        for (const { addedNodes } of changes) {
          for (const node of addedNodes) {
            // Only added elements count, so a change to the text of an element that is already
            // there is not heard.
            const text = node instanceof Element ? textOf(node) : "";
            if (text) heard.push(text);
          }
        }
      }).observe(place, { childList: true, subtree: true });
    follow(document, (added) => {
      const alert = added.matches('[role="alert"]') ? added : added.querySelector('[role="alert"]');
      return alert?.textContent ?? "";
    });
    // What has no place on the page is said in a region that no selector reaches.
    const attach = Element.prototype.attachShadow;
    // A mutation observer on the document does not see into shadow roots. Each root is therefore
    // observed as it is attached, through the returned object, which works for closed roots as
    // well.
    Element.prototype.attachShadow = function (options) {
      const root = attach.call(this, options);
      follow(root, (added) => (added.matches("p") ? (added.textContent ?? "") : ""));
      return root;
    };
  });
  return () => page.evaluate(() => (window as unknown as { heard: string[] }).heard);
}

test("each page is named, and what comes of a press is said once", async () => {
  walk = await startWalk("/app.html?lab=on");
  const { page } = walk;
  const heard = await listen(page);
  const said: string[] = [];
  const hear = async (text: string) => {
    // The expected list grows with each call and is compared whole, so a text said twice, or one
    // too many in between, fails here or at the next call.
    said.push(text);
    await eventually(async () => expect(await heard()).toEqual(said));
  };

  await comeHome(page, "asha@kiru.example");
  await hear("Home");
  await page.getByRole("button", { name: /^Notifications/ }).click();
  await hear("Notifications");
  await page.evaluate(() => window.__kiru.back());
  await hear("Home");
  await page.getByRole("tab", { name: "Rooms" }).press("Enter");
  await hear("Rooms");

  // Both pages bear the name of the user's own.
  await page.evaluate(() => window.__kiru.showLabScreen("profile"));
  await hear("You");
  await page.getByRole("button", { name: "Edit tone matrix" }).click();
  // The same name has to be announced again for a different page, so by the third time the list
  // ends in three entries of "You".
  await hear("You");
  await page.getByRole("button", { name: "Back" }).click();
  await hear("You");

  await page.evaluate(() => window.__kiru.showLabScreen("grammar"));
  await hear("Fix");
  const send = async (text: string) => {
    await page.getByRole("textbox", { name: "Fix draft" }).fill(text);
    await page.getByRole("button", { name: "Fix", exact: true }).click();
  };
  await send("i am running late");
  await hear("I'm running late. 😏");
  // The network goes only after the first fix has been heard, so the second draft meets the
  // failure message.
  await page.context().setOffline(true);
  await send("where are you");
  await hear("Could not fix grammar. Check your connection.");
});

test("who answers a friend's request hears what came of it, and stays with that friend", async () => {
  walk = await startWalk();
  const { page } = walk;
  const heard = await listen(page);
  await comeHome(page, "asha@kiru.example");
  await page.evaluate(() => window.__kiru.openLink("kiru://friends"));
  const button = (name: string | RegExp) =>
    page.getByRole("button", { name }).filter({ visible: true });
  const pressByKey = async (name: string | RegExp) => {
    // Focus and Enter leave the focus where a keyboard user would have it, which the check after
    // the answer depends on.
    await button(name).focus();
    await page.keyboard.press("Enter");
  };
  // With no button in focus this gives up after half a second, so a retry can follow soon.
  const focused = () => page.locator("button:focus").textContent({ timeout: 500 });

  await pressByKey(/^Requests/);
  await pressByKey("Accept Meher Irani");
  await eventually(async () => expect(await focused()).toContain("Meher Irani"));
  await eventually(async () => expect(await heard()).toContain("Accept Meher Irani. Done"));
});
