import {
  deleteContactPersona,
  fetchContactPersona,
  onboardContactPersona,
  patchContactPersona,
} from "../persona/persona-client";
import { startServer } from "../testing";
import { fetchThreadMessages, fetchThreads, patchThread } from "./threads-client";

test("a chat lists its messages and keeps what is said of its contact", async () => {
  const { session } = startServer();
  const first = await fetchThreads(session);
  const second = await fetchThreads(session, first.next_cursor);
  expect(second.items.length).toBeGreaterThan(0);
  expect(first.items).not.toContainEqual(second.items[0]);

  const id = first.items[0]?.id ?? "";
  expect((await fetchThreadMessages(session, id))[0]).toHaveProperty("role");

  await patchThread(session, id, { tone: "dry" });
  await onboardContactPersona(session, id, { goal: "plans" });
  await patchContactPersona(session, id, { instructions: "No calls" });
  expect(await fetchContactPersona(session, id)).toMatchObject({
    tone: "dry",
    goal: "plans",
    instructions: "No calls",
  });

  await deleteContactPersona(session, id);
  await expect(fetchContactPersona(session, id)).rejects.toMatchObject({ status: 404 });
});

test("an id can't lead a deletion to the account", async () => {
  const { session, controls } = startServer();
  await expect(deleteContactPersona(session, "../../me")).rejects.toThrow();
  await expect(deleteContactPersona(session, "..")).rejects.toThrow("Not found");
  expect(controls.requests().map(({ path }) => path)).toEqual([
    "/api/v1/persona/threads/..%2F..%2Fme",
  ]);
});
