import { collectionLine, collectionMark } from "./collection-line";

const item = { id: "i", find_id: "f", title: "", category: "", summary: "", image_url: "" };

test.each([
  [{ item_count: 1 }, "1 save"],
  [{ items: [item, item] }, "2 saves"],
  [{ item_count: 0, source_topic: " Ferns " }, "0 saves · Ferns"],
  [{ item_count: 3, source_topic: " " }, "3 saves"],
  [{ item_count: 3, name: "Ferns", source_topic: "Ferns " }, "3 saves"],
])("a collection of %j reads %j", (told, line) => {
  expect(collectionLine({ name: "Green", items: [], source_topic: "", ...told })).toBe(line);
});

test.each([
  ["  ", "R"],
  ["drawing", "D"],
  [" places to sit", "PT"],
  ["🌿 ferns", "🌿F"],
])("collectionMark(%j) is %j", (name, mark) => {
  expect(collectionMark(name)).toBe(mark);
});
