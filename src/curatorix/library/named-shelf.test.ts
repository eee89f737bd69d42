import { readFind } from "../../services/finds/find";
import { withShelfNamed } from "./named-shelf";

const library = {
  items: ["Tea", "Rain", "Tea"].map((category, id) => readFind({ id: id + 1, category })),
  shelves: ["Tea", "Rain"].map((category) => ({
    category,
    count: 2,
    fresh_count: 0,
    cover_image_url: "",
    cover_find_id: "",
  })),
};

test.each([
  ["another name", "Chai", ["Chai", "Rain", "Chai"], ["Chai", "Rain"]],
  ["the name of another one", "Rain", ["Rain", "Rain", "Rain"], ["Rain"]],
  ["its own name", "Tea", ["Tea", "Rain", "Tea"], ["Tea", "Rain"]],
  ["gone", "", ["Rain"], ["Rain"]],
])("a shelf has %s at once", (_, name, ofItems, ofShelves) => {
  const { items, shelves } = withShelfNamed(library, "Tea", name);
  expect(items.map(({ category }) => category)).toEqual(ofItems);
  expect(shelves.map(({ category }) => category)).toEqual(ofShelves);
});
