import { readSingleFind } from "../../services/finds/find";
import { coverAspect, findTitle, tileWords } from "./tile-words";

const find = (fields: object) => readSingleFind({ id: "f", ...fields });
const analysed = (status: string, meta: object = {}) => ({ analysis: { status, meta } });

test.each([
  [{ title: "Tea", text: "Words" }, "Tea"],
  [{ text: " \nhttps://tea.example/a\n Green tea \nmore" }, "Green tea"],
  [{ text: `https://tea.example/${"a".repeat(80)}` }, `https://tea.example/${"a".repeat(80)}`],
  [{ text: "https://tea.example/a green tea" }, "green tea"],
  [{ text: "HTTPS://tea.example" }, "Saved link"],
])("%j is called %j", (fields, title) => {
  expect(findTitle(find(fields))).toBe(title);
});

test.each([
  [
    { category: "Tea", ...analysed("running", { author_name: " @mira ", sponsored: true }) },
    "@mira",
    "@mira · Sponsored · Reading",
  ],
  [
    { category: "Tea", summary: " Two cups ", published_at: "2026-05-04", ...analysed("partial") },
    "Tea",
    "Two cups · Shared · Partial",
  ],
  [
    { url: "https://www.tea.example/a", ...analysed("failed") },
    "Other",
    "tea.example · Could not read",
  ],
  [{ ...analysed("ready", { author_name: "", instagram_owner: "leo" }) }, "@leo", "@leo"],
  [{}, "Other", ""],
])("the tile of %j says %j and %j", (fields, kicker, detail) => {
  expect(tileWords(find(fields))).toEqual({ kicker, detail });
});

test.each([
  [{ thumbnail_width: 300, thumbnail_height: 400 }, 0.75],
  [{ thumbnail_width: 300, thumbnail_height: 0 }, undefined],
  [{ thumbnail_width: "wide", thumbnail_height: 400 }, undefined],
  [{}, undefined],
])("a picture of %j is %j as wide as high", (meta, aspect) => {
  expect(coverAspect(find(analysed("ready", meta)))).toBe(aspect);
});
