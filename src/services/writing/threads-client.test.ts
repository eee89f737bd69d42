import {
  deleteContactPersona,
  fetchContactPersona,
  onboardContactPersona,
  patchContactPersona,
} from "../persona/persona-client";
import { startServer } from "../testing";
import { fetchThreadMessages, fetchThreads, patchThread } from "./threads-client";

test("a chat lists its messages and keeps what is said of its contact", async () => {
  const { baseUrl, deviceKey } = startServer();
  const first = await fetchThreads(baseUrl, deviceKey);
  const second = await fetchThreads(baseUrl, deviceKey, first.next_cursor);
  expect(second.items.length).toBeGreaterThan(0);
  expect(first.items).not.toContainEqual(second.items[0]);

  const id = first.items[0]?.id ?? "";
  expect((await fetchThreadMessages(baseUrl, deviceKey, id))[0]).toHaveProperty("role");

  await patchThread(baseUrl, deviceKey, id, { tone: "dry" });
  await onboardContactPersona(baseUrl, deviceKey, id, { goal: "plans" });
  await patchContactPersona(baseUrl, deviceKey, id, { instructions: "No calls" });
  expect(await fetchContactPersona(baseUrl, deviceKey, id)).toMatchObject({
    tone: "dry",
    goal: "plans",
    instructions: "No calls",
  });

  await deleteContactPersona(baseUrl, deviceKey, id);
  await expect(fetchContactPersona(baseUrl, deviceKey, id)).rejects.toMatchObject({ status: 404 });
});

test("an id can't lead a deletion to the account", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  await expect(deleteContactPersona(baseUrl, deviceKey, "../../me")).rejects.toThrow();
  await expect(deleteContactPersona(baseUrl, deviceKey, "..")).rejects.toThrow("Not found");
  expect(controls.requests().map(({ path }) => path)).toEqual([
    "/api/v1/persona/threads/..%2F..%2Fme",
  ]);
});
