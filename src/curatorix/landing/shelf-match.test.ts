/*
 * Checks both ways of matching a find to shelves by name: suggestShelves, which offers a list and
 * accepts letters inside a word, and fittingShelf, which picks one by itself and needs the start
 * of a word.
 */
import { readSingleFind } from "../../services/finds/find";
import { fittingShelf, suggestShelves } from "./shelf-match";

const find = (fields: object) => readSingleFind({ id: "f", category: "Recipes", ...fields });
/**
 * A shelf's count is its position, so later names are fuller.
 */
const shelves = (...names: string[]) => names.map((category, at) => ({ category, count: at }));

test("shelves that fit come first, by how well they do, then the fullest", () => {
  const cake = find({ tags: ["#streetfood", "baking"], subtags: ["Cakes"] });
  const names = ["Zoo", "Food", "cakes ", "Recipes", "Baking days", "Cake", "Art", " "];
  // "Baking days" and "Food" both score 5; the counts 4 and 1 give "Baking days" the last of four
  // related places. "Food" then leads the others by its score, and the blank name is dropped.
  expect(suggestShelves(cake, shelves(...names))).toEqual({
    related: ["cakes", "Cake", "Recipes", "Baking days"],
    others: ["Food", "Art", "Zoo"],
  });
});

test("before anything is known of a share the eight fullest shelves are offered", () => {
  const known = shelves("a", "b", "c", "d", "e", "f", "g", "h", "i");
  // Without a find each score is 0 and the count decides; "a", with 0, is the ninth and falls off.
  expect(suggestShelves(undefined, known)).toEqual({
    related: [],
    others: ["i", "h", "g", "f", "e", "d", "c", "b"],
  });
});

// "dessert" begins "Desserts", and the hyphen lets "food" begin a word in "street-food". "Art"
// inside "party" doesn't count. The best shelf gives "" when the find already lies there.
test.each([
  ["the one of a tag", ["Art", "Desserts"], { tags: ["dessert"] }, "Desserts"],
  ["none, for letters inside a word", ["Art", "Read", "Other"], { tags: ["party", "bread"] }, ""],
  ["the one of a word inside a tag", ["Food"], { tags: ["street-food"] }, "Food"],
  ["none, where it lies well", ["recipes", "Party"], { tags: ["party"] }, ""],
  ["none, without shelves", [], {}, ""],
])("by itself a find goes to %s", (_, names, fields, shelf) => {
  expect(fittingShelf(find(fields), shelves(...names))).toBe(shelf);
});
