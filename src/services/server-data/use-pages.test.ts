import { act, renderHook } from "@testing-library/react-native";
import { pass } from "../../ui/testing";
import {
  addItem,
  forgetAnswers,
  markLibraryChanged,
  markRoomSeen,
  markRoomsChanged,
  removeItem,
  replaceItem,
  showItem,
} from "./changes";
import { usePages } from "./use-pages";

/** A server with pages of two; `asked` are the cursors that it was asked for. */
function openList(deviceKey: string, topic = "library") {
  const asked: (string | null)[] = [];
  const server = {
    ids: ["a", "b", "c", "d"],
    failing: false,
    async fetchPage(before: string | null) {
      asked.push(before);
      if (server.failing) throw new Error("");
      const rest = server.ids.slice(before ? server.ids.indexOf(before) + 1 : 0);
      const items = rest.slice(0, 2).map((id) => ({ id }));
      const next_cursor = rest.length > 2 ? (items[1]?.id ?? null) : null;
      return { items, next_cursor, total: server.ids.length };
    },
  };
  const open = () =>
    renderHook(() =>
      usePages({
        queryKey: [deviceKey, topic],
        fetchPage: (before) => server.fetchPage(before),
        failed: { first: "Could not load", next: "Could not load more" },
      }),
    ).result;
  return { asked, server, open };
}

const idsOf = ({ items }: { items: { id: string }[] }) => items.map(({ id }) => id).join(" ");

/** Opens a list and loads both of its pages. */
async function openWhole(deviceKey: string) {
  const opened = openList(deviceKey);
  const list = opened.open();
  await pass();
  list.current.loadMore();
  await pass();
  opened.asked.length = 0;
  return { ...opened, list };
}

test("a list grows page by page, and a new opening asks for the first one alone", async () => {
  const { asked, open } = openList("asha");
  const list = open();
  expect(list.current.isFirstLoad).toBe(true);
  await pass();
  list.current.loadMore();
  list.current.loadMore();
  await pass();
  expect([idsOf(list.current), list.current.hasMore]).toEqual(["a b c d", false]);
  expect(asked).toEqual([null, "b"]);

  const again = open();
  expect(idsOf(again.current)).toBe("a b c d");
  await pass();
  expect(asked).toEqual([null, "b", null]);
  expect(idsOf(again.current)).toBe("a b c d");
});

test("when others have changed the first page, all that were loaded take its place", async () => {
  const { asked, server, open } = await openWhole("ann");
  server.ids = ["d", "new", "a", "c"];
  const again = open();
  await pass();
  expect([idsOf(again.current), asked]).toEqual(["d new a c", [null, "new"]]);
});

test("a next page that fails takes nothing away, and is asked for again only by hand", async () => {
  const { asked, server, open } = openList("bo");
  const list = open();
  await pass();
  server.failing = true;
  list.current.loadMore();
  await pass();
  list.current.loadMore();
  await pass();
  expect([idsOf(list.current), list.current.error]).toEqual(["a b", "Could not load more"]);
  expect(asked).toEqual([null, "b"]);

  server.failing = false;
  list.current.tryAgain();
  await pass();
  expect([idsOf(list.current), list.current.error]).toEqual(["a b c d", ""]);
});

test("a next page that failed is forgotten once the list ends elsewhere", async () => {
  const { server, open } = openList("gus");
  const list = open();
  await pass();
  server.failing = true;
  list.current.loadMore();
  await pass();
  server.failing = false;
  const errorWith = async (ids: string[]) => {
    server.ids = ids;
    markLibraryChanged("gus");
    await pass(1);
    return list.current.error;
  };
  expect(list.current.error).toBe("Could not load more");
  expect(await errorWith(["new", "a", "b", "c", "d"])).toBe("");
  expect(await errorWith(["a", "b", "c", "d"])).toBe("");
  list.current.loadMore();
  await pass();
  expect(idsOf(list.current)).toBe("a b c d");
});

test("a refresh begins anew, and one that fails keeps what shows until it works", async () => {
  const { server, list } = await openWhole("cy");
  server.failing = true;
  act(() => void list.current.reload());
  await pass();
  expect([idsOf(list.current), list.current.error]).toEqual(["a b c d", "Could not load"]);

  server.failing = false;
  server.ids = ["b", "c", "d"];
  await pass(5000);
  expect([idsOf(list.current), list.current.error]).toEqual(["b c d", ""]);
  act(() => void list.current.reload());
  await pass();
  expect(idsOf(list.current)).toBe("b c");
});

test("what others change loads at once where it shows, for its account alone", async () => {
  const { server, list } = await openWhole("dee");
  const elsewhere = await openWhole("eve");
  server.ids = ["a", "b", "new", "c", "d"];
  markRoomsChanged("eve");
  await pass();
  expect(idsOf(list.current)).toBe("a b c d");
  markLibraryChanged("dee");
  await pass();
  expect(idsOf(list.current)).toBe("a b new c");
  expect(idsOf(elsewhere.list.current)).toBe("a b c d");
});

test("an answer that was asked for before a change doesn't undo it, nor the first one", async () => {
  const { server, open } = openList("flo");
  const { fetchPage } = server;
  const answers: (() => void)[] = [];
  server.fetchPage = async (before) => {
    const page = await fetchPage(before);
    return new Promise((answer) => answers.push(() => answer(page)));
  };
  const list = open();
  await pass();
  server.ids = ["new", "b", "c"];
  markLibraryChanged("flo");
  removeItem(["flo", "library"], "a");
  replaceItem(["flo", "library"], { id: "b", name: "Changed" });
  answers[0]?.();
  await pass();
  expect(list.current.items).toEqual([{ id: "b", name: "Changed" }]);
  answers[1]?.();
  await pass();
  expect([idsOf(list.current), answers.length]).toEqual(["new b", 2]);
});

test("what is heard of an item shows where it is listed, and a new one comes first", async () => {
  const { asked, server, open } = openList("hal");
  const list = open();
  await pass();
  const hear = (id: string) => showItem(["hal", "library"], id, () => ({ id, name: "Heard" }));
  ["b", "older"].forEach(hear);
  await pass();
  expect(list.current.items).toEqual([{ id: "a" }, { id: "b", name: "Heard" }]);
  expect([list.current.total, asked]).toEqual([4, [null]]);

  server.failing = true;
  addItem(["hal", "library"], { id: "new" });
  await pass();
  expect([idsOf(list.current), list.current.total]).toEqual(["new a b", 5]);
});

test("a list that is to be asked for anew stays so when one of its items is heard of", async () => {
  const { asked, server, open } = openList("ida", "rooms");
  const list = open();
  await pass();
  server.failing = true;
  markRoomsChanged("ida");
  await pass();
  markRoomSeen("ida", "b");
  server.failing = false;
  server.ids = ["new", "a", "b"];
  await pass(5000);
  expect([idsOf(list.current), asked]).toEqual(["new a", [null, null, null]]);
});

test.each<[string, () => void, string]>([
  ["added", () => addItem(["jo", "library"], { id: "new" }), "new a b c d"],
  ["taken away", () => removeItem(["jo", "library"], "a"), "b c d"],
])(
  "what was %s stays so when the list opens again while reads are behind",
  async (_, change, ids) => {
    forgetAnswers();
    const { list, open } = await openWhole("jo");
    markLibraryChanged("jo");
    change();
    await pass(1000);
    expect(idsOf(list.current)).toBe(ids);
    const again = open();
    await pass(1000);
    expect(idsOf(again.current)).toBe(ids);
  },
);
