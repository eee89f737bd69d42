/*
 * Hands the app a captured chat, then changes the notes and the name of the person in it. The
 * capture comes first because the person's page quotes the last message from it, and the new name
 * has to be stored before the list can be searched for it.
 */
import { signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const button = (name: string) => walk.page.getByRole("button", { name, exact: true });

test("a person gets an opener from the last chat, notes and a name that all lists show", async () => {
  walk = await startWalk("/app.html?lab=on&screen=messages");
  const { page } = walk;
  await signInAs(page, "asha@kiru.example");
  await page.evaluate(() => {
    const messages = [{ role: "them", text: "Are you coming on Saturday?" }];
    // The messages travel as a JSON string inside the object, so they are serialized here, in the
    // page.
    const snapshot_json = JSON.stringify({ contact_name: "Diya", messages });
    return window.__kiru.captureChat({
      snapshot_json,
      status: "ok",
      summary: "",
      at: "",
      trigger: "suggest",
    });
  });
  await button("Open Diya").click();
  await page.getByText("“Are you coming on Saturday?”").waitFor();

  await button("Open Diya personality").click();
  await page.getByRole("textbox", { name: "About this person" }).fill("Hates the coffee brick.");
  // This is seen before anything is saved, so the description has to follow the typing.
  await page.getByText(/^Diya comes across as .+ Hates the coffee brick\.$/).waitFor();
  await button("Save changes").click();
  await button("Edit persona").click();
  await page.getByRole("textbox", { name: "Personality name" }).fill("Didi");
  await page.keyboard.press("Enter");
  await page.getByRole("heading", { name: "Didi" }).waitFor();
  await page.evaluate(() => window.__kiru.back());

  await button("Open Didi").click();
  await button("Open Didi personality").click();
  const notes = page.getByRole("textbox", { name: "About this person" });
  // Written under the old name and read under the new one: renaming must keep the notes with the
  // person.
  expect(await notes.inputValue()).toBe("Hates the coffee brick.");
});
