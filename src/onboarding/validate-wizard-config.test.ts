import { buildAndroidWizardConfig, buildIosWizardConfig } from "./setup-plans";
import { accessibilityGuideStep, interestsStep, personaStep } from "./setup-steps";
import { validateWizardConfig } from "./validate-wizard-config";
import type { PersonaSettings, WizardStep } from "./wizard-step";

const PERSONA: PersonaSettings = {
  apiBaseUrl: "https://kiru.example",
  deviceKey: "key",
  mode: "voice",
};
const noSlides: WizardStep = { kind: "marketing", id: "m", skippable: true, slides: [] };
const page = (...grants: ("mic" | "location")[]): WizardStep => ({
  kind: "grants",
  id: "g",
  skippable: true,
  grants,
  title: "Access",
  body: "",
});
const rooms = (minSelect: number): WizardStep => ({
  kind: "interests",
  id: "i",
  skippable: false,
  minSelect,
});

test.each<[string, WizardStep[], PersonaSettings | undefined]>([
  ["steps must not be empty", [], PERSONA],
  ["step ids must be unique", [noSlides, noSlides], PERSONA],
  ['Marketing step "m" needs at least one slide', [noSlides, page()], PERSONA],
  ['Grants step "g" needs at least one grant', [page()], PERSONA],
  ['Grants step "g" has duplicate grants', [page("mic", "location", "mic")], PERSONA],
  [
    'Grant guide "enable_accessibility" needs title, description, and demoText',
    [{ ...accessibilityGuideStep(), demoText: "  " }],
    PERSONA,
  ],
  ["persona config is required when a Persona step is present", [personaStep()], undefined],
  ['Interests step "i" needs minSelect >= 1', [rooms(0)], PERSONA],
  ["persona config (api + key) is required for Interests", [interestsStep()], undefined],
])("a faulty plan is refused: %s", (message, steps, persona) => {
  expect(() => validateWizardConfig({ steps, persona })).toThrow(message);
});

test.each([
  ["Android", buildAndroidWizardConfig(PERSONA, { includeMarketing: true })],
  ["iOS", buildIosWizardConfig(PERSONA, { includeMarketing: true })],
  ["interests", { steps: [interestsStep()], persona: PERSONA }],
])("the plan for %s is sound", (_, plan) => {
  expect(() => validateWizardConfig(plan)).not.toThrow();
});
