/*
 * Works with saved finds and the shelves they lie on: moving, renaming, adding, noting and
 * deleting. Results are read from the page or from the server's record of requests, and the last
 * test also plays a second phone by calling the server directly. Several shelves are looked up
 * with their number of saves in the name, which checks the steps before along the way.
 */
import { comeHome, eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const button = (name: string | RegExp) => walk.page.getByRole("button", { name, exact: true });
const heading = (name: string) => walk.page.getByRole("heading", { name, exact: true });
const back = () => walk.page.evaluate(() => window.__kiru.back());

test("a save is found again on its shelf and moved, the shelf renamed, and a link added", async () => {
  walk = await startWalk("/app.html?lab=on&screen=saved");
  const { page, server } = walk;
  await signInAs(page, "asha@kiru.example");

  await button(/^Collections/).click();
  // The pattern leaves the number of saves open, so it goes on matching when that number changes.
  const shelf = button(/^The fern book, /);
  await shelf.click();
  await heading("The fern book").waitFor();
  await back();
  await shelf.waitFor();
  // At the foot of the page, where it was pressed.
  await eventually(async () => expect((await shelf.boundingBox())?.y).toBeLessThan(844));
  await shelf.click();
  await button("Repot a fern without drama").click();
  await button("Move").click();
  await button("Move to another collection").click();
  await button("Use How-to").click();
  await heading("How-to").waitFor();
  await button("Repot a fern without drama").waitFor();
  await back();

  // The mouse goes down and stays down until the menu shows, which makes this a long press. An
  // ordinary click would open the shelf instead.
  await button(/^The fern book, 2 saves/).hover();
  await page.mouse.down();
  await button("Edit name").waitFor();
  await page.mouse.up();
  await page.keyboard.press("Escape");
  await button("Edit name").waitFor({ state: "hidden" });
  // Shift+F10 is the usual key for a context menu, so the same menu has to be within reach without
  // a long press.
  await button(/^The fern book, 2 saves/).press("Shift+F10");
  await page.getByRole("dialog", { name: "The fern book" }).waitFor();
  await button("Edit name").click();
  await page.getByRole("textbox", { name: "Collection name" }).fill("Ferns");
  await button("Save name").click();
  await button(/^Ferns, 2 saves/).waitFor();

  await button("Share a link").click();
  // The link comes without a scheme and runs straight into an ellipsis and a remark, so it has to
  // be picked out of the text.
  await page
    .getByRole("textbox", { name: "Link to share" })
    .fill("twotongues.example/false-friends… read it with Amma");
  await button("Share link").click();
  await button("Share link").waitFor({ state: "hidden" });
  server.advanceTime(10_000);
  // This title wasn't typed anywhere; it turns up once the server has had its ten seconds.
  await button("Forty false friends between two languages").waitFor();
});

test("a note is saved when a link leads away from it, and still there afterwards", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  await comeHome(page, "asha@kiru.example");
  await page.getByRole("tab", { name: "Curatorix" }).click();
  await button(/^Collections/).click();
  await button("Rooftop film night").first().click();
  const note = page.getByRole("textbox", { name: "Your note" });
  await note.click();
  await page.keyboard.type("Bring a rug");
  // Nothing has been pressed to save the note, so leaving the page has to do it.
  await page.evaluate(() => window.__kiru.openLink("kiru://friends/requests"));
  await heading("Friends").waitFor();
  // A list matches only at the same length, so exactly one PATCH may have been sent: none fails,
  // and so does one for each letter.
  await eventually(async () =>
    expect(server.requests().filter(({ method }) => method === "PATCH")).toMatchObject([
      { body: { note: "Bring a rug" } },
    ]),
  );
  await back();
  await note.waitFor();
  expect(await note.inputValue()).toBe("Bring a rug");
});

test("a shelf is deleted with what another phone has put there, once its user knows of that", async () => {
  walk = await startWalk("/app.html?lab=on&screen=saved");
  const { page, server } = walk;
  await signInAs(page, "asha@kiru.example");
  await button(/^Collections/).click();
  const shelf = button(/^Amma's sixtieth, 3 saves/);
  await shelf.waitFor();

  // A token of the same account makes the requests below look like those of another device.
  const headers = { Authorization: `Bearer ${server.signIn("asha@kiru.example")}` };
  const onOtherPhone = async (path: string, data: object) => {
    // The path starts with a slash, so only the origin of the page's address is kept, whichever
    // port it has.
    const address = new URL(`/api/v1/finds${path}`, page.url()).href;
    return (await page.request.post(address, { headers, data })).json();
  };
  const { id } = await onOtherPhone("", { text: "Sixty candles" });
  await onOtherPhone(`/${id}/move`, { shelf: "Amma's sixtieth" });

  await shelf.press("Shift+F10");
  await button("Delete collection").click();
  // The page was loaded with 3 saves and the other phone has added one. Waiting for the 4 makes
  // sure that the question names what will really go.
  await page.getByText("Delete Amma's sixtieth and the 4 saves in it.").waitFor();
  // A click that fails is dropped after a second, since the shelf alone decides: if it is still
  // there after two more, the wait throws and the round is repeated.
  await eventually(async () => {
    // A press on what has just come under the finger does nothing yet.
    await button("Delete collection")
      .click({ timeout: 1000 })
      .catch(() => {});
    await shelf.waitFor({ state: "detached", timeout: 2000 });
  });
});
