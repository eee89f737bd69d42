import { render, screen } from "@testing-library/react-native";
import { useCallback, useState } from "react";
import { PermissionsAndroid } from "react-native";
import type { createListeners } from "../../platform/store";
import { fakeKeyboardSide } from "../../platform/testing";
import type { GrantKind } from "../../services/grants/grants";
import { button, pass, press } from "../../ui/testing";
import type { WizardGrantStates } from "../wizard-sequencer";
import { GrantsStep } from "./GrantsStep";

jest.mock("../../platform/app-life/app-state", () => {
  const { createListeners: create } = jest.requireActual("../../platform/store");
  const [returns, focus] = [create(), create()];
  return { returns, focus, onAppActive: returns.subscribe, onAppFocus: focus.subscribe };
});
const { returns, focus } = jest.requireMock<{
  returns: ReturnType<typeof createListeners<boolean>>;
  focus: ReturnType<typeof createListeners<void>>;
}>("../../platform/app-life/app-state");

const hasMic = jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(false);

const nothing = () => {};
const gate = (name: string) => screen.getByRole("switch", { name });

function Step({ grants, skippable }: { grants: GrantKind[]; skippable?: boolean }) {
  const [states, setStates] = useState<Partial<WizardGrantStates>>({});
  const mark = useCallback((granted: Partial<Record<GrantKind, boolean>>) => {
    const marked = Object.entries(granted).map(([kind, on]) => [kind, on ? "granted" : "denied"]);
    setStates((before) => ({ ...before, ...Object.fromEntries(marked) }));
  }, []);
  return (
    <GrantsStep
      grants={grants}
      states={states}
      skippable={skippable}
      onStatesChange={mark}
      onContinue={nothing}
      onSkip={nothing}
      onDontAskAgain={nothing}
    />
  );
}

async function show(grants: GrantKind[], skippable?: boolean) {
  const phone = fakeKeyboardSide();
  render(<Step grants={grants} skippable={skippable} />);
  await pass();
  return phone;
}

test("only the switch of the grant that the phone asks for rests meanwhile", async () => {
  let allow = (_answer: "granted") => {};
  jest.spyOn(PermissionsAndroid, "request").mockReturnValue(
    new Promise((resolve) => {
      allow = resolve;
    }),
  );
  await show(["enableIme", "mic"]);
  await press("Mic optional", "switch");
  expect(gate("Mic optional")).toBeDisabled();
  expect(gate("Enable keyboard")).toBeEnabled();

  hasMic.mockResolvedValue(true);
  allow("granted");
  await pass();
  expect(gate("Mic optional")).toBeEnabled();
  expect(gate("Mic optional")).toBeChecked();
  expect(screen.getAllByText("Optional")).toHaveLength(2);
});

test("what was given in the phone's settings shows on the return, and outlives a failed check", async () => {
  const { module } = await show(["enableIme", "defaultIme"]);
  module.isCustomImeEnabled.mockResolvedValue(true);
  await pass(10_000);
  expect(gate("Enable keyboard")).not.toBeChecked();

  returns.tell(true);
  await pass();
  expect(gate("Enable keyboard")).toBeChecked();
  expect(gate("Make default")).not.toBeChecked();

  module.isCustomImeEnabled.mockRejectedValue(new Error("The keyboard is being updated"));
  returns.tell(true);
  await pass();
  expect(gate("Enable keyboard")).toBeChecked();
});

test("a keyboard that is picked in the phone's dialog shows, although the app never left", async () => {
  const { module } = await show(["enableIme", "defaultIme"]);
  module.isCustomImeSelected.mockResolvedValue(true);
  focus.tell();
  await pass();
  expect(gate("Make default")).toBeChecked();
});

test("a step that needs full access lets nobody past until the keyboard has it", async () => {
  const { stored } = await show(["fullAccess"], false);
  const next = button("Continue");
  expect(next).toBeDisabled();
  expect(screen.getAllByRole("button")).toHaveLength(1);

  stored.set("full_access_enabled", "true");
  await pass(1500);
  expect(next).toBeEnabled();
});

test("a step that can be skipped never holds anybody up", async () => {
  await show(["fullAccess"]);
  for (const name of ["Skip", "Continue", "Don't ask again"]) {
    expect(button(name)).toBeEnabled();
  }
});
