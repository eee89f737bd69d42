import { ALL_GRANT_KINDS, type GrantKind } from "../services/grants/grants";
import type { PersonaAnswers } from "../services/persona/persona-client";
import { grantsOfStep, type WizardStep } from "./wizard-step";

/** No step asks for the grant, it is off, it is on, or the user left its step while it was off. */
type WizardGrantState = "notInFlow" | "denied" | "granted" | "skipped";

export type WizardGrantStates = Record<GrantKind, WizardGrantState>;

/** What the persona step hands back. */
export interface PersonaStepResult {
  personaJson?: string | null;
  answers?: PersonaAnswers;
  transcript?: string | null;
}

export interface WizardSnapshot extends Required<PersonaStepResult> {
  grants: WizardGrantStates;
  /** Every step that was left, the skipped ones too. */
  completedStepIds: string[];
}

/** Walks through a plan step by step and never back, and keeps what the steps report. */
export class WizardSequencer {
  /** Of the current step; the number of steps once the plan is done. */
  index = 0;
  readonly completed = new Set<string>();
  /** Another record after every change, so that a screen notices it. */
  grantStates: WizardGrantStates;
  private persona: PersonaStepResult = {};

  constructor(readonly steps: readonly WizardStep[]) {
    if (steps.length === 0) throw new Error("steps must not be empty");
    const asked = steps.flatMap(grantsOfStep);
    this.grantStates = Object.fromEntries(
      ALL_GRANT_KINDS.map((kind) => [kind, asked.includes(kind) ? "denied" : "notInFlow"]),
    ) as WizardGrantStates;
  }

  get current(): WizardStep | undefined {
    return this.steps[this.index];
  }

  get isFinished(): boolean {
    return this.index === this.steps.length;
  }

  get progress() {
    return { index: this.index, total: this.steps.length };
  }

  /** Leaves a grant alone that no step asks for. */
  markGrant(kind: GrantKind, state: Exclude<WizardGrantState, "notInFlow">): void {
    const known = this.grantStates[kind];
    if (known === "notInFlow" || known === state) return;
    this.grantStates = { ...this.grantStates, [kind]: state };
  }

  /** Takes what a check has found; what the user skipped stays skipped. */
  markGrants(granted: Partial<Record<GrantKind, boolean>>): void {
    for (const kind of ALL_GRANT_KINDS) {
      const isOn = granted[kind];
      if (isOn === undefined || this.grantStates[kind] === "skipped") continue;
      this.markGrant(kind, isOn ? "granted" : "denied");
    }
  }

  skipCurrentGrants(): void {
    for (const kind of this.current ? grantsOfStep(this.current) : []) {
      if (this.grantStates[kind] !== "granted") this.markGrant(kind, "skipped");
    }
  }

  setPersona(result: PersonaStepResult): void {
    this.persona = result;
  }

  /** Leaves the current step; whether another one follows. */
  advance(): boolean {
    if (!this.current) return false;
    this.completed.add(this.current.id);
    return this.putOff();
  }

  /** The same for a step that couldn't be taken: it isn't among the completed ones. */
  putOff(): boolean {
    if (!this.current) return false;
    this.index += 1;
    return !this.isFinished;
  }

  snapshot(): WizardSnapshot {
    const { personaJson = null, answers, transcript = null } = this.persona;
    return {
      grants: { ...this.grantStates },
      completedStepIds: [...this.completed],
      personaJson,
      answers: { ...answers },
      transcript,
    };
  }
}
