/*
 * A link is shared into the signed-in app, read by the server, given a note and a shelf, and
 * saved. The test holds and moves the server's clock to see the reading state and then its result.
 * At the end it compares the calls that changed something, in order, with what was pressed.
 */
import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
beforeEach(async () => {
  walk = await startWalk();
});
afterEach(() => walk.end());

test("a link shared into the app is read, and lands on the chosen shelf with its note", async () => {
  const { page, server } = walk;
  await page.getByRole("heading").first().waitFor();
  await page.evaluate(() => {
    window.__kiru.setPermissions({ notifications: "granted", microphone: "granted" });
    window.__kiru.setGrants({ enabled: true, selected: true });
  });
  await signInAs(page, "asha@kiru.example");
  const home = page.getByRole("tab", { name: "Home" });
  await home.waitFor();

  // The clock stops before the share, so that "Reading…" stays long enough to be seen. It then
  // runs on and jumps six seconds to let the reading finish.
  server.holdTime(true);
  await page.evaluate(() =>
    window.__kiru.share({ url: "https://sundaytins.example/mango-milk-cake" }),
  );
  await page.getByText("Reading…").waitFor();
  server.holdTime(false);
  server.advanceTime(6000);
  await page.getByText("INDEXED").waitFor();
  await page.getByText("Mango milk cake for twenty").waitFor();

  await page.getByRole("textbox", { name: "Personal note" }).fill("for Amma");
  await page.getByRole("button", { name: "Read later" }).click();
  await page.getByRole("button", { name: "Places", exact: true }).click();
  await page.getByRole("button", { name: "Save to Places" }).click();
  await home.waitFor();

  await eventually(async () => {
    // Kept are calls to the finds themselves or to one with a 36-character id, so a path such as
    // /finds/rooms/catalog drops out. Split at the slashes, /api/v1/finds/<id>/enrich has "enrich"
    // at index 5, and a path without an action gives "".
    const changes = server
      .requests()
      .filter(({ method, path }) => method !== "GET" && /\/finds(\/[\da-f-]{36}.*)?$/.test(path))
      .map(({ method, path, body, status }) => [method, path.split("/")[5] ?? "", body, status]);
    expect(changes).toEqual([
      ["POST", "", expect.objectContaining({ url: expect.stringContaining("mango") }), 200],
      ["POST", "enrich", "", 200],
      ["PATCH", "", { note: "🍝 Read later — for Amma" }, 200],
      ["POST", "move", { shelf: "Places" }, 200],
    ]);
  });
  expect(walk.complaints).toEqual([]);
});
