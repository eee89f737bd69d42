import { otherShelves, shelfMeant } from "./other-shelves";

const DEFAULTS = ["Places", "Recipes", "Watch", "Read", "Products", "How-to", "Other"];
const without = (...names: string[]) => DEFAULTS.filter((name) => !names.includes(name));

test.each([
  [[], "The fern book", DEFAULTS],
  [["Ferns", "Recipes"], "Recipes", ["Ferns", ...without("Recipes")]],
  [["recipes", "Recipes"], " OTHER ", ["recipes", ...without("Recipes", "Other")]],
  [["Amma's  sixtieth", " amma's sixtieth ", " "], "", ["Amma's sixtieth", ...DEFAULTS]],
])("of %j, a find on %j can go to %j", (shelves, current, offered) => {
  const known = shelves.map((category) => ({ category }));
  expect(otherShelves(known, current)).toEqual(offered);
});

test.each([
  [" the  FERN book ", "The fern book"],
  ["Mosses ", "Mosses"],
])("%j means the shelf %j", (typed, shelf) => {
  expect(shelfMeant(typed, ["Recipes", "The fern book"])).toBe(shelf);
});
