// Somebody looks at a list, goes on with it, leaves it and comes back, and changes what is in it, while
// others do the same. Answers take up to 6 s, and some are lost. In every third walk the server answers reads
// from a copy that is 8 s behind.
import { act, renderHook } from "@testing-library/react-native";
import { pass } from "../../ui/testing";
import { dice, walkSeeds } from "../testing";
import {
  addItem,
  forgetAnswers,
  markLibraryChanged,
  reloadLists,
  removeItem,
  replaceItem,
  type ServerKey,
  showItem,
} from "./changes";
import { usePages } from "./use-pages";

interface Item {
  id: string;
  /** Grows with each change. */
  version: number;
  news: number;
}

const KEY: ServerKey = ["asha", "library", "shelf"];
const PAGE = 3;

/** What changed last comes first, and the cursor is the last item that was given out. */
function createListServer(lagMs: number) {
  let items: (Item & { at: number })[] = [];
  const past: { from: number; items: typeof items }[] = [];
  const keep = () => past.unshift({ from: Date.now(), items });
  let clock = 0;
  const add = () => {
    clock += 1;
    const item = { id: `i${clock}`, version: clock, news: 0, at: clock };
    items = [item, ...items];
    keep();
    return item;
  };
  for (let count = 0; count < 14; count++) add();
  const find = (id: string) => items.find((item) => item.id === id);
  return {
    all: () => items,
    find,
    add,
    remove(id: string) {
      items = items.filter((item) => item.id !== id);
      keep();
    },
    /** Where it stands, or to the top. */
    change(id: string, moves: boolean) {
      const item = find(id);
      if (!item) throw new Error("Gone");
      clock += 1;
      const changed = { ...item, version: clock, news: item.news + 1, at: moves ? clock : item.at };
      items = items
        .map((other) => (other === item ? changed : other))
        .sort((one, other) => other.at - one.at);
      keep();
      return changed;
    },
    page(before: string | null) {
      const shown = past.find(({ from }) => from <= Date.now() - lagMs)?.items ?? items;
      const rest = shown.filter(({ at }) => before === null || at < Number(before));
      const page = rest.slice(0, PAGE);
      const next_cursor = rest.length > PAGE ? String(page.at(-1)?.at) : null;
      return { items: page, next_cursor, total: shown.length };
    },
  };
}

afterEach(forgetAnswers);

test.each(walkSeeds())("walk %i ends with the list as the server has it", async (seed) => {
  const roll = dice(seed);
  const isBehind = seed % 3 === 0;
  const server = createListServer(isBehind ? 8000 : 0);
  const pick = <Value>(values: readonly Value[]) => values[Math.floor(roll() * values.length)];

  let isCalm = false;
  const wait = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));
  async function call<Answer>(serve: () => Answer): Promise<Answer> {
    const [there, back, fate] = isCalm ? [1, 1, 1] : [roll() * 3000, roll() * 3000, roll()];
    await wait(there);
    if (fate < 0.12) throw new Error("Lost");
    const answer = serve();
    await wait(back);
    if (fate < 0.2) throw new Error("Lost");
    return answer;
  }

  const open = () =>
    renderHook(() =>
      usePages<Item>({
        queryKey: KEY,
        fetchPage: (before) => call(() => server.page(before)),
        failed: { first: "Could not load", next: "Could not load more" },
      }),
    );
  let view = open();
  /** Another screen with the same list. */
  let other: ReturnType<typeof open> | null = null;

  const gone = new Set<string>();
  const told = new Map<string, number>();
  function check() {
    const { items } = view.result.current;
    const ids = items.map(({ id }) => id);
    expect(ids).toEqual([...new Set(ids)]);
    expect(ids.filter((id) => gone.has(id))).toEqual([]);
    if (isBehind) return;
    expect(items.filter(({ id, version }) => version < (told.get(id) ?? 0))).toEqual([]);
  }

  /** What the user does to an item: the answer to it shows at once. */
  async function change<Answer>(serve: () => Answer, show: (answer: Answer) => unknown) {
    // As each call that writes does, once it has ended.
    const asked = call(serve).finally(() => reloadLists(KEY));
    await asked.then(show, () => {});
  }
  const tell = (item: Item) => {
    told.set(item.id, item.version);
    return item;
  };

  const comeBack = () => {
    view.unmount();
    view = open();
  };
  const pickShown = () => pick(view.result.current.items)?.id ?? "";
  const pickAny = () => pick(server.all())?.id ?? "";
  const loadMore = () => view.result.current.loadMore();
  const tryAgain = () => act(() => void view.result.current.tryAgain());
  const othersMove = () => server.change(pickAny(), true);
  const deeds: (() => unknown)[] = [
    loadMore,
    loadMore,
    () => act(() => void view.result.current.reload()),
    () => view.result.current.error && tryAgain(),
    comeBack,
    function openOther() {
      other?.unmount();
      other = other ? null : open();
    },
    () => other?.result.current.loadMore(),
    () => markLibraryChanged("asha"),
    function remove() {
      const id = pickShown();
      const show = () => {
        gone.add(id);
        removeItem(KEY, id);
      };
      void change(() => server.remove(id), show);
    },
    function edit() {
      const id = pickShown();
      const moves = roll() < 0.5;
      void change(
        () => server.change(id, moves),
        (item) => replaceItem(KEY, tell(item)),
      );
    },
    function add() {
      // What was found in the list and removed before this answer isn't shown by it.
      void change(server.add, (item) => gone.has(item.id) || addItem(KEY, tell(item)));
    },
    function hear() {
      const item = server.find(pickAny());
      if (item) showItem(KEY, tell(item).id, () => item);
    },
    server.add,
    () => server.remove(pickAny()),
    othersMove,
    othersMove,
  ];

  for (let step = 0; step < 40; step++) {
    pick(deeds)?.();
    await pass(roll() < 0.4 ? 0 : roll() * 2500);
    check();
  }

  isCalm = true;
  await pass(20_000);
  check();
  comeBack();
  await pass(20_000);
  // A next page that failed waits for the user.
  tryAgain();
  await pass(20_000);
  const { items, total, hasMore, error } = view.result.current;
  const all = server.all();
  expect(items).toEqual(all.slice(0, Math.max(items.length, PAGE)));
  expect({ total, hasMore, error }).toEqual({
    total: all.length,
    hasMore: items.length < all.length,
    error: "",
  });
});
