/*
 * Drives the grammar screen through its buttons against a test server, checking what copying
 * claims and the two ways to get another version. `Share.share` is mocked, as that is where a copy
 * ends up here.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Share } from "react-native";
import { startServer } from "../../services/testing";
import { button, pass, press } from "../../ui/testing";
import { GrammarFixView } from "./GrammarFixView";

/**
 * The answers carry texts only, so no result names a tone of its own.
 */
const answerOf = (...texts: string[]) => ({
  path: "/api/v1/suggest",
  body: { suggestions: texts.map((text) => ({ text })) },
});

function open() {
  const { session, controls } = startServer();
  render(<GrammarFixView {...session} onBack={() => {}} />);
  return controls;
}

test("the sample can be copied, and a copy that nothing took isn't claimed", async () => {
  const share = jest.spyOn(Share, "share").mockResolvedValueOnce({ action: "sharedAction" });
  open();
  await press("Tap to Copy");
  const message = "Hey! What are you up to tonight? Free to grab a drink?";
  expect(share).toHaveBeenCalledWith({ message });
  expect(button("Copied")).toBeOnTheScreen();

  await pass(1000);
  share.mockRejectedValueOnce(new Error("no share sheet"));
  // A second later the button still goes by "Copied"; the failed share then takes that claim back.
  await press("Copied");
  expect(button("Tap to Copy")).toBeOnTheScreen();
});

test("another version is shown while there is one, else asked for in the tone chosen now", async () => {
  jest.spyOn(Share, "share").mockResolvedValue({ action: "sharedAction" });
  const controls = open();
  controls.answerNext(answerOf("Late.", "Running late."));
  await press("Fix");
  await screen.findByText('"Late."');
  // Copied first, so that the label going back to "Tap to Copy" shows that the claim belonged to
  // the version before.
  await press("Tap to Copy");
  await press("Regenerate with other tone");
  expect(screen.getByText('"Running late."')).toBeOnTheScreen();
  expect(button("Tap to Copy")).toBeOnTheScreen();
  // There are two results, so this step wraps round to the first.
  await press("Regenerate with other tone");
  expect(screen.getByText('"Late."')).toBeOnTheScreen();

  controls.answerNext(answerOf("Only this."));
  // Meant for the regenerate press below, which has to ask anew because a single result leaves
  // nothing to step to.
  controls.answerNext(answerOf("And this."));
  await fireEvent.changeText(screen.getByLabelText("Fix draft"), "soon");
  await press("Fix");
  await screen.findByText('"Only this."');
  // Typed after the answer came, to show that asking again repeats the sent "soon" and leaves the
  // field alone, while the tone is the one chosen since.
  await fireEvent.changeText(screen.getByLabelText("Fix draft"), "typed meanwhile");
  await press("Polite");
  await press("Regenerate with other tone");
  await screen.findByText('"And this."');
  expect(controls.requests().at(-1)?.body).toMatchObject({ draft: "soon", tone: "polite" });
  expect(screen.getByLabelText("Fix draft").props.value).toBe("typed meanwhile");
});
