/*
 * Tries rooms with one or two members: coming in by an invite, reading each other, reporting,
 * replying and sending while a message is still on its way. `at` binds the usual actions to one
 * page, so that two people can be told apart in one test. Much of it is about places on the
 * screen, measured by the boxes of elements, and is asked again through `eventually` because the
 * layout settles only after a press. Where a test needs a certain past or a failing answer, it
 * goes to the server directly, beside the page.
 */
import type { Locator, Page } from "playwright-core";
import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

/**
 * `exact` counts for names given as strings. A regular expression is matched as it stands, so it
 * needs its own anchors.
 */
const at = (page: Page) => ({
  button: (name: string | RegExp) => page.getByRole("button", { name, exact: true }),
  heading: (name: string) => page.getByRole("heading", { name, exact: true }),
  async say(text: string) {
    await page.getByRole("textbox", { name: "Message" }).fill(text);
    await page.getByRole("button", { name: "Send message" }).click();
  },
});

test("a room is made of a shelf, somebody comes in by its invite, and both read each other", async () => {
  walk = await startWalk("/app.html?lab=on&screen=rooms");
  const asha = at(walk.page);
  await signInAs(walk.page, "asha@kiru.example");

  await asha.button("Create a room").click();
  await walk.page.getByRole("textbox", { name: "Room name" }).fill("Rain on tin roofs");
  await asha.button("The fern book").click();
  await asha.button("Create").click();
  await asha.heading("Rain on tin roofs").waitFor();
  await asha.button("Room details").click();
  await asha.button("Invite link").click();
  const invite = await walk.page.getByText(/\/join\/kiru-/).innerText();

  const zoyasPage = await walk.another();
  const zoya = at(zoyasPage);
  await signInAs(zoyasPage, "zoya@kiru.example");
  await asha.button("Back").click();
  // Takes the part from "kiru-" up to the next white space, without the address before it, since
  // the app's own link is built around it below.
  const token = /kiru-\S+/.exec(invite)?.[0];
  await zoyasPage.evaluate((link) => window.__kiru.openLink(link), `kiru://join/${token}`);
  await zoya.button("Join").click();

  const LINES = ["Mine is a shed.", "Mine is a bus stop.", "On my way."];
  // Texts come in the order of the document, so comparing them with LINES checks the order, and
  // that no line is missing or shown twice.
  const spoken = (page: Page) => page.getByText(/^(Mine is|On my way)/).allInnerTexts();
  for (const [index, line] of LINES.entries()) {
    const [speaker, listener] = index % 2 === 0 ? [zoya, walk.page] : [asha, zoyasPage];
    await speaker.say(line);
    await listener.getByText(line).waitFor();
  }
  for (const page of [walk.page, zoyasPage]) {
    await eventually(async () => expect(await spoken(page)).toEqual(LINES));
  }
});

test("a report takes one message alone, and what is opened or said next comes into sight", async () => {
  walk = await startWalk("/app.html?lab=on&screen=rooms");
  const zoyasPage = await walk.another();
  const enter = async (page: Page, email: string) => {
    await signInAs(page, email);
    await page
      .getByRole("button", { name: /^Sunday kitchen/ })
      .first()
      .click();
    await page.getByText(/^Theme for this week/).waitFor();
  };
  await Promise.all([enter(walk.page, "asha@kiru.example"), enter(zoyasPage, "zoya@kiru.example")]);

  const { page } = walk;
  // In sight means that the lower edge lies above the message field. What has no box counts as
  // 1000 down, and a missing field as 0, so that neither passes by accident and the check is tried
  // again.
  const isInSight = (found: Locator) =>
    eventually(async () => {
      const [shown, dock] = await Promise.all([
        found.boundingBox(),
        page.getByRole("textbox", { name: "Message" }).boundingBox(),
      ]);
      expect((shown?.y ?? 1000) + (shown?.height ?? 0)).toBeLessThan(dock?.y ?? 0);
    });
  await at(page).button("Report").last().click();
  await page.getByText(/^Theme for this week/).waitFor({ state: "detached" });
  await page.getByText(/^Made it without the chilli/).waitFor();
  await isInSight(page.getByText("sent when the zone ended"));

  const reply = at(page).button("Reply").last();
  await reply.click();
  await isInSight(page.getByRole("textbox", { name: "Your reply" }));
  await reply.click();
  await at(zoyasPage).say("Toast it is.");
  await isInSight(page.getByText("Toast it is."));
});

test("on a low phone the messages have half of the screen, in large letters too", async () => {
  walk = await startWalk("/app.html?lab=on&screen=rooms&letters=1.3");
  const { page } = walk;
  await page.setViewportSize({ width: 360, height: 640 });
  await signInAs(page, "asha@kiru.example");
  await at(page)
    .button(/^Quiz night/)
    .first()
    .click();
  await at(page).button("Show Recent private zones").waitFor();
  const [above, below] = await Promise.all([
    at(page).button("Create a private zone").boundingBox(),
    page.getByText(/^QUIET SHARED ROOM/).boundingBox(),
  ]);
  // From the lower edge of the last button above the messages to the top of what lies below them.
  // More than 320 of the 640 pixels must be left between the two.
  const start = (above?.y ?? 0) + (above?.height ?? 0);
  expect((below?.y ?? 0) - start).toBeGreaterThan(320);
});

