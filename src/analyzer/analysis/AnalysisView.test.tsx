/*
 * Drives the whole analysis page through its labels and buttons, with a fake server behind the
 * session and a spy in place of the share sheet. openAnalysis renders the page once and hands back
 * the tools: open shows another pack in it, while asked and answerNext read and steer the calls to
 * the writer. Edits and the writer's results have to outlive a change of analysis, so several
 * tests go from one to another and back to see what lasts and what must not.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Share } from "react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { forgetDrafts } from "../../services/drafts";
import { keepFields, writeFields } from "../../services/keep-fields";
import { OWN_KEYS } from "../../services/shared-store/own-keys";
import { writeText } from "../../services/shared-store/texts";
import { holdCalls, startServer } from "../../services/testing";
import { button, pass, press, tap } from "../../ui/testing";
import { readPackReply } from "../analyses-client";
import { AnalysisView } from "./AnalysisView";

/** An analysis whose lines have the same ids as everyone's. */
const packOf = (id: string, mistake = `The start of ${id}`) => {
  // The mistake's text names its analysis, so a line left over from another one is noticed
  // although the ids are the same.
  const creator = { topic: id, mistakes: [mistake], hooks: ["Wait for it"], viral_score: 60 };
  // The client's own reader makes the pack from a reply text, so the page gets it in the shape of
  // a server answer.
  return readPackReply(200, JSON.stringify({ id, analysis: { payload: { creator } } }));
};

function openAnalysis() {
  fakeKeyboardSide({});
  const { session, controls } = startServer();
  // Copies land here too: the test of Copy all reads its text from this spy.
  const shared = jest.spyOn(Share, "share").mockResolvedValue({ action: "sharedAction" });
  const onDelete = jest.fn(async () => {});
  const view = (pack = packOf("dosa")) => (
    <AnalysisView
      {...session}
      pack={pack}
      progress={null}
      error=""
      onTryAgain={async () => {}}
      onDelete={onDelete}
      onBack={() => {}}
    />
  );
  const { rerender } = render(view());
  return {
    session,
    onDelete,
    shared,
    lastShared: () => shared.mock.lastCall?.[0],
    // Another id is another key for the inner component, so the page is mounted anew and its own
    // state is lost.
    open: (id: string) => rerender(view(packOf(id))),
    asked: () => controls.requests().map(({ body }) => body),
    answerNext: (answer: object) => controls.answerNext({ path: "/api/v1/suggest", ...answer }),
  };
}

const line = (tone = "Mistake 1") => screen.getByLabelText(`${tone} text`);
const reads = (text: string) => expect(line()).toHaveProp("value", text);
const type = (text: string) => fireEvent.changeText(line(), text);

test("what is typed in one analysis stays there, and is there again later", async () => {
  const { open } = openAnalysis();
  type("Saved");
  await press("Save changes");
  // An emptied line is an edit like any other: it must not fall back to the saved text or to the
  // server's.
  type("");
  reads("");
  open("rasam");
  reads("The start of rasam");
  expect(screen.queryByRole("button", { name: "Save changes" })).toBeNull();

  open("dosa");
  reads("");
  await press("Undo changes");
  reads("Saved");
  // Nobody types before the field has its text.
  await pass(50);
  // The server's own text is a change as long as something else is saved. Once it is saved too,
  // nothing is left to undo.
  type("The start of dosa");
  await press("Save changes");
  reads("The start of dosa");
  expect(screen.queryByRole("button", { name: "Undo changes" })).toBeNull();
});

test("a line that was changed since it was copied isn't called copied", async () => {
  openAnalysis();
  await press("Copy Mistake 1: The start of dosa");
  expect(screen.getByText("Copied")).toBeOnTheScreen();
  // The mark belongs to the text that was copied, so it has to go at once and not when its time is
  // up.
  type("Another start");
  expect(screen.queryByText("Copied")).toBeNull();
});

