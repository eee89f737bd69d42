import { act, render, screen } from "@testing-library/react-native";
import { FakeRecogniser, fakeKeyboardSide } from "../../platform/testing";
import { startServer } from "../../services/testing";
import { button, pass, press } from "../../ui/testing";
import { InAppSuggestSheet } from "./InAppSuggestSheet";

const LINES = [
  { role: "them", text: "Free on Friday?" },
  { role: "them", text: "Or Saturday?" },
  { role: "system", text: "Missed call" },
];

/** The sheet over a chat that takes its texts as its draft. */
function openSheet(texts: Record<string, string> = {}) {
  fakeKeyboardSide(texts);
  const { session, controls } = startServer();
  const chat = {
    ...session,
    draft: "",
    messages: LINES,
    threadId: "kabir",
    appPackage: "com.whatsapp",
    contactName: "Kabir",
  };
  const sheet = () => (
    <InAppSuggestSheet {...chat} onInsert={(draft) => change({ draft })} onClose={() => {}} />
  );
  const { rerender, unmount } = render(sheet());
  const change = (to: Partial<typeof chat>) => {
    Object.assign(chat, to);
    rerender(sheet());
  };
  return {
    draft: () => chat.draft,
    type: (draft: string) => change({ draft }),
    openChat: (threadId: string) => change({ threadId }),
    close: unmount,
    asked: () => controls.requests().map(({ body }) => body),
    answerNext: (answer: object) => controls.answerNext({ path: "/api/v1/suggest", ...answer }),
  };
}

const suggesting = (...suggestions: object[]) => ({ status: 200, body: { suggestions } });

test("a reply takes as many lines into account as the user wants, and becomes the draft", async () => {
  const chat = openSheet({ suggest_scan_limit: "1" });
  chat.answerNext(suggesting({ text: "Friday!" }, { text: "You first", kind: "partner" }));
  await press("Suggest");
  expect(await screen.findByText("Partner")).toBeOnTheScreen();
  await press("Friday!");
  expect(chat.draft()).toBe("Friday!");
  expect(screen.queryByRole("button", { name: "You first" })).toBeNull();
  expect(chat.asked()).toMatchObject([
    { mode: "suggest", thread_id: "kabir", messages: [{ role: "them", text: "Or Saturday?" }] },
  ]);
});

test("without a draft there is nothing to work on", async () => {
  const chat = openSheet();
  await press("Rewrite");
  expect(screen.getByText("Type something first")).toBeOnTheScreen();
  expect(button("Suggest")).toBeSelected();

  chat.type("i am late");
  await press("Rewrite");
  await press("Humor");
  expect(chat.asked()).toMatchObject([{ mode: "rewrite", tone: "humor", draft: "i am late" }]);
  chat.type(" ");
  expect(button("Suggest")).toBeSelected();
  expect(screen.getByText("Reply suggestions for this chat.")).toBeOnTheScreen();
});

test("a translated draft keeps its language until it is emptied", async () => {
  const chat = openSheet({ translate_languages: '["tamil"]' });
  chat.type("see you soon");
  await press("Translate");
  chat.answerNext(suggesting({ text: " " }, { text: "viraivil" }));
  await press("Tamil");
  await screen.findByText("viraivil");

  await press("Fix grammar");
  chat.type("");
  chat.type("see you");
  await press("Fix grammar");
  const languages = chat.asked().map((body) => (body as Record<string, unknown>).draft_language);
  expect(languages).toEqual([undefined, "tamil", undefined]);
});

test("a result takes the place of the draft that was sent, not of what was typed since", async () => {
  const chat = openSheet();
  chat.type("i am late");
  chat.answerNext({ ...suggesting({ text: "I'm late." }), delayMs: 30 });
  await press("Fix grammar");
  chat.type("i am late, sorry");
  await press("I'm late.");
  expect(chat.draft()).toBe("I'm late.");

  chat.answerNext({ ...suggesting({ text: "Late." }), delayMs: 30 });
  await press("Fix grammar");
  chat.close();
  await pass(60);
  expect(chat.draft()).toBe("I'm late.");
});

