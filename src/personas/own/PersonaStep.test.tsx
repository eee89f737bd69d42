import { fireEvent, render, screen } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { startServer } from "../../services/testing";
import { pass, press } from "../../ui/testing";
import { PersonaStep } from "./PersonaStep";

const WIZARD = "/api/v1/persona/wizard/self";

function show(skippable?: boolean) {
  fakeKeyboardSide();
  const { session, controls } = startServer("leo@kiru.example");
  const onFinished = jest.fn();
  render(
    <PersonaStep
      persona={{ ...session, mode: "voice" }}
      skippable={skippable}
      onFinished={onFinished}
      onSkip={jest.fn()}
    />,
  );
  return { controls, onFinished };
}

test("questions that don't load leave the way back to talking, and are asked for again", async () => {
  const { controls } = show();
  controls.answerNext({ path: WIZARD, status: 503, body: { detail: "Resting" }, times: 2 });
  await press("Type answers instead");
  expect(await screen.findByText("Resting")).toBeOnTheScreen();
  await press("Talk instead");
  await press("Type answers instead");
  expect(await screen.findByText("Resting")).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByText("1 of 9")).toBeOnTheScreen();
});

test("what was answered by typing is there after a look at the interview", async () => {
  show();
  await press("Type answers instead");
  await pass(300);
  fireEvent.changeText(screen.getByLabelText("Your name"), "Leo");
  await press("Continue");
  await press("Talk instead");
  await press("Type answers instead");
  expect(screen.getByText("2 of 9")).toBeOnTheScreen();
});

test("without questions the step is done, and hands on nothing", async () => {
  const { controls, onFinished } = show();
  controls.answerNext({ path: WIZARD, body: {} });
  await press("Type answers instead");
  expect(onFinished.mock.calls).toEqual([[{ personaJson: null, answers: {}, transcript: null }]]);
});

test("the invitation to talk stands there once", () => {
  show();
  expect(screen.getAllByText("Answer out loud so suggestions sound like you.")).toHaveLength(1);
});

test("only a step that may be skipped can be", () => {
  show(false);
  expect(screen.queryByRole("button", { name: "Skip" })).toBeNull();
  show(true);
  expect(screen.getByRole("button", { name: "Skip" })).toBeOnTheScreen();
});
