import type { ContactThread } from "../../services/writing/threads-client";
import { collectRecentOperations } from "./recent-operations";

const thread = (id: string, app_package: string, name: string, last_active_at: string | null) =>
  ({ id, app_package, contact_name: name, last_active_at }) as ContactThread;

const writer = (id: string, name: string, at: string | null) =>
  thread(id, " com.kiru.type.writer ", name, at);
const person = (id: string, at: string | null) => thread(id, "com.whatsapp", id, at);

const idsOf = (...threads: ContactThread[]) => collectRecentOperations(threads).map(({ id }) => id);

test("every use of a tool shows, and one person: the latest", () => {
  expect(
    collectRecentOperations([
      person("Diya", "2026-03-01T10:00:00Z"),
      writer("w1", " Grammar ", "2026-03-01T09:00:00Z"),
      person("Kabir", "2026-03-01T12:00:00Z"),
    ]),
  ).toEqual([
    {
      id: "suggest:Kabir",
      kind: "suggest",
      label: "Suggest",
      icon: "chats",
      person: "Kabir",
      threadId: "Kabir",
      at: "2026-03-01T12:00:00Z",
    },
    {
      id: "w1",
      kind: "writer",
      face: "grammar",
      label: "Grammar fix",
      detail: "Clean & natural",
      icon: "grammar",
      at: "2026-03-01T09:00:00Z",
    },
  ]);
});

test("what has no time comes last, in the order of the chats, the person at the end", () => {
  const old = "2020-01-01T00:00:00Z";
  expect(
    idsOf(
      person("Diya", null),
      writer("w1", "detect", "soon"),
      person("Kabir", "never"),
      writer("w2", "detect", null),
      writer("w3", "detect", old),
    ),
  ).toEqual(["w3", "w1", "w2", "suggest:Diya"]);
});

test("other chats of the app are neither tools nor people", () => {
  expect(
    idsOf(
      writer("w1", "rephrase", null),
      writer("w2", "constructor", null),
      thread("t", "com.kiru.type.tool", "grammar", null),
    ),
  ).toEqual([]);
});
