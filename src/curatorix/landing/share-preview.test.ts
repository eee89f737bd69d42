/*
 * Checks what a share's card says, from the way to the server to a finished reading. Finds and
 * landings are built by readSingleFind and landingFromPending, so the expected values rest on
 * those readers as well as on sharePreview. The time is passed in and fixed, which keeps the ages
 * exact.
 */
import { readSingleFind } from "../../services/finds/find";
import { landingFromPending } from "../../services/finds/share-landing";
import { sharePreview } from "./share-preview";

const NOW = new Date("2026-03-05T12:00:00Z");
const url = "https://www.sundaytins.example/cakes/mango?from=app";
const landing = { ...landingFromPending({ url }), id: "f" };

/**
 * The given fields are spread last and replace whole values: an analysis passed in takes the place
 * of the ready one and isn't merged with it.
 */
const preview = (fields: object, share: { url?: string; text?: string } = { url }) =>
  sharePreview(
    {
      landing: { ...landingFromPending(share), id: "f" },
      find: readSingleFind({ id: "f", analysis: { status: "ready" }, ...fields }),
      hasFailed: false,
    },
    NOW,
  );

// "#Baking" and " baking " count as one tag, and the first spelling stays. Three is the limit, so
// "party" drops out after "Cakes".
test("a share that has been read shows what is known of it", () => {
  const read = preview({
    title: "Mango milk cake: for twenty",
    summary: " Soaks overnight. ",
    kind: "Photo",
    tags: ["#Baking", " baking ", "mango"],
    subtags: ["Cakes", "party"],
    analysis: { status: "ready", meta: { image_url: "//cdn.example/a.jpg" } },
  });
  // "sundaytins.example/cak" is 22 characters, the longest address shown before the two dots. No
  // created_at is given, and a time that can't be parsed reads "Just now".
  expect(read).toEqual({
    hostLine: "SUNDAYTINS.EXAMPLE/CAK..",
    when: "Just now",
    title: "Mango milk cake",
    summary: "Soaks overnight.",
    tags: ["#Baking", "mango", "Cakes"],
    imageUrl: "https://cdn.example/a.jpg",
    mediaLabel: "Image",
    statusLabel: "INDEXED",
    indexed: true,
    analyzing: false,
  });
});

// The landing has an id here, so the find's analysis decides. A failed reading counts as partial,
// since the share itself is kept.
test.each([
  ["pending", "ANALYZING"],
  ["running", "ANALYZING"],
  ["partial", "PARTIAL"],
  ["failed", "PARTIAL"],
  ["ready", "INDEXED"],
])("an analysis that is %s reads %s", (status, label) => {
  expect(preview({ analysis: { status } }).statusLabel).toBe(label);
});

// An empty id is looked at before the find, so hasFailed alone parts the two cases.
test("on its way a share says so, and never that it was kept when it wasn't", () => {
  const waiting = { landing: { ...landing, id: "" }, find: undefined, hasFailed: false };
  expect(sharePreview(waiting, NOW)).toMatchObject({
    statusLabel: "SAVING",
    analyzing: true,
    summary: "KIRU is reading the link and matching it to your shelves.",
  });
  expect(sharePreview({ ...waiting, hasFailed: true }, NOW)).toMatchObject({
    statusLabel: "NOT SAVED",
    analyzing: false,
    summary: "",
  });
});

test("a reading that brought nothing leaves words that are true of any share", () => {
  expect(preview({ category: " " }, { text: "Green door" })).toMatchObject({
    hostLine: "SHARED INTO KIRU",
    summary: "Kept on your shelf, ready when you are.",
    tags: ["saved", "kept", "later"],
  });
  expect(preview({ tags: ["tea"] })).toMatchObject({ summary: "", tags: ["tea", "Other"] });
});

// Each step rounds: 89 seconds is 1.48 minutes and becomes 1, below the 2 needed for an age, while
// 90 becomes 2. 59.5 minutes round to 60 and so to 1 hour, 23.5 hours to 24 and so to 1 day.
test.each([
  [89, "Just now"],
  [90, "2m ago"],
  [59.5 * 60, "1h ago"],
  [23.5 * 3600, "1d ago"],
  [-3600, "Just now"],
])("%d seconds after the save the card says %j", (seconds, when) => {
  const created_at = new Date(NOW.getTime() - seconds * 1000).toISOString();
  expect(preview({ created_at }).when).toBe(when);
});

// Links go first, then the title ends at the first separator. A hyphen needs a space on both
// sides, so "Ten-minute" stays whole and so does a title that starts with one.
test.each([
  ["Look at this https://tea.example/", "Look at this"],
  ["Tea | how to", "Tea"],
  ["Ten-minute dosa - Sunday Tins", "Ten-minute dosa"],
  ["- Tea", "- Tea"],
])("the title %j is cut to %j", (title, short) => {
  expect(preview({ title }).title).toBe(short);
});

// Slashes at the end of the path go, and a bare "/" leaves the host alone. The path stops at "?"
// or "#", so the slash in "?a=/b" adds nothing.
test.each([
  ["https://tea.example/", "TEA.EXAMPLE"],
  ["https://tea.example/oolong/?a=/b#c", "TEA.EXAMPLE/OOLONG"],
])("the address %s reads %s", (address, hostLine) => {
  expect(preview({}, { url: address }).hostLine).toBe(hostLine);
});
