import { pushSession } from "../notices/push-session";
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
  expect(findsQuery(filter)).toBe(query);
});

test("a find has every field, whatever the server leaves out", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  const bare = {
    id: "",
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
  const sent = { id: 0, title: 7, note: 5, category: null, tags: "a", analysis: null, mine: false };
  controls.answerNext({ path: FINDS, body: { items: [null, sent] } });

  expect(await listFinds(baseUrl, deviceKey)).toEqual({
    items: [bare, { ...bare, title: "7", mine: false }],
    next_cursor: null,
    total: 2,
    shelves: [],
  });
});

test("a find is saved, changed, shown to others, copied and deleted", async () => {
  const { baseUrl, deviceKey } = startServer("leo@kiru.example");
  const { id } = await createFind(baseUrl, deviceKey, { text: "Oolong", source_app: "kiru" });
  await updateFindNote(baseUrl, deviceKey, id, "For Diya");
  await updateFindTags(baseUrl, deviceKey, id, ["tea"]);
  expect(await publishFind(baseUrl, deviceKey, id)).toMatchObject({ note: "For Diya" });
  expect(await unpublishFind(baseUrl, deviceKey, id)).toMatchObject({ published_at: null });
  const copy = await keepFind(baseUrl, deviceKey, id);
  expect(await listRelatedFinds(baseUrl, deviceKey, id)).toMatchObject([{ id: copy.id }]);
  expect(await enrichFind(baseUrl, deviceKey, id)).toMatchObject({
    analysis: { status: "pending" },
  });

  await deleteFind(baseUrl, deviceKey, id);
  await expect(getFind(baseUrl, deviceKey, id)).rejects.toMatchObject({ status: 404 });
  expect(await listAllFinds(baseUrl, deviceKey)).toMatchObject([{ id: copy.id, tags: ["tea"] }]);
});

test("a walk through the library ends, whatever the server offers", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  controls.answerNext({ path: FINDS, times: 99, body: { items: [{}], next_cursor: "more" } });
  expect(await listAllFinds(baseUrl, deviceKey, { q: "tea" })).toHaveLength(40);
  expect(controls.requests().at(-1)?.query).toEqual({ q: "tea", before: "more" });

  controls.reset();
  controls.answerNext({ path: FINDS, body: { items: [], next_cursor: "more" } });
  expect(await listAllFinds(baseUrl, deviceKey)).toEqual([]);
});

test.each([
  [400, { text: HTML }, TOO_LARGE],
  [502, { text: HTML }, "HTTP 502"],
  [413, { text: "request body exceeded 10 MB" }, "HTTP 413"],
  [400, { body: { detail: [{ msg: "Too long" }, "Too odd", 7] } }, "Too long; Too odd"],
  [400, { body: { detail: { msg: "Too long" } } }, "Too long"],
  [400, { body: { detail: "" } }, "HTTP 400"],
  [500, {}, "HTTP 500"],
  [404, { text: "<b>Gone</b>" }, "<b>Gone</b>"],
])("a save answered with %i and %j says %j", async (status, answer, message) => {
  const { baseUrl, deviceKey, controls } = startServer();
  controls.answerNext({ path: FINDS, status, ...answer });
  await expect(createFind(baseUrl, deviceKey, {})).rejects.toMatchObject({ status, message });
});

test("requests say which device asks, once it is known", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  controls.answerNext({ path: FINDS, times: 2, body: {} });
  await listFinds(baseUrl, deviceKey);
  pushSession.token = "phone-1";
  await listFinds(baseUrl, deviceKey);
  const tokens = controls.requests().map(({ headers }) => headers["X-Kiru-Push-Token"]);
  expect(tokens).toEqual([undefined, "phone-1"]);
});

test("a find's id from outside can't delete the account", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  controls.answerNext({ path: `${FINDS}/..%2Fme`, method: "DELETE", status: 404 });
  await expect(deleteFind(baseUrl, deviceKey, "../me")).rejects.toMatchObject({ status: 404 });
  await expect(deleteFind(baseUrl, deviceKey, "..")).rejects.toThrow("Not found");
  expect(controls.requests()).toHaveLength(1);
});

test.each([[null], [{ detail: "soon" }]])("%j is read as no related finds", async (body) => {
  const { baseUrl, deviceKey, controls } = startServer();
  controls.answerNext({ path: `${FINDS}/f1/related`, body });
  expect(await listRelatedFinds(baseUrl, deviceKey, "f1")).toEqual([]);
});
