/*
 * Opens a saved find from the assistant's answer and comes back, once with an unsent text in the
 * field and once with a question just sent. Both cases take the same detour within one signed-in
 * walk.
 */
import { signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const button = (name: string) => walk.page.getByRole("button", { name, exact: true });

test("the assistant shows what was saved, and a look at it leaves the talk as it was", async () => {
  walk = await startWalk("/app.html?lab=on&screen=assistant");
  const { page } = walk;
  await signInAs(page, "asha@kiru.example");
  const field = page.getByRole("textbox", { name: "Message the assistant" });
  const find = page.getByRole("link", { name: "Rooftop film night" });

  await button("New task").click();
  await button("What did I save?").click();
  await find.waitFor();
  await field.fill("Is it still on");
  const lookAtFind = async () => {
    await find.click();
    await page.getByRole("heading", { name: "Rooftop film night" }).waitFor();
    await page.evaluate(() => window.__kiru.back());
    // The link has to show again before the detour counts as over, so what follows reads the talk
    // and not the find's page.
    await find.waitFor();
  };
  await lookAtFind();
  expect(await field.inputValue()).toBe("Is it still on");

  await field.fill("Weather in Lisbon");
  await button("Send").click();
  // There is no wait for the answer before leaving, so it has to arrive even if the talk is out of
  // sight meanwhile.
  await lookAtFind();
  await page.getByText("Humidity").waitFor();
});
