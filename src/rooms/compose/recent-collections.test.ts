import { readFind } from "../../services/finds/find";
import { recentCollections } from "./recent-collections";

const HOUR = 3_600_000;
const now = 100 * HOUR;

const find = (category: string, hour: number) =>
  readFind({
    id: `${category}${hour}`,
    category,
    created_at: hour ? new Date(hour * HOUR).toISOString() : "soon",
  });
const shelf = (category: string, count: number, fresh_count = 0) => ({
  category,
  count,
  fresh_count,
  cover_image_url: "",
  cover_find_id: "",
});

test("the shelves that were added to last come first, four at the most", () => {
  const shelves = [shelf("Old", 9), shelf("Small", 2), shelf("Large", 7), shelf("A", 1)];
  const known = [find("A", 5), find("B", 9), find("A", 12), find("B", 0)];
  const summaries = [...shelves, shelf("B", 2), shelf("New", 3, 1)];
  const shown = recentCollections(summaries, known, known, now);
  expect(shown.map(({ category }) => category)).toEqual(["New", "A", "B", "Old"]);
  expect(shown[1].finds).toHaveLength(2);
});

test("a shelf that was read since it was chosen keeps its place", () => {
  const shelves = ["A", "B", "C", "D", "E"].map((name, place) => shelf(name, 9 - place, 1));
  const namesWith = (read: ReturnType<typeof find>[]) =>
    recentCollections(shelves, read, [], now).map(({ category }) => category);
  expect(namesWith([find("B", 5)])).toEqual(namesWith([]));
});

test("without summaries the finds tell of their shelves", () => {
  const known = [find("Read", 5), find("Doors", 9)];
  expect(recentCollections([], known, known, now)).toMatchObject([
    { category: "Doors", count: 1 },
    { category: "Read", count: 1 },
  ]);
});
