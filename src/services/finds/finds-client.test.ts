import { startServer } from "../testing";
import {
  createFind,
  deleteFind,
  enrichFind,
  findsQuery,
  getFind,
  keepFind,
  listAllFinds,
  listFinds,
  listRelatedFinds,
  publishFind,
  unpublishFind,
  updateFindNote,
  updateFindTags,
} from "./finds-client";
import { pushSession } from "./push-session";

const FINDS = "/api/v1/finds";
const HTML = "<!DOCTYPE html><html><body>Too large</body></html>";
const TOO_LARGE =
  "Upload was rejected (video may be too large for this request). Try a shorter clip.";

test.each([
  [{}, ""],
  [{ category: " Food ", hashtag: " #ramen ", q: " a b " }, "?category=+Food+&hashtag=ramen&q=a+b"],
  [{ hashtag: "#", q: "  ", before: "", limit: 0 }, ""],
  [
    { q: "it's (50%) off!~*", before: "x/1", limit: 1 },
    "?q=it%27s+%2850%25%29+off%21%7E*&before=x%2F1&limit=1",
  ],
])("the filter %j asks with %j", (filter, query) => {
  expect(findsQuery(filter).address).toBe(query);
});

test("a find has every field, whatever the server leaves out", async () => {
  const { session, controls } = startServer();
  const bare = {
    id: "7",
    url: "",
    text: "",
    note: "",
    source_app: "",
    category: "Other",
    title: "",
    tags: [],
    kind: "",
    summary: "",
    subtags: [],
    entities: [],
    analysis: { status: "pending", meta: {} },
    published_at: null,
    created_at: "",
    mine: true,
  };
  const sent = { id: 7, title: 7, note: 5, category: null, tags: "a", analysis: null, mine: false };
  controls.answerNext({ path: FINDS, body: { items: [null, { id: 0 }, { id: 7 }, sent] } });

  expect(await listFinds(session)).toEqual({
    items: [bare, { ...bare, title: "7", mine: false }],
    next_cursor: null,
    total: 2,
    shelves: [],
  });
});

test("a find is saved, changed, shown to others, copied and deleted", async () => {
  const { session } = startServer("leo@kiru.example");
  const { id } = await createFind(session, { text: "Oolong", source_app: "kiru" });
  await updateFindNote(session, id, "For Diya");
  await updateFindTags(session, id, ["tea"]);
  expect(await publishFind(session, id)).toMatchObject({ note: "For Diya" });
  expect(await unpublishFind(session, id)).toMatchObject({ published_at: null });
  const copy = await keepFind(session, id);
  expect(await listRelatedFinds(session, id)).toMatchObject([{ id: copy.id }]);
  expect(await enrichFind(session, id)).toMatchObject({
    analysis: { status: "pending" },
  });

  await deleteFind(session, id);
  await expect(getFind(session, id)).rejects.toMatchObject({ status: 404 });
  expect(await listAllFinds(session)).toMatchObject([{ id: copy.id, tags: ["tea"] }]);
});

test("a walk through the library keeps to what is looked for", async () => {
  const { session, controls } = startServer();
  controls.answerNext({ path: FINDS, body: { items: [{ id: 1 }], next_cursor: "more" }, times: 2 });
  expect(await listAllFinds(session, { q: "tea" })).toHaveLength(2);
  expect(controls.requests().at(-1)?.query).toMatchObject({ q: "tea", before: "more" });
});

test.each([
  [400, { text: HTML }, TOO_LARGE],
  [502, { text: HTML }, "HTTP 502"],
  [413, { text: "request body exceeded 10 MB" }, "HTTP 413"],
  [400, { body: { detail: [{ msg: "Too long" }, "Too odd", 7] } }, "Too long; Too odd"],
  [400, { body: { detail: { msg: "Too long" } } }, "Too long"],
  [400, { body: { detail: "" } }, "HTTP 400"],
  [500, {}, "HTTP 500"],
  [504, { body: { message: "Endpoint request timed out" } }, "HTTP 504"],
  [400, { text: "<html><h1>400 Bad Request</h1></html>" }, TOO_LARGE],
  [404, { text: "<b>Gone</b>" }, "HTTP 404"],
  [404, { body: { detail: "<b>Gone</b>" } }, "HTTP 404"],
])("a save answered with %i and %j says %j", async (status, answer, message) => {
  const { session, controls } = startServer();
  controls.answerNext({ path: FINDS, status, ...answer });
  await expect(createFind(session, {})).rejects.toMatchObject({ status, message });
});

test("requests say which device asks, once it is known", async () => {
  const { session, controls } = startServer();
  controls.answerNext({ path: FINDS, times: 2, body: { items: [] } });
  await listFinds(session);
  pushSession.token = "phone-1";
  await listFinds(session);
  const tokens = controls.requests().map(({ headers }) => headers["X-Kiru-Push-Token"]);
  expect(tokens).toEqual([undefined, "phone-1"]);
});

test("a find's id from outside can't delete the account", async () => {
  const { session, controls } = startServer();
  controls.answerNext({ path: `${FINDS}/..%2Fme`, method: "DELETE", status: 404 });
  await expect(deleteFind(session, "../me")).rejects.toMatchObject({ status: 404 });
  await expect(deleteFind(session, "..")).rejects.toThrow("Not found");
  expect(controls.requests()).toHaveLength(1);
});

test("a photo has the time of an upload, where a link has given up", () => {
  jest.useFakeTimers();
  const { session } = startServer();
  const server = jest.mocked(globalThis.fetch).mockReset();
  server.mockReturnValue(new Promise(() => {}));
  void createFind(session, { url: "https://tea.example" });
  void createFind(session, { image_b64: "iVBORw0KGgo" });
  jest.advanceTimersByTime(100_000);
  expect(server.mock.calls.map(([, options]) => options?.signal?.aborted)).toEqual([true, false]);
  jest.useRealTimers();
});
