import { act, renderHook } from "@testing-library/react-native";
import {
  addItem,
  markLibraryChanged,
  markRoomsChanged,
  removeItem,
  replaceItem,
  showItem,
} from "./changes";
import { usePages } from "./use-pages";

const settle = () => act(async () => {});

/** A server with a page of two for each cursor; `asked` are the cursors that it was asked for. */
function openList(deviceKey: string, topic = "library") {
  const asked: (string | null)[] = [];
  const server = {
    failing: false,
    first: ["a", "b"],
    async fetchPage(before: string | null) {
      asked.push(before);
      if (server.failing) throw new Error("");
      const ids = before ? [`${before}1`, `${before}2`] : server.first;
      return { items: ids.map((id) => ({ id })), next_cursor: before ? null : "n", total: 4 };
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

test("a list grows page by page, and a new opening asks for the first one alone", async () => {
  const { asked, open } = openList("asha");
  const list = open();
  expect(list.current.isFirstLoad).toBe(true);
  await settle();
  await act(async () => {
    list.current.loadMore();
    list.current.loadMore();
  });
  expect([idsOf(list.current), list.current.hasMore]).toEqual(["a b n1 n2", false]);
  expect(asked).toEqual([null, "n"]);

  const again = open();
  expect(idsOf(again.current)).toBe("a b n1 n2");
  await settle();
  expect(asked).toEqual([null, "n", null]);
  expect(idsOf(again.current)).toBe("a b n1 n2");
});

test("a next page that fails takes nothing away, and is asked for again only by hand", async () => {
  const { asked, server, open } = openList("bo");
  const list = open();
  await settle();
  server.failing = true;
  await act(async () => list.current.loadMore());
  await act(async () => list.current.loadMore());
  expect([idsOf(list.current), list.current.error]).toEqual(["a b", "Could not load more"]);
  expect(asked).toEqual([null, "n"]);

  server.failing = false;
  await act(async () => list.current.tryAgain());
  expect([idsOf(list.current), list.current.error]).toEqual(["a b n1 n2", ""]);
});

test("a refresh begins anew, and one that fails keeps what shows", async () => {
  const { server, open } = openList("cy");
  const list = open();
  await settle();
  await act(async () => list.current.loadMore());
  server.failing = true;
  await act(() => list.current.reload());
  expect([idsOf(list.current), list.current.error]).toEqual(["a b n1 n2", "Could not load"]);

  server.failing = false;
  server.first = ["b"];
  await act(() => list.current.reload());
  expect([idsOf(list.current), list.current.error]).toEqual(["b", ""]);
});

test("what others change loads at once where it shows, for its account alone", async () => {
  const { server, open } = openList("dee");
  const list = open();
  const elsewhere = openList("eve").open();
  await settle();
  server.first = ["new", "a"];
  markRoomsChanged("eve");
  await settle();
  expect(idsOf(list.current)).toBe("a b");
  markLibraryChanged("dee");
  await settle();
  expect(idsOf(list.current)).toBe("new a b");
  expect(idsOf(elsewhere.current)).toBe("a b");
});

test("an answer that was asked for before a change doesn't undo it", async () => {
  const { server, open } = openList("flo");
  const list = open();
  await settle();
  const answers: ((ids: string[]) => void)[] = [];
  server.fetchPage = () =>
    new Promise((answer) => {
      answers.push((ids) =>
        answer({ items: ids.map((id) => ({ id })), next_cursor: null, total: 2 }),
      );
    });
  open();
  replaceItem(["flo", "library"], { id: "b", name: "Changed" });
  await settle();
  await act(async () => answers[0]?.(["old"]));
  expect(list.current.items).toContainEqual({ id: "b", name: "Changed" });
  await act(async () => answers[1]?.(["new"]));
  expect(idsOf(list.current)).toBe("new");
});

test("what is removed leaves the list, also beyond the page that is asked for again", async () => {
  const { open } = openList("gus");
  const list = open();
  await settle();
  await act(async () => list.current.loadMore());
  removeItem(["gus", "library"], "n1");
  await settle();
  expect(idsOf(list.current)).toBe("a b n2");
});

test("what is heard of an item shows where it is listed, and a new one comes first", async () => {
  const { asked, server, open } = openList("hal");
  const list = open();
  await settle();
  const hear = (id: string) => showItem(["hal", "library"], id, () => ({ id, name: "Heard" }));
  await act(async () => ["b", "older"].forEach(hear));
  expect(list.current.items).toEqual([{ id: "a" }, { id: "b", name: "Heard" }]);
  expect([list.current.total, asked]).toEqual([4, [null]]);

  server.failing = true;
  await act(async () => addItem(["hal", "library"], { id: "new" }));
  expect([idsOf(list.current), list.current.total]).toEqual(["new a b", 5]);
});
