import { readFind } from "../../services/finds/find";
import { collectionSources } from "./collection-sources";

/** "Shelf/topic" for each find, by id. */
const finds = (places: Record<string, string>) =>
  Object.entries(places).map(([id, place]) => {
    const [category, topic] = place.split("/");
    return readFind({ id, category, analysis: { status: "ready", payload: { topic } } });
  });

const known = finds({
  a: "Doors of ours/Blue",
  b: "Read/ ",
  c: "Recipes/Tea",
  d: "Recipes/Soup",
  e: "Recipes/Tea",
  f: "Recipes",
  g: "Recipes",
  h: "Amma's sixtieth",
  i: "Amma's sixtieth/Cakes",
  j: "Amma's sixtieth/Saris",
  k: "Amma's sixtieth/Saris",
});

test.each([
  ["nothing", "", []],
  ["a whole shelf", "cdefg", ["Recipes/ cdefg"]],
  ["a part of one, by topics", "cdefz", ["Recipes/Tea ce", "Recipes/Soup d", "Recipes/ f"]],
  ["the common shelves before the user's own", "ab", ["Read/ b", "Other/Blue a"]],
  ["a whole shelf of the user's own, whose name stays theirs", "hijk", ["Other/Saris hijk"]],
  ["a part of one", "hi", ["Other/ h", "Other/Cakes i"]],
])("of %s a room gets its collections", (_, picked, collections) => {
  const sources = collectionSources(known, [...picked].reverse());
  expect(
    sources.map((it) => `${it.source_shelf}/${it.source_topic} ${it.find_ids.join("")}`),
  ).toEqual(collections);
});

test("a find without a topic of its own goes by its first tag", () => {
  const [tagged, other] = [["", " Cups "], []].map((subtags, id) =>
    readFind({ id: `${id}`, category: "Read", subtags }),
  );
  expect(collectionSources([tagged, other], [tagged.id])[0].source_topic).toBe("Cups");
});
