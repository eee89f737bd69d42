/*
 * Renders the analyzer's start page with made-up props and checks what a user can see and press.
 * The helpers link, media, notes and analysis build the props, and view fills in an idle, empty
 * page that each test overrides in part. The tests cover which controls are enabled, the return
 * key, the fold of the notes, the list of recent analyses and the scrolling to an error.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import { button, press } from "../../ui/testing";
import type { CreatorPackItem } from "../analyses-client";
import type { JobProgress, PickedMedia } from "../types";
import { ReelCreatorView, type ReelCreatorViewProps } from "./ReelCreatorView";

const analysis = (id: string): CreatorPackItem => ({
  id,
  title: `Clip ${id}`,
  topic: "",
  kind: "video",
  status: "ready",
  url: "",
  created_at: "",
  has_thumb: false,
  cover: "",
});

/**
 * A dot in the text stands in for the real check of a link: "kiru" isn't usable,
 * "kiru.example/reel" is. This sets the flag alone; canAnalyze is a prop of its own and has to be
 * given along with it.
 */
const link = (text: string, isUsable = text.includes(".")) => ({
  text,
  isUsable,
  onChange: jest.fn(),
  onClear: jest.fn(),
  onSave: jest.fn(),
  isSaving: false,
  savedNotice: "",
});
const media = (picked: PickedMedia | null) => ({ picked, onPick: jest.fn(), onClear: jest.fn() });
const notes = (text: string) => ({ text, onChange: jest.fn() });
const CLIP: PickedMedia = { uri: "", filename: "rain.mp4", bytes: 1, mime: "", kind: "video" };
const RUNNING: JobProgress = { percent: 20, stage: "", isStopping: false, onStop: jest.fn() };

/**
 * The overrides are spread last, so they replace the defaults. They replace whole props: a test
 * that gives link has to give a complete one, which is what the helpers are for.
 */
function view(given: Partial<ReelCreatorViewProps> = {}) {
  return (
    <ReelCreatorView
      apiBaseUrl=""
      deviceKey=""
      link={link("")}
      media={media(null)}
      notes={notes("")}
      uploadPercent={null}
      progress={null}
      error=""
      canAnalyze={false}
      onAnalyze={jest.fn()}
      recent={{ items: [], errorBelow: () => "", isFirstLoad: false, reload: jest.fn() }}
      openId=""
      onOpenRecent={jest.fn()}
      onOpenRecents={jest.fn()}
      onBack={jest.fn()}
      {...given}
    />
  );
}

const field = () => screen.getByLabelText("Paste a link");
const LINK = { link: link("kiru.example/reel"), canAnalyze: true };
const FILE = { media: media(CLIP), canAnalyze: true };

// Each row holds a name, the props, the enabled buttons beyond those that are there in every
// state, and what the link field shows. An upload at 0 is a row because 0 must count as under way,
// unlike null.
test.each<[string, Partial<ReelCreatorViewProps>, string[], string]>([
  ["nothing", {}, ["Upload. Photo or video, max 16 MB"], "Paste IG, TikTok, or YouTube link"],
  ["half a link", { link: link("kiru") }, [], "kiru"],
  ["a link", LINK, ["Clear link", "Analyze content", "Save to Curatorix"], "kiru.example/reel"],
  [
    "a file",
    FILE,
    ["Clear uploaded file", "Replace file. Video ready. rain.mp4", "Analyze content"],
    "rain.mp4",
  ],
  ["an upload", { ...FILE, uploadPercent: 0 }, [], "Clear the upload to paste a link"],
  [
    "an analysis under way",
    { ...LINK, progress: RUNNING },
    ["Clear link", "Save to Curatorix", "Stop analysis"],
    "kiru.example/reel",
  ],
])("with %s, the controls that make sense take touches", (_, given, open, shown) => {
  render(view(given));
  // These stay enabled in every row, even during an upload. They are taken out before the
  // comparison, so the rows list only what differs.
  const always = ["Back", "Recent analyses", "Show notes", "View all recent analyses"];
  const labels = screen
    .getAllByRole("button", { disabled: false })
    .map(({ props }) => props.accessibilityLabel ?? props["aria-label"]);
  // Both sides are sorted, so the order on the page doesn't matter, but one enabled button too
  // many or too few fails the test.
  expect(labels.filter((label) => !always.includes(label)).sort()).toEqual([...open].sort());
  const { value, placeholder } = field().props;
  // An empty value falls through to the placeholder, as it does on the screen.
  expect(value || placeholder).toBe(shown);
});

test("the return key begins only what the button would", () => {
  const onAnalyze = jest.fn();
  const { rerender } = render(view({ link: link("kiru"), onAnalyze }));
  fireEvent(field(), "submitEditing");
  // Here canAnalyze is true and the running job alone has to hold the key back; in the render
  // before, it was canAnalyze itself.
  rerender(view({ ...LINK, progress: RUNNING, onAnalyze }));
  fireEvent(field(), "submitEditing");
  expect(onAnalyze).not.toHaveBeenCalled();
  rerender(view({ ...LINK, onAnalyze }));
  fireEvent(field(), "submitEditing");
  expect(onAnalyze).toHaveBeenCalledTimes(1);
});

test("notes are unfolded for whoever has some, and stay as they were left", async () => {
  const { rerender } = render(view({ notes: notes("dry") }));
  await press("Hide notes");
  // notes() makes a new object with the same text. The fold compares texts, so neither that nor
  // the error opens it again.
  rerender(view({ notes: notes("dry"), error: "Analyze failed" }));
  expect(screen.queryByLabelText("Notes")).toBeNull();
  await press("Show notes");
  expect(screen.getByLabelText("Notes").props.value).toBe("dry");
});

test("the latest four analyses lead back to themselves", async () => {
  const onOpenRecent = jest.fn();
  // Five analyses, one more than the page shows, so the cut to four is put to the test.
  const items = ["1", "2", "3", "4", "5"].map(analysis);
  const recent = { items, errorBelow: () => "", isFirstLoad: false, reload: jest.fn() };
  render(view({ recent, openId: "2", onOpenRecent }));
  expect(screen.getAllByRole("button", { name: /^Open analysis/ })).toHaveLength(4);
  expect(button("Open analysis Clip 2")).toBeSelected();
  await press("Open analysis Clip 4");
  expect(onOpenRecent).toHaveBeenCalledWith("4");
});

test.each([
  ["comes into sight", false],
  ["that was read over the page leaves it where it was", true],
])("an error %s", (_, isErrorSeen) => {
  render(view());
  const { scrollToEnd } = screen.UNSAFE_getByType(ScrollView).instance;
  // Calls made while mounting don't count; only those after the error arrives do.
  scrollToEnd.mockClear();
  screen.rerender(view({ error: "Too dark to read.", isErrorSeen }));
  // The same error without isErrorSeen, as when the analysis over the page is closed. It must not
  // scroll now, so the count stays 0 in one case and 1 in the other.
  screen.rerender(view({ error: "Too dark to read." }));
  expect(scrollToEnd).toHaveBeenCalledTimes(isErrorSeen ? 0 : 1);
});