test("older replies leave what is read in its place, and a row that unfolds the field in sight", async () => {
  walk = await startWalk("/app.html?lab=on&screen=rooms");
  const { page, server } = walk;
  await page.setViewportSize({ width: 360, height: 640 });
  await signInAs(page, "asha@kiru.example");
  const headers = { Authorization: `Bearer ${server.signIn("asha@kiru.example")}` };
  const rooms = new URL("/api/v1/finds/rooms", page.url());
  const newest = await fetch(`${rooms}/quiz-night/posts?sort=new`, { headers });
  const [post] = (await newest.json()).items;
  // Each reply is awaited before the next is sent, so "Guess 1" is surely the oldest and "Guess
  // 30" the newest. Within this loop `at` is the number, not the helper of that name.
  for (let at = 1; at <= 30; at++) {
    const body = JSON.stringify({ text: `Guess ${at}` });
    await fetch(`${rooms}/posts/${post.id}/comments`, { method: "POST", headers, body });
  }
  await at(page)
    .button(/^Quiz night/)
    .first()
    .click();
  await at(page).button("Reply").last().click();

  // A text that has no box gives NaN, which is close to no number, so the comparison below fails
  // instead of passing with two missing places.
  const topOf = async (text: string) =>
    (await page.getByText(text, { exact: true }).boundingBox())?.y ?? Number.NaN;
  await page.getByText("Guess 30").waitFor({ state: "attached" });
  // A click scrolls its button into view by itself. Doing that before measuring keeps this
  // movement out of the comparison.
  await at(page).button("More replies").scrollIntoViewIfNeeded();
  const before = await topOf("Guess 11");
  await at(page).button("More replies").click();
  await page.getByText("Guess 10", { exact: true }).waitFor({ state: "attached" });
  // With 0 digits, the place may differ by less than half a pixel.
  await eventually(async () => expect(await topOf("Guess 11")).toBeCloseTo(before, 0));

  const field = page.getByRole("textbox", { name: "Your reply" });
  await field.scrollIntoViewIfNeeded();
  await at(page).button("Show Recent private zones").click();
  await eventually(async () => {
    const [shown, dock] = await Promise.all([
      field.boundingBox(),
      page.getByText(/^QUIET SHARED ROOM/).boundingBox(),
    ]);
    expect((shown?.y ?? 1000) + (shown?.height ?? 0)).toBeLessThan(dock?.y ?? 0);
  });
});

test("the next message is one by itself, also where a keyboard composes its words", async () => {
  walk = await startWalk("/app.html?lab=on&screen=rooms");
  const { page, server } = walk;
  await signInAs(page, "asha@kiru.example");
  await at(page)
    .button(/^Sunday kitchen/)
    .first()
    .click();
  await page.getByText(/^Theme for this week/).waitFor();

  const path = "/api/v1/finds/rooms/sunday-kitchen/posts";
  const waiting: (() => void)[] = [];
  // Sending is held until the test lets it go, while reading passes at once. This gives time to
  // type between a press and its answer.
  await page.route(`**${path}`, async (route) => {
    if (route.request().method() === "POST") await new Promise<void>((go) => waiting.push(go));
    await route.continue();
  });
  const letGo = () =>
    eventually(async () => {
      // Exactly one message may be waiting, so a second one sent too early fails here. The check
      // comes before `pop`, so a failed try takes nothing from the list.
      expect(waiting).toHaveLength(1);
      waiting.pop()?.();
    });
  // Words that are still being composed can't be made with Playwright's own keyboard, so they are
  // sent through Chromium's DevTools protocol. Each composition replaces the one before it: "Bring
  // the m" becomes "Bring the map".
  const keyboard = await page.context().newCDPSession(page);
  const field = page.getByRole("textbox", { name: "Message" });
  const compose = (text: string) =>
    keyboard.send("Input.imeSetComposition", {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });

  await at(page).say("See you at eight");
  expect(await field.inputValue()).toBe("");
  await field.click();
  await compose("Bring the m");
  await letGo();
  await page.getByText("See you at eight").waitFor();
  await compose("Bring the map");

  // Set only after the first message has arrived, so that the 503 meets "Bring the map" and not
  // "See you at eight".
  server.answerNext({ method: "POST", path, status: 503 });
  await at(page).button("Send message").click();
  await field.click();
  await compose("And tea");
  await letGo();
  await page.getByText("Could not send").waitFor();
  await keyboard.send("Input.insertText", { text: "And teabags" });
  // `insertText` puts the finished words in place of the composed "And tea". The message that
  // failed comes back before them, on a line of its own, and neither text is lost.
  expect(await field.inputValue()).toBe("Bring the map\nAnd teabags");

  await at(page).button("Send message").click();
  await letGo();
  await page.getByText("And teabags").waitFor();
  const sent = server.requests().filter((call) => call.method === "POST" && call.path === path);
  // "Bring the map" is there twice: once in the call that got the 503, which the server lists too,
  // and once with the line that was added.
  expect(sent.map(({ body }) => body)).toEqual([
    { text: "See you at eight" },
    { text: "Bring the map" },
    { text: "Bring the map\nAnd teabags" },
  ]);
});
