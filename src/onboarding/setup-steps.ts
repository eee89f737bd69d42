/** The steps that setup plans are made of. */
import {
  ACCESSIBILITY_ACCEPT_LABEL,
  accessibilityDisclosureBody,
} from "../services/grants/accessibility-disclosure";
import type { GrantKind } from "../services/grants/grants";
import { INTEREST_ROOMS_MIN_SELECT } from "../services/rooms/interest-rooms";
import { ACCESS_BODY, ACCESS_HEADLINE } from "./access/access-copy";
import type { PlannedGrants, PlannedGuide, WizardStep } from "./wizard-step";

export const KEYBOARD_ACCESS_ID = "keyboard_access";

const keyboardAccessStep = (grants: GrantKind[]): PlannedGrants => ({
  kind: "grants",
  id: KEYBOARD_ACCESS_ID,
  skippable: true,
  grants,
  title: ACCESS_HEADLINE,
  body: ACCESS_BODY,
});

export const defaultAndroidKeyboardAccessStep = () =>
  keyboardAccessStep(["enableIme", "defaultIme", "mic"]);

export const defaultIosKeyboardAccessStep = () => keyboardAccessStep(["fullAccess", "mic"]);

export const accessibilityGuideStep = (): PlannedGuide => ({
  kind: "grantGuide",
  id: "enable_accessibility",
  skippable: true,
  grant: "accessibility",
  title: "Enable accessibility",
  description: accessibilityDisclosureBody(),
  demoText: "In Accessibility, turn on KIRU ZOLT.",
  ctaGrantLabel: ACCESSIBILITY_ACCEPT_LABEL,
});

export const personaStep = (): WizardStep => ({
  kind: "persona",
  id: "persona",
  skippable: false,
});

export const interestsStep = (): WizardStep => ({
  kind: "interests",
  id: "interests",
  skippable: false,
  minSelect: INTEREST_ROOMS_MIN_SELECT,
});
