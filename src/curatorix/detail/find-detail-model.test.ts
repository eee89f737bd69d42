import { DEMO_FIND_ID } from "../../services/finds/demo-find";
import { readSingleFind } from "../../services/finds/find";
import { buildModel } from "./find-detail-model";
import { sectionsOf } from "./sections-of";

const modelOf = (sent: object) => buildModel(readSingleFind({ id: "7", ...sent }));
const read = (payload: object, sent: object = {}) =>
  modelOf({ ...sent, analysis: { status: "ready", payload } });

/** An analysis that says most things, and some of them more than once. */
const laksa = {
  title: "Saved link",
  url: "https://www.Soups.example/laksa",
  kind: "video",
  category: "LATE_night/eats",
  summary: "An old summary",
  tags: ["Soup", " soup ", ""],
  subtags: ["Noodles"],
  entities: [{ name: "Penang", type: "place" }, { name: " " }, { name: "Asha" }],
  created_at: "2026-03-01T12:00:00Z",
  published_at: "2026-03-02T12:00:00Z",
  analysis: {
    status: "partial",
    meta: { instagram_owner: "@@soupclub", thumbnail_width: "1080", thumbnail_height: 1920 },
    payload: {
      topic: "Broth",
      takeaways: ["never shown"],
      ocr_text: "never shown",
      brief: {
        headline: " Laksa in an hour ",
        summary: "Sour,  not sweet.",
        points: ["Why it works: tamarind", "Serve hot"],
        source_text: "Sour, not sweet.",
        transcript: "नमस्ते भारत",
        area: "Penang",
      },
      context: { caption: "For rain", visual: "A red pot", ocr_lines: ["One", " ", "Two"] },
      creator: {
        cover_text: "laksa in an hour",
        hooks: ["Rain?", "Soup."],
        posting_tips: ["Show the steam"],
        hashtags: ["#SOUP", "laksa"],
        captions: [{ text: "First" }, "none", { tone: "Bold", text: "for RAIN" }, { text: "Last" }],
        cta: "Cook it",
      },
    },
  },
};

test("the page of a find tells everything once, from the first place that has it", () => {
  const model = modelOf(laksa);
  expect(model).toMatchObject({
    title: "Laksa in an hour",
    handle: "@soupclub",
    host: "soups.example",
    resolution: "1080 × 1920",
    shelfLabel: "Broth",
    takeaways: [
      { title: "Why it works", body: "tamarind" },
      { title: "", body: "Serve hot" },
    ],
    captions: [
      { tone: "Caption 1", text: "First" },
      { tone: "Caption 4", text: "Last" },
    ],
    tags: ["Soup", "Noodles", "#laksa"],
    visualNotes: "A red pot\n\nOne\nTwo",
    names: ["Penang (place)", "Asha"],
    transcript: "namaste bharat",
    synced: true,
    published: true,
  });
  expect(sectionsOf(model).map(({ heading }) => heading)).toEqual([
    "Topic",
    "Vibe summary",
    "Caption",
    "Caption variants",
    "Hooks",
    "Call to action",
    "Key takeaways",
    "Steps",
    "Transcript",
    "What we saw",
    "Place",
    "Names",
    "Tags",
  ]);
});

test.each([
  ["a summary like its title", read({}, { title: "Tea", summary: " tea " }), { summary: "" }],
  [
    "hooks without points",
    read({ creator: { hooks: ["Rain?"] } }),
    { hooks: [], takeaways: [{ title: "", body: "Rain?" }] },
  ],
  [
    "a video without a caption",
    read({ brief: { kind: "video", source_text: "Hello" } }, { text: "Hi" }),
    { sourceCaption: "Hello", fullRead: "" },
  ],
  [
    "an article",
    read({ brief: { source_text: "Hello" } }, { text: "Hi" }),
    { sourceCaption: "", fullRead: "Hello" },
  ],
  ["sections that are none", read({ brief: "Hi", context: [1], creator: null }), { title: "" }],
  ["a failed analysis", modelOf({ analysis: { status: "failed" } }), { synced: false }],
  ["no analysis", modelOf({ analysis: null }), { synced: true }],
  ["somebody else's find", modelOf({ mine: false }), { published: true, canEdit: false }],
  ["an address for another app", modelOf({ url: "upi://pay?pa=x" }), { isOnWeb: false }],
])("%s", (_, model, expected) => {
  expect(model).toMatchObject(expected);
});

test("a find of which nothing is known has no sections, and the sample alone shows sample texts", () => {
  expect(sectionsOf(modelOf({}))).toEqual([]);
  expect(modelOf({ id: DEMO_FIND_ID }).takeaways).toHaveLength(5);
});
