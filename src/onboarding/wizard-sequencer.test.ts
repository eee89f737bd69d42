import { accessibilityGuideStep, defaultAndroidKeyboardAccessStep } from "./setup-steps";
import { WizardSequencer } from "./wizard-sequencer";

const NOT_ASKED = { location: "notInFlow", fullAccess: "notInFlow" };

test("a plan is walked to its end once", () => {
  const wizard = new WizardSequencer([accessibilityGuideStep()]);
  expect(wizard.progress).toEqual({ index: 0, total: 1 });

  expect([wizard.advance(), wizard.advance()]).toEqual([false, false]);
  wizard.skipCurrentGrants();
  expect(wizard.isFinished).toBe(true);
  expect(wizard.progress).toEqual({ index: 1, total: 1 });
  expect(wizard.snapshot()).toMatchObject({
    completedStepIds: ["enable_accessibility"],
    grants: { accessibility: "denied" },
  });
});

test("grants follow the checks until the user skips their step", () => {
  const wizard = new WizardSequencer([
    defaultAndroidKeyboardAccessStep(),
    accessibilityGuideStep(),
  ]);
  const allOn = { enableIme: true, defaultIme: true, mic: true, location: true, fullAccess: true };
  wizard.markGrants(allOn);
  wizard.markGrants({ enableIme: false, defaultIme: false });
  expect(wizard.grantStates).toEqual({
    ...NOT_ASKED,
    enableIme: "denied",
    defaultIme: "denied",
    mic: "granted",
    accessibility: "denied",
  });

  wizard.skipCurrentGrants();
  wizard.markGrants(allOn);
  wizard.markGrant("defaultIme", "granted");
  expect(wizard.advance()).toBe(true);
  wizard.skipCurrentGrants();
  expect(wizard.grantStates).toEqual({
    ...NOT_ASKED,
    enableIme: "skipped",
    defaultIme: "granted",
    mic: "granted",
    accessibility: "skipped",
  });
});

test("the last word of the persona step is kept, and a snapshot is a copy", () => {
  const wizard = new WizardSequencer([accessibilityGuideStep()]);
  wizard.setPersona({ answers: { name: "Asha" }, transcript: "Hi" });
  const snapshot = wizard.snapshot();
  expect(snapshot).toMatchObject({ answers: { name: "Asha" }, transcript: "Hi" });

  snapshot.answers.name = "Leo";
  snapshot.grants.accessibility = "granted";
  expect(wizard.snapshot()).toMatchObject({
    answers: { name: "Asha" },
    grants: { accessibility: "denied" },
  });

  wizard.setPersona({});
  expect(wizard.snapshot()).toMatchObject({ personaJson: null, answers: {}, transcript: null });
});

test("a plan without steps is refused", () => {
  expect(() => new WizardSequencer([])).toThrow("steps must not be empty");
});
