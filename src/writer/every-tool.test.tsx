/*
 * Puts each writer tool through the same three tests against a test server: a draft is sent once,
 * a failure is explained without losing the draft, and a blank draft is not sent. The table holds
 * what differs between the tools, such as the request they make and the words they use. A new tool
 * needs a row there rather than tests of its own.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentType } from "react";
import type { PlannedAnswer } from "../../server/controls.types";
import { startServer } from "../services/testing";
import { pass, press } from "../ui/testing";
import { BrandToolScreen } from "./BrandToolScreen";
import { DetectView } from "./tools/DetectView";
import { GrammarFixView } from "./tools/GrammarFixView";
import { HumanizeView } from "./tools/HumanizeView";
import { RewriteView } from "./tools/RewriteView";
import { TranslateView } from "./tools/TranslateView";
import type { WriterViewProps } from "./tools/writer-view";
import { WriterToolScreen } from "./WriterToolScreen";

interface ToolCase {
  Tool: ComponentType<WriterViewProps>;
  title: string;
  /**
   * Compared as a part of the request body, so other fields may be sent along.
   */
  sent: { mode: string; tone: string; tool_id?: string };
  act: string;
  acting: string;
  /**
   * The label of the send button, where it is not the title.
   */
  send?: string;
  /**
   * Said on a blank draft, where it is not "Type a draft."
   */
  note?: string;
  store?: string;
  /** Said when another mode ran, and nothing came of it. */
  otherMode?: string;
}

const TOOLS: ToolCase[] = [
  {
    Tool: GrammarFixView,
    title: "Fix",
    sent: { mode: "grammar", tone: "flirty" },
    act: "fix grammar",
    acting: "fixing grammar",
  },
  {
    Tool: RewriteView,
    title: "Rewrite",
    sent: { mode: "rewrite", tone: "dry" },
    act: "rewrite",
    acting: "rewriting",
    note: "Drop words here first...",
  },
  {
    Tool: DetectView,
    title: "Detect",
    sent: { mode: "detect", tone: "" },
    act: "detect AI",
    acting: "detecting AI",
  },
  {
    Tool: TranslateView,
    title: "Translate",
    sent: { mode: "translate", tone: "english" },
    act: "translate",
    acting: "translating",
  },
  {
    Tool: HumanizeView,
    title: "Humanize",
    sent: { mode: "humanize", tone: "natural" },
    act: "humanize",
    acting: "humanizing",
  },
  {
    // Rephrase has no view of its own here: it is the general tool screen in the rewrite mode with
    // a fixed tone. Its request and messages therefore speak of rewriting, while the title says
    // Rephrase.
    Tool: (props) => (
      <WriterToolScreen {...props} mode="rewrite" heading="rephrase" tone="softer" />
    ),
    title: "Rephrase",
    sent: { mode: "rewrite", tone: "softer" },
    act: "rewrite",
    acting: "rewrite",
    send: "Go",
  },
  {
    // The empty label makes this case cover the name too, which is expected as "Tandem" from the
    // slug "tandem".
    Tool: (props) => <BrandToolScreen {...props} tool={{ slug: "tandem", label: "" }} />,
    title: "Tandem",
    sent: { mode: "tool", tone: "", tool_id: "tandem" },
    act: "run Tandem",
    acting: "using Tandem",
    send: "Go",
    note: "Type what you need.",
    store: "Open store",
    otherMode: "Nothing came back. Try again in a moment.",
  },
];

const SUGGEST = "/api/v1/suggest";
const DRAFT = "i am running late";

describe.each(TOOLS)("$title", ({ Tool, title, send = title, ...tool }) => {
  const field = () => screen.getByLabelText(`${title} draft`);

  async function open() {
    const { controls, session } = startServer();
    const onOpenStore = jest.fn();
    render(<Tool {...session} onBack={() => {}} onOpenStore={onOpenStore} />);
    // Lets the tool read what is stored.
    await pass();
    // Counts only the requests for suggestions, as a tool may ask the server for other things when
    // it opens.
    const calls = () => controls.requests().filter(({ path }) => path === SUGGEST);
    return { controls, calls, onOpenStore };
  }

  test("sends a draft once, with what the tool asks for", async () => {
    const { calls } = await open();
    await fireEvent.changeText(field(), ` ${DRAFT} `);
    // Both submits happen within one act, before the screen can settle in between. A guard that
    // relied on a later render would let the second one through.
    await act(async () => {
      fireEvent(field(), "submitEditing");
      fireEvent(field(), "submitEditing");
    });
    // The field is emptied on sending, before the answer is awaited.
    expect(field().props.value).toBe("");
    await screen.findAllByText(/running late/);
    expect(calls()).toHaveLength(1);
    expect(calls()[0].body).toMatchObject({ draft: DRAFT, ...tool.sent });
  });

  test("tells why nothing came, and gives the draft back", async () => {
    const { controls, onOpenStore } = await open();
    const {
      act: deed,
      acting,
      store = "Get credits",
      otherMode = "Server is outdated. Update the app backend, then try again.",
    } = tool;
    const other = { suggestions: [], mode: "other" };
    // The mode comes back in capitals, "GRAMMAR" for "grammar", and must still count as the one
    // that was asked for. Otherwise the message for another mode would appear.
    const same = { suggestions: [], mode: tool.sent.mode.toUpperCase() };
    // Pairs each answer with its message. A text from the server is trimmed and gets a capital, an
    // empty one gives way to the tool's own words. For Fix that is "Could not fix grammar.", also
    // for a 200 without a usable body. The 402 stands last, so its message is on the screen when
    // the store button is pressed below.
    const failures: [Partial<PlannedAnswer>, string][] = [
      [{ body: other }, otherMode],
      [{ body: same }, "Nothing came back. Try again in a moment."],
      [{ status: 500, text: " the server sleeps " }, "The server sleeps"],
      [{ status: 500, text: "" }, `Could not ${deed}.`],
      [{ status: 200 }, `Could not ${deed}.`],
      [{ status: 402 }, `Out of credits. Top up to keep ${acting}.`],
    ];
    // Who goes on behind the blank must not find it gone.
    await fireEvent.changeText(field(), `${DRAFT} `);
    for (const [answer, message] of failures) {
      // Planned before the press, so that the request it starts meets this answer.
      controls.answerNext({ path: SUGGEST, ...answer });
      await press(send);
      expect(await screen.findByText(message)).toBeOnTheScreen();
      // The space at the end must come back as well, though the request goes out without it. Each
      // round also sends the draft that the one before gave back.
      expect(field().props.value).toBe(`${DRAFT} `);
    }
    await press(store);
    expect(onOpenStore).toHaveBeenCalledTimes(1);
  });

  test("asks for a draft before it sends", async () => {
    const { calls } = await open();
    const { note = "Type a draft." } = tool;
    await fireEvent.changeText(field(), "  ");
    await press(send);
    expect(screen.getByText(note)).toBeOnTheScreen();
    // A single letter is enough to take the note away, without another press.
    await fireEvent.changeText(field(), "i");
    expect(screen.queryByText(note)).toBeNull();
    expect(calls()).toEqual([]);
  });
});
