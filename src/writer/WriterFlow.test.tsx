import { fireEvent, render, screen } from "@testing-library/react-native";
import { Share } from "react-native";
import { startServer } from "../services/testing";
import { button, pass, press, pressBack } from "../ui/testing";
import { WriterFlow } from "./WriterFlow";
import { WriterToolScreen } from "./WriterToolScreen";

const DRAFT = "send me the file";

function start() {
  const { session, controls } = startServer();
  const onBack = jest.fn();
  return { session: { ...session, onBack }, onBack, controls };
}

test("rephrasing asks for a style first, and back leads through it again", async () => {
  const { session, onBack, controls } = start();
  render(<WriterFlow {...session} face="rephrase" draft={DRAFT} onOpenStore={() => {}} />);
  await press("Softer");
  expect(screen.getByLabelText("Rephrase draft").props.value).toBe(DRAFT);
  expect(
    screen.getByText("Send a draft. Three softer versions come back. Tap one to copy."),
  ).toBeOnTheScreen();

  await pressBack();
  expect(button("Softer")).not.toBeSelected();
  expect(onBack).not.toHaveBeenCalled();
  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(controls.requests()).toEqual([]);
});

test("what stands in the field goes along to the next style, also after a failure", async () => {
  const { session, controls } = start();
  const draft = `${DRAFT}\nplease `;
  render(<WriterFlow {...session} face="rephrase" draft={draft} onOpenStore={() => {}} />);
  const field = () => screen.getByLabelText("Rephrase draft");
  await press("Softer");
  fireEvent.changeText(field(), "send it");
  await press("Back");
  await press("Direct");
  expect(field().props.value).toBe("send it");

  controls.answerNext({ path: "/api/v1/suggest", status: 500, delayMs: 30 });
  await press("Go");
  await press("Back");
  await pass(60);
  await press("Polite");
  expect(field().props.value).toBe("send it");

  controls.answerNext({ path: "/api/v1/suggest", status: 500, delayMs: 900 });
  await press("Go");
  await press("Back");
  await press("Simpler");
  expect(field().props.value).toBe(draft);
  await pass(900);
  // It is back where it was sent from, and only there.
  expect(field().props.value).toBe(draft);

  fireEvent.changeText(field(), " ");
  await press("Back");
  await press("Shorter");
  expect(field().props.value).toBe(draft);
  await press("Back");
  await press("Polite");
  expect(field().props.value).toBe("send it");
});

test("who is taken away finds the paid answer, and the style it was asked in", async () => {
  const { session, controls } = start();
  const tool = <WriterFlow {...session} face="rephrase" draft={DRAFT} onOpenStore={() => {}} />;
  render(tool);
  await press("Softer");
  controls.answerNext({ path: "/api/v1/suggest", delayMs: 500 });
  await press("Go");
  screen.unmount();
  await pass(500);
  render(tool);
  expect(screen.getByLabelText("Rephrase draft").props.value).toBe("");
  expect(screen.getAllByRole("button", { name: /^Use / })).toHaveLength(3);
  expect(controls.requests()).toHaveLength(1);
});

test.each(["grammar", "rephrase"] as const)(
  "what a failure has said in %s goes with its page, and the draft stays",
  async (face) => {
    const { session, controls } = start();
    const tool = <WriterFlow {...session} face={face} draft={DRAFT} onOpenStore={() => {}} />;
    render(tool);
    if (face === "rephrase") await press("Softer");
    const [send, field] = face === "grammar" ? ["Fix", "Fix draft"] : ["Go", "Rephrase draft"];
    const shown = () => [
      screen.queryByText(/^Out of credits/) !== null,
      screen.queryByRole("button", { name: "Get credits" }) !== null,
      screen.getByLabelText(field).props.value,
    ];
    controls.answerNext({ path: "/api/v1/suggest", status: 402, times: 2 });
    await press(send);
    expect(shown()).toEqual([true, true, DRAFT]);
    screen.unmount();
    render(tool);
    expect(shown()).toEqual([false, false, DRAFT]);
    // Nothing is left of it but the draft in the field.
    expect(screen.queryByText(DRAFT)).toBeNull();
  },
);

test("an answer doesn't stand over another line, and waits for its own", async () => {
  const { session } = start();
  const open = async (draft: string) => {
    render(<WriterFlow {...session} face="grammar" draft={draft} onOpenStore={() => {}} />);
    await pass();
    return screen.queryByText(`"${DRAFT}"`) !== null;
  };
  await open(DRAFT);
  await press("Fix");
  await pass(1000);
  screen.unmount();
  expect(await open("see you at ten")).toBe(false);
  screen.unmount();
  expect(await open(DRAFT)).toBe(true);
  screen.unmount();
  expect(await open("")).toBe(true);
});

test("a line that is taken can be sent again; a verdict is only copied", async () => {
  const share = jest.spyOn(Share, "share").mockResolvedValue({ action: "sharedAction" });
  const { session } = start();
  render(<WriterToolScreen {...session} mode="detect" initialDraft={DRAFT} />);
  await press("Check");
  await press(/^Copy Verdict: /);
  const field = screen.getByLabelText("Detect AI draft");
  expect(share).toHaveBeenCalledTimes(1);
  expect(field.props.value).toBe("");

  await press(/^Use Natural: /);
  expect(field.props.value).not.toBe("");
  expect(share).toHaveBeenLastCalledWith({ message: field.props.value });
});

test.each([
  ["grammar", "Fix"],
  ["rewrite", "Rewrite"],
  ["translate", "Translate"],
  ["humanize", "Humanize"],
] as const)("by its mode, %s opens as the page %s", async (mode, title) => {
  const { session } = start();
  render(<WriterToolScreen {...session} mode={mode} />);
  await pass();
  expect(button(title)).toBeOnTheScreen();
});

test("an answer to one style never shows in another", async () => {
  const { session, controls } = start();
  const tool = (tone: string) => (
    <WriterToolScreen
      {...session}
      mode="rewrite"
      heading="rephrase"
      tone={tone}
      initialDraft={DRAFT}
    />
  );
  const { rerender } = render(tool("softer"));
  controls.answerNext({ path: "/api/v1/suggest", delayMs: 30 });
  await press("Go");
  rerender(tool("direct"));
  expect(screen.getByLabelText("Rephrase draft").props.value).toBe("");
  await pass(60);
  expect(controls.requests().at(-1)?.status).toBe(200);
  expect(screen.queryByRole("button", { name: /^Use / })).toBeNull();

  rerender(tool("softer"));
  expect(screen.getByLabelText("Rephrase draft").props.value).toBe("");
});

test.each([
  ["grammar", "Polite"],
  ["translate", "Hindi"],
] as const)("the tone picked in %s stays until the user goes back", async (face, tone) => {
  const { session } = start();
  const open = async () => {
    render(<WriterFlow {...session} face={face} onOpenStore={() => {}} />);
    await pass();
    return button(tone);
  };
  await open();
  await press(tone);
  screen.unmount();
  expect(await open()).toBeSelected();
  await press("Go back");
  screen.unmount();
  expect(await open()).not.toBeSelected();
});