test("a copy of all has what was saved, a shared selection what is on screen", async () => {
  const { shared, lastShared } = openAnalysis();
  type("Typed");
  // The line was typed in but not saved, so the copy still has the server's text.
  await press("Copy all");
  expect(lastShared()).toEqual({
    message:
      "dosa\n\nScore\nViral score: 60/100\n\nMistakes\nMistake 1\nThe start of dosa\n\nTopic\nSubject\ndosa\n\nHooks\nHook 1\nWait for it",
  });
  expect(screen.getByText("Copied")).toBeOnTheScreen();
  await pass(1600);
  expect(screen.queryByText("Copied")).toBeNull();

  // Picked from the bottom up, yet the shared text has the order of the page: score, mistake,
  // hook.
  await press("Select Hook 1");
  await press("Select Mistake 1");
  await press("Select score");
  // The first share is waved away, so all three stay picked and the second press finds a button
  // with the same count.
  shared.mockRejectedValueOnce(new Error("User dismissed it"));
  await press("Share 3 selected");
  await press("Share 3 selected");
  expect(lastShared()).toEqual({
    message:
      "Score\nViral score: 60/100\n\nMistakes\nMistake 1\nTyped\n\nHooks\nHook 1\nWait for it",
  });
  expect(button("Select score")).not.toBeSelected();
});

test("a line is rewritten in a style, and takes what the user likes", async () => {
  const { asked, answerNext } = openAnalysis();
  await press("Rewrite: Mistake 1");
  expect(screen.getByText("Pick a style")).toBeOnTheScreen();
  // Typed after the tools were opened: the request has to carry this text, not the one from when
  // they opened.
  type("Edited meanwhile");
  // The blank one must not use up a place: Three is still offered, and Four no longer.
  const suggestions = ["One", " ", "Two", "Three", "Four"].map((text) => ({ text }));
  answerNext({ status: 200, body: { suggestions } });
  await press("rewrite humor");
  expect(asked()).toMatchObject([{ mode: "rewrite", tone: "humor", draft: "Edited meanwhile" }]);
  expect(screen.queryByRole("button", { name: "Use this: Four" })).toBeNull();
  await press("Use this: Three");
  reads("Three");
  expect(screen.queryByRole("button", { name: "Close write tools" })).toBeNull();
  // A suggestion that was used is an unsaved edit, so Undo takes it back.
  await press("Undo changes");
  reads("The start of dosa");
});

test("only what was asked last fills a panel", async () => {
  const { open, asked } = openAnalysis();
  // Holds the answers back until letGo is called, so the panel is still waiting while other
  // buttons are pressed.
  const letGo = holdCalls("POST", "/api/v1/suggest");
  await press("Fix grammar: Mistake 1");
  await press("Fix grammar: Mistake 1");
  expect(screen.getByText("Fixing grammar…")).toBeOnTheScreen();
  await press("Humanize: Hook 1");
  letGo();
  await pass();
  // The second press of Fix grammar sent nothing, and Humanize asks only once a feel is picked.
  expect(asked()).toHaveLength(1);
  expect(screen.getByText("Pick a feel")).toBeOnTheScreen();
  expect(screen.queryByText("Fixing grammar…")).toBeNull();

  await press("Detect AI: Hook 1");
  expect(button("Detect AI: Hook 1")).toBeSelected();
  // There is one more result to copy than to use, so not all that the check tells is offered as a
  // text for the line.
  expect(screen.getAllByRole("button", { name: /^Copy result/ }).length).toBe(
    screen.getAllByRole("button", { name: /^Use this/ }).length + 1,
  );
  open("rasam");
  expect(screen.queryByRole("button", { name: /^Copy result/ })).toBeNull();
});

test("the second tap of a double tap pays for nothing, however fast the answer was", async () => {
  const { asked } = openAnalysis();
  const detect = button("Detect AI: Hook 1");
  tap(detect);
  await pass();
  expect(screen.getAllByRole("button", { name: /^Copy result/ })).not.toHaveLength(0);
  // The answer is already there, so no running request holds this tap back: it has to be ignored
  // for coming so soon.
  tap(detect);
  await pass(500);
  expect(asked()).toHaveLength(1);
  // Who wants another answer gets it.
  tap(detect);
  await pass();
  expect(asked()).toHaveLength(2);
});

