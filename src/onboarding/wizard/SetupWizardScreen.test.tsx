import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { startServer } from "../../services/testing";
import { button, press, tap } from "../../ui/testing";
import type { WizardMode } from "../wizard-mode";
import { SetupWizardScreen } from "./SetupWizardScreen";

const NOTHING_PENDING = '{"startup_dismiss_accessibility":true,"startup_dismiss_keyboard":true}';

async function show(mode: WizardMode, texts: Record<string, string> = {}) {
  const { session } = startServer("leo@kiru.example");
  const phone = fakeKeyboardSide(texts);
  const onFinished = jest.fn();
  await render(<SetupWizardScreen {...session} mode={mode} onFinished={onFinished} />);
  return { ...phone, onFinished };
}

async function answerQuestions() {
  await press("Type answers instead");
  fireEvent.changeText(await screen.findByLabelText("Your name"), "Leo");
  await press("Continue");
  for (const answer of [
    "Man",
    "Plain English",
    "One-liners",
    "Dry",
    "None",
    "Stay brief",
    "Same voice",
  ]) {
    await press(answer);
    await press("Continue");
  }
  await press("Confirm");
}

test("a newcomer's setup is written down when they are through, and not before", async () => {
  const { module, onFinished } = await show("full", { interests_setup_done: "false" });
  await answerQuestions();
  module.setItem.mockClear();
  await press("Later");
  await press("Skip");
  for (const room of ["Photography", "Night sky", "Film & series"]) await press(room);
  expect(module.setItem).not.toHaveBeenCalled();

  await press("Continue");
  await waitFor(() => expect(onFinished).toHaveBeenCalledTimes(1));
  expect(onFinished).toHaveBeenCalledWith({ profileDone: true, interestsDone: true });
  expect(module.setItem.mock.calls).toEqual([
    ["interests_setup_done", "true"],
    ["onboarded", "true"],
    ["profile_setup_done", "true"],
  ]);
});

test("two quick taps turn off one prompt, not the next one too", async () => {
  const { stored } = await show("grantsOnly");
  await press("Don't ask again");
  await screen.findByRole("heading", { name: "Access" });
  tap(button("Don't ask again"));
  expect(stored.get("settings_json")).toBe('{"startup_dismiss_accessibility":true}');
  await press("Don't ask again");
  expect(stored.get("settings_json")).toContain("startup_dismiss_keyboard");
});

test("a step that the phone grants is left without a tap", async () => {
  const { module } = await show("grantsOnly", { chat_capture_enabled: "true" });
  await screen.findByRole("heading", { name: "Enable accessibility" });
  module.isChatCaptureEnabled.mockResolvedValue(true);
  expect(await screen.findByRole("heading", { name: "Access" })).toBeOnTheScreen();
});

test.each<[WizardMode, Record<string, string>]>([
  ["grantsOnly", { settings_json: NOTHING_PENDING, interests_setup_done: "true" }],
  ["interestsOnly", { interests_setup_done: "1" }],
  ["interestsOnly", {}],
])("%s with %j has nothing to show", async (mode, texts) => {
  const { module, onFinished } = await show(mode, texts);
  await waitFor(() => expect(onFinished).toHaveBeenCalledWith({ profileDone: false }));
  expect(module.setItem).not.toHaveBeenCalled();
});
