import type { GrantKind } from "../services/grants/grants";
import type { Session } from "../services/http/session";

interface Step {
  /** Unique within its plan. */
  id: string;
  skippable: boolean;
}

export interface MarketingSlide {
  id: string;
  kicker: string;
  title: string;
  body: string;
  /** Sample lines of a reply. */
  suggestions?: string[];
}

export interface PlannedMarketing extends Step {
  kind: "marketing";
  slides: MarketingSlide[];
  title?: string;
  body?: string;
}

/** Leads the user through one grant. */
export interface PlannedGuide extends Step {
  kind: "grantGuide";
  grant: GrantKind;
  title: string;
  description: string;
  demoText: string;
  /** On the button; the grant's own label when absent. */
  ctaGrantLabel?: string;
}

/** Offers several grants on one page, in this order. */
export interface PlannedGrants extends Step {
  kind: "grants";
  grants: GrantKind[];
  title: string;
  body: string;
}

interface PlannedPersona extends Step {
  kind: "persona";
}

interface PlannedInterests extends Step {
  kind: "interests";
  minSelect?: number;
}

export type WizardStep =
  PlannedMarketing | PlannedGuide | PlannedGrants | PlannedPersona | PlannedInterests;

/** Whose persona the wizard makes, and whether it begins by talking or by typing. */
export interface PersonaSettings extends Session {
  mode: "voice" | "text";
}

export interface WizardConfig {
  steps: WizardStep[];
  /** The persona and the interests steps need it. */
  persona?: PersonaSettings;
}

/** The grants that a step asks for. */
export function grantsOfStep(step: WizardStep): GrantKind[] {
  if (step.kind === "grants") return step.grants;
  return step.kind === "grantGuide" ? [step.grant] : [];
}
