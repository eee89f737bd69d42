import { collectionOf } from "./collection-of";

test.each([
  [{ topic: " Tea ", category: "Recipes" }, "Tea"],
  [{ topic: " ", analysis: { payload: { topic: "Oolong" } }, subtags: ["Cups"] }, "Oolong"],
  [{ analysis: { payload: { topic: 7 } }, subtags: ["", " Cups "], category: "Recipes" }, "Cups"],
  [{ category: "Recipes" }, "Recipes"],
  [{ category: " " }, "Other"],
  [{}, "Other"],
])("%j lies on %j", (find, shelf) => {
  expect(collectionOf(find)).toBe(shelf);
});
