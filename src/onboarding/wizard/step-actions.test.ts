import { fakeKeyboardSide } from "../../platform/testing";
import { accessibilityGuideStep, defaultAndroidKeyboardAccessStep } from "../setup-steps";
import { WizardSequencer } from "../wizard-sequencer";
import { stepActions } from "./step-actions";

function startWizard() {
  const phone = fakeKeyboardSide();
  const wizard = new WizardSequencer([
    accessibilityGuideStep(),
    defaultAndroidKeyboardAccessStep(),
  ]);
  const onChange = jest.fn();
  const [guide] = wizard.steps;
  return { ...phone, wizard, onChange, actions: stepActions(wizard, guide, onChange) };
}

test("a prompt is dismissed once, and its step left", async () => {
  const { wizard, actions, module } = startWizard();
  await Promise.all([actions.dismiss("accessibility"), actions.dismiss("accessibility")]);
  expect(module.setItem).toHaveBeenCalledTimes(1);
  expect(wizard.snapshot()).toMatchObject({
    completedStepIds: ["enable_accessibility"],
    grants: { accessibility: "skipped", enableIme: "denied" },
  });
});

test("a dismissal that can't be kept still leads on", async () => {
  const { wizard, actions, module } = startWizard();
  module.setItem.mockRejectedValue(new Error("full"));
  await actions.dismiss("accessibility");
  expect(wizard.current?.id).toBe("keyboard_access");
});

test("whatever a step still reports after it was left, the next one stays", async () => {
  const { wizard, onChange, actions } = startWizard();
  const dismissed = actions.dismiss("accessibility");
  actions.next();
  await dismissed;
  actions.skip();
  actions.finishPersona({});
  actions.markGrants({ enableIme: true });
  expect(wizard.current?.id).toBe("keyboard_access");
  expect(wizard.grantStates).toMatchObject({ enableIme: "denied", accessibility: "denied" });
  expect(onChange).toHaveBeenCalledTimes(1);
});