// For a 402 the note is the app's own and not the server's detail, while a 503 passes its detail
// on. An answer that isn't JSON counts as a failed check, and one without suggestions as an empty
// result.
test.each([
  [{ status: 402, body: { detail: "No credits" } }, "Out of credits. Top up to keep going."],
  [{ status: 503, body: { detail: "The writer rests." } }, "The writer rests."],
  [{ status: 200, text: "<html>Log in</html>" }, "Could not check this. Check your connection."],
  [{ status: 200, body: {} }, "Nothing came back. Try again in a moment."],
])("after %j the panel says %j", async (answer, note) => {
  const { answerNext } = openAnalysis();
  type("Typed");
  answerNext(answer);
  await press("Detect AI: Mistake 1");
  expect(screen.getByRole("alert")).toHaveTextContent(note);
  reads("Typed");
});

test("a line that was emptied stays so when Android has ended the app", async () => {
  const { session, open } = openAnalysis();
  type("");
  await press("Save changes");
  // The edits are written out before forgetDrafts drops them from memory; the other way round
  // there would be nothing left to write. keepFields then has to bring them back.
  await writeText(OWN_KEYS.editedTexts, writeFields(session));
  act(forgetDrafts);
  const stop = keepFields(session, () => {});
  // The id is the same, so the page isn't mounted anew: it has to take up the text that was read
  // back while it stands.
  open("dosa");
  await pass();
  reads("");
  stop();
});

test("with an analysis go the lines that its user has saved", async () => {
  openAnalysis();
  type("Saved");
  await press("Save changes");
  await press("Delete analysis");
  // The mock leaves the pack on the page, so the line shows what remains without the saved edit:
  // the server's text.
  reads("The start of dosa");
});

test("the second tap of a double tap deletes nothing", async () => {
  const { onDelete, open } = openAnalysis();
  await press("Copy all");
  open("rasam");
  // Copy all was the first tap. The page changes under the finger, and the second one lands on
  // another button.
  tap(button("Delete analysis"));
  await pass(500);
  expect(onDelete).not.toHaveBeenCalled();
  await press("Delete analysis");
  expect(onDelete).toHaveBeenCalledTimes(1);
});

test("a failed deletion is told beside its button", async () => {
  const { onDelete } = openAnalysis();
  // An error without a message, so that the page's own words have to show.
  onDelete.mockRejectedValue(new Error());
  await press("Delete analysis");
  const controls = screen.getAllByRole(/^(alert|button)$/);
  // The note must come right before the button, which is the last control of the page.
  expect(controls.at(-2)).toHaveTextContent("Could not delete that analysis");
  expect(controls.at(-1)).toBe(button("Delete analysis"));
});

test.each(["before", "after"])(
  "a failure that comes %s the analysis is left says nothing later",
  async (when) => {
    const { open, answerNext } = openAnalysis();
    answerNext({ status: 402, delayMs: 500 });
    await press("Fix grammar: Mistake 1");
    // The failure takes 500 ms. Waiting here lets it show while dosa is open; otherwise it comes
    // with rasam on the page.
    if (when === "before") await pass(500);
    expect(screen.queryByText(/^Out of credits/) !== null).toBe(when === "before");
    open("rasam");
    await pass(500);
    open("dosa");
    expect(screen.queryByRole("alert")).toBeNull();
    expect(screen.queryByRole("button", { name: "Close write tools" })).toBeNull();
  },
);

test("what the writer makes of a line waits for who is taken away", async () => {
  const { open, answerNext, asked } = openAnalysis();
  const result = { status: 200, body: { suggestions: [{ text: "Begin with the crunch" }] } };
  answerNext({ ...result, delayMs: 500 });
  await press("Fix grammar: Mistake 1");
  // Left while the writer is still at work: its answer comes with rasam on the page and must not
  // show there.
  open("rasam");
  await pass(500);
  expect(screen.queryByText("Begin with the crunch")).toBeNull();
  open("dosa");
  await press("Use this: Begin with the crunch");
  reads("Begin with the crunch");
  // The result was kept for its analysis, so coming back doesn't ask for it a second time.
  expect(asked()).toHaveLength(1);
});
