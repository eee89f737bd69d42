import { type Find, readFind } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";
import { shelfCards } from "./shelf-cards";

const NOW = Date.parse("2026-05-04T12:00:00Z");
const HOUR = 60 * 60 * 1000;

const find = (id: string, category: string, hours: number, image = ""): Find =>
  readFind({
    id,
    category,
    created_at: new Date(NOW - hours * HOUR).toISOString(),
    analysis: { status: "ready", meta: { image_url: image && `https://cdn.example/${image}` } },
  });

const summary = (category: string, fields: Partial<ShelfSummary> = {}): ShelfSummary => ({
  category,
  count: 9,
  fresh_count: 0,
  cover_image_url: " ",
  cover_find_id: "",
  ...fields,
});

test("the server's order and counts hold, whatever is loaded", () => {
  const finds = [find("a", "Tea", 1, "a.jpg"), find("b", "Lost", 1)];
  const covered = summary("Read", { cover_image_url: "https://cdn.example/r.jpg", count: 2 });
  expect(shelfCards([covered, summary("Tea")], finds, NOW)).toEqual([
    { category: "Read", count: 2, fresh: 0, cover: "https://cdn.example/r.jpg" },
    {
      category: "Tea",
      count: 9,
      fresh: 0,
      cover: "https://cdn.example/a.jpg",
      coverFindId: "a",
    },
  ]);
});

test("without the server's summaries the loaded finds make the shelves, the user's own last", () => {
  const finds = [
    find("a", "Tea", 1),
    find("b", "Other", 72),
    find("c", "Tea", 71),
    find("d", "Places", -5),
  ];
  const cards = shelfCards([], finds, NOW);
  expect(cards.map(({ category, count, fresh }) => [category, count, fresh])).toEqual([
    ["Places", 1, 1],
    ["Other", 1, 0],
    ["Tea", 2, 2],
  ]);
});

test("the cover is the newest fresh picture, else any", () => {
  const old = find("old", "Tea", 200, "old.jpg");
  const covers = (...finds: Find[]) => shelfCards([], finds, NOW)[0].coverFindId;
  expect(covers(find("bare", "Tea", 1), old, find("new", "Tea", 2, "new.jpg"))).toBe("new");
  expect(covers(find("bare", "Tea", 1), old)).toBe("old");
  expect(covers(find("bare", "Tea", 1))).toBeUndefined();
});