test("a verdict on the draft is told, and leaves the draft alone", async () => {
  const chat = openSheet();
  chat.type("I am late.");
  chat.answerNext(suggesting({ text: "Reads human.", tone: "Verdict" }, { text: "i'm late" }));
  await press("Detect AI");
  await press("Reads human.");
  expect(screen.getByText("Reads human.")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "i'm late" })).toBeNull();
  expect(chat.draft()).toBe("I am late.");
});

test.each<[string, (chat: ReturnType<typeof openSheet>) => unknown]>([
  ["the way back", () => press("Back")],
  ["another chat", (chat) => chat.openChat("diya")],
  ["an emptied draft", (chat) => chat.type("")],
])("%s ends what was asked, and its answer comes too late", async (_, end) => {
  const chat = openSheet();
  chat.type("i am late");
  chat.answerNext({ ...suggesting({ text: "I'm late." }), delayMs: 500 });
  await press("Detect AI");
  expect(screen.getByRole("progressbar", { name: "Thinking" })).toBeOnTheScreen();
  await end(chat);
  expect(screen.queryByRole("progressbar")).toBeNull();
  await pass(500);
  expect(screen.queryByRole("button", { name: "I'm late." })).toBeNull();
});

test.each([
  [{ status: 402, body: { detail: "No credits" } }, "Out of credits. Top up to keep going."],
  [{ status: 500, body: { detail: "we are full" } }, "we are full"],
  [{ status: 200, body: {} }, "Nothing came back. Try again in a moment."],
  ["offline", "Could not fix grammar. Check your connection."],
])("%j is told as %j", async (answer, note) => {
  const chat = openSheet();
  chat.type("i am late");
  if (typeof answer === "string") jest.mocked(fetch).mockRejectedValueOnce(new TypeError(answer));
  else chat.answerNext(answer);
  await press("Fix grammar");
  expect(await screen.findByText(note)).toBeOnTheScreen();
});

describe("dictation", () => {
  const hear = (...words: string[]) => act(async () => FakeRecogniser.latest.hear(...words));
  const end = () => act(async () => FakeRecogniser.latest.onend?.());
  beforeEach(() => Object.assign(globalThis, { SpeechRecognition: FakeRecogniser }));
  afterEach(() => Object.assign(globalThis, { SpeechRecognition: undefined }));

  test("what was said becomes the draft once the user stops talking", async () => {
    const chat = openSheet();
    await press("Voice");
    expect(screen.getByText("Speak now.")).toBeOnTheScreen();
    await hear("see you", "at ten ");
    expect(screen.getByText("see you at ten")).toBeOnTheScreen();
    expect(chat.draft()).toBe("");
    await end();
    expect(chat.draft()).toBe("see you at ten");
    expect(screen.getByText("Speak into the field.")).toBeOnTheScreen();
  });

  test("words that were broken off go nowhere", async () => {
    const chat = openSheet();
    await press("Voice");
    await hear("see you");
    await press("Back");
    expect(FakeRecogniser.latest.stop).toHaveBeenCalled();
    await end();
    expect(chat.draft()).toBe("");
  });

  test("a phone that can't listen says so, and goes on with a fix", async () => {
    Object.assign(globalThis, { SpeechRecognition: undefined });
    const chat = openSheet();
    chat.type("i am late");
    chat.answerNext({ ...suggesting({ text: "I'm late." }), delayMs: 500 });
    await press("Fix grammar");
    await press("Voice");
    const note = "Voice isn't available in this chat. The keyboard mic still is.";
    expect(screen.getByText(note)).toBeOnTheScreen();
    expect(screen.getByRole("progressbar", { name: "Thinking" })).toBeOnTheScreen();
    await pass(500);
    expect(chat.draft()).toBe("I'm late.");
  });
});
