/*
 * Runs the friend routes through simulated phones: asking, accepting, declining, ending and
 * searching. Each test starts its own world, so no request or answer leaks into the next, and time
 * moves only where a test advances the clock. Expected ids and counts come from the seeded people,
 * friendships and shares.
 */
import { MINUTE } from "./clock";
import { type Phone, startWithPhones } from "./testing-phones";

const relationTo = async (call: Phone, id: string) =>
  (await call("GET", `/api/v1/friends/users/${id}`)).body.relation;

// The first three rows are the three relations that already exist, each of which blocks another
// request.
test.each([
  ["a friend", "diya", 409],
  ["somebody who was asked", "tomas", 409],
  ["somebody who has asked", "meher", 409],
  ["oneself", "asha", 400],
  ["nobody", "no-one", 404],
  ["somebody else", "leena", 204],
])("asking %s answers %s with %s", async (_, user_id, status) => {
  const answer = await startWithPhones().asha("POST", "/api/v1/friends/requests", {
    user_id,
    note: "",
  });
  expect(answer.status).toBe(status);
  // A refusal has to explain itself in a full sentence; the 204 has no such detail.
  if (status > 299) expect(answer.body.detail).toMatch(/\.$/);
});

test("somebody who was asked says yes after a while, which makes a notice", async () => {
  const { asha, controls } = startWithPhones();
  const notices = async () => (await asha("GET", "/api/v1/friends/notices")).body;
  await asha("POST", "/api/v1/friends/requests", { user_id: "leena", note: "Page 28?" });
  expect(await relationTo(asha, "leena")).toBe("requested");

  // Marks all earlier notices as read, so that whatever is unread afterwards is new.
  await asha("POST", "/api/v1/friends/notices/read", {});
  // Long enough for the answer after 8 seconds, too short for the seeded request after 6 minutes,
  // which would add a second unread notice.
  controls.advanceTime(MINUTE);
  expect(await relationTo(asha, "leena")).toBe("friends");
  const unread = (await notices()).filter(({ read }: { read: boolean }) => !read);
  expect(unread).toMatchObject([{ kind: "accept", actor_id: "leena", actor_name: "Leena Thomas" }]);

  await asha("POST", "/api/v1/friends/notices/read", { id: unread[0].id });
  expect((await notices())[0].read).toBe(true);
});

test.each([
  ["accept", "friends"],
  ["decline", "none"],
])("a request is over after %s, and only who was asked may answer", async (answer, relation) => {
  const { asha, leo } = startWithPhones();
  const { incoming, incoming_count } = (await asha("GET", "/api/v1/friends/requests")).body;
  const path = `/api/v1/friends/requests/${incoming[0].friendship_id}/${answer}`;
  // Has to come before the real answer: afterwards the request is closed and anybody would get a
  // 404.
  expect((await leo("POST", path)).status).toBe(404);
  expect((await asha("POST", path)).status).toBe(204);
  // An answered request can't be answered again, whichever way it went.
  expect((await asha("POST", path)).status).toBe(404);

  expect(await relationTo(asha, incoming[0].user_id)).toBe(relation);
  // The note came with the request, and goes with it.
  expect((await asha("GET", "/api/v1/friends")).body.items[0]).not.toHaveProperty("note");
  const after = (await asha("GET", "/api/v1/friends/requests")).body;
  expect(after.incoming_count).toBe(incoming_count - 1);
});

test("an ended friendship takes along what was shared", async () => {
  const { asha } = startWithPhones();
  const shares = async () => (await asha("GET", "/api/v1/finds/friend-shares")).body.length;
  // One find from Diya and one shelf from Kabir; only Kabir's is left at the end.
  expect(await shares()).toBe(2);
  await asha("DELETE", "/api/v1/friends/diya");
  expect(await relationTo(asha, "diya")).toBe("none");
  expect(await shares()).toBe(1);
});

// Covers a piece of a display name, a handle with "@" in another letter case, a handle alone, a
// full name and a blank text, which finds nobody.
test.each([
  ["menon", ["diya"]],
  ["@KABIR_out", ["kabir"]],
  ["nila_by", ["nila"]],
  ["tomas rivera", ["tomas"]],
  [" ", []],
])("searching for %j finds %j, and never oneself", async (text, ids) => {
  const { body } = await startWithPhones().asha(
    "GET",
    `/api/v1/friends/search?q=${encodeURIComponent(text)}`,
  );
  expect(body.items.map(({ user_id }: { user_id: string }) => user_id)).toEqual(ids);
});
