/*
 * Follows one account's chats through the API: page by page, after a new message, and through a
 * rename and a removal. Each test has a server of its own, so a moved clock or a removed chat
 * stays within its test.
 */
import { createServer } from "./app";
import { MINUTE } from "./clock";
import { callerOf } from "./testing";

function ashasPhone() {
  const server = createServer();
  return {
    controls: server.controls,
    call: callerOf(server, server.controls.signIn("asha@kiru.example")),
  };
}

test("all chats come page by page, the latest first", async () => {
  const { call } = ashasPhone();
  const seen: { id: string; last_active_at: string }[] = [];
  let pages = 0;
  // The empty start leaves the query out of the first request. After that each page names the next
  // cursor, and null ends the loop.
  for (let before: string | null = ""; before !== null; pages++) {
    const page = await call("GET", `/api/v1/threads${before && `?before=${before}`}`);
    seen.push(...page.body.items);
    before = page.body.next_cursor;
    expect(page.body.total).toBeGreaterThanOrEqual(seen.length);
  }
  expect(pages).toBeGreaterThanOrEqual(3);
  // No chat may come twice, so pages must not overlap.
  expect(new Set(seen.map(({ id }) => id)).size).toBe(seen.length);
  const times = seen.map((thread) => thread.last_active_at);
  expect(times).toEqual([...times].sort().reverse());
});

test("a new message brings its chat to the top", async () => {
  const { call, controls } = ashasPhone();
  expect((await call("GET", "/api/v1/threads")).body.items[0].id).toBe("diya");
  // The clock is moved by hand; within these three minutes the message about seats arrives and
  // lifts its chat above "diya".
  controls.advanceTime(3 * MINUTE);
  expect((await call("GET", "/api/v1/threads")).body.items[0].id).toBe("kabir-2");
  const messages = (await call("GET", "/api/v1/threads/kabir-2/messages")).body;
  expect(messages.at(-1)).toMatchObject({ role: "them", text: expect.stringContaining("Seats") });
});

test("a person is renamed and removed in the list too", async () => {
  const { call } = ashasPhone();
  const path = "/api/v1/persona/threads/kabir-2";
  await call("PATCH", path, { contact_name: "Kabir from Hampi" });
  // This patch leaves the name out, so the earlier one must stay, while an empty text counts as a
  // change.
  expect((await call("PATCH", path, { instructions: "" })).body).toMatchObject({
    contact_name: "Kabir from Hampi",
    tone: "casual",
    instructions: "",
  });
  const names = async () =>
    (await call("GET", "/api/v1/threads")).body.items.map(({ title }: { title: string }) => title);
  // The list shows the title, which has to follow contact_name.
  expect(await names()).toContain("Kabir from Hampi");

  await call("DELETE", path);
  expect(await names()).not.toContain("Kabir from Hampi");
  expect((await call("GET", path)).status).toBe(404);
});
