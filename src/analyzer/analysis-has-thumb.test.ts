/*
 * Goes through the order in which analysisHasThumb decides: a picture the server missed rules out
 * the rest, then a poster settles it, then the addresses are tried.
 */
import { analysisHasThumb } from "./analysis-has-thumb";

const NO_META = {
  filename: "",
  source_url: "",
  cover_miss: false,
  has_poster: false,
  image_url: "",
  thumbnail_url: "",
};
const LINK = "https://pics.example/1";

// In the row with "/1.png" the image address is not empty, so the thumbnail address is not looked
// at, and a relative path is no web address: false.
test.each([
  [false, "a file of which nothing is known", "", {}],
  [true, "a file with a poster", "", { has_poster: true }],
  [false, "a post whose picture the server missed", LINK, { has_poster: true, cover_miss: true }],
  [true, "a picture of the source", "", { thumbnail_url: LINK }],
  [false, "a picture that is none", "", { image_url: "/1.png", thumbnail_url: LINK }],
  [true, "the source's own address", "", { source_url: LINK }],
  [true, "a link alone", LINK, undefined],
])("has a thumbnail: %s, with %s", (has, _, url, meta) => {
  const analysis = {
    status: "ready",
    stages: [],
    payload: { creator: undefined, context: undefined },
  };
  const pack = { id: "a", kind: "", title: "", created_at: "", url };
  expect(
    analysisHasThumb({ ...pack, analysis: { ...analysis, meta: meta && { ...NO_META, ...meta } } }),
  ).toBe(has);
});
