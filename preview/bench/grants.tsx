import { type ComponentProps, type ReactNode, useCallback, useState } from "react";
import { AccessibilityConsentHost } from "../../src/app/AccessibilityConsent";
import { GrantsStep } from "../../src/onboarding/access/GrantsStep";
import { keyboardGuideCopy } from "../../src/onboarding/access/grant-guides";
import { GrantGuideStep } from "../../src/onboarding/grant-guide/GrantGuideStep";
import type { WizardGrantStates } from "../../src/onboarding/wizard-sequencer";
import { ACCESSIBILITY_ACCEPT_LABEL } from "../../src/services/grants/accessibility-disclosure";
import type { GrantKind } from "../../src/services/grants/grants";
import { homeOnGlow } from "../../src/ui/glow/glow";
import type { BenchParts } from "./bench-part";

/** A step in the place of the app, over what it has told the wizard so far. */
function Told({ step, told }: { step: ReactNode; told: string[] }) {
  return (
    <div style={{ display: "flex", flexDirection: "column", flex: 1, minHeight: 0 }}>
      {step}
      <AccessibilityConsentHost />
      <output
        style={{ position: "relative", padding: 8, color: homeOnGlow.muted }}
      >{`Told: ${told.join(", ")}`}</output>
    </div>
  );
}

function useTold() {
  const [told, setTold] = useState<string[]>([]);
  const tell = useCallback((what: string) => setTold((before) => [...before, what]), []);
  return { told, tell };
}

type Guide = Omit<ComponentProps<typeof GrantGuideStep>, "onGranted">;

const guide = (props: Guide) => () => {
  const { told, tell } = useTold();
  return (
    <Told
      told={told}
      step={
        <GrantGuideStep
          skippable
          {...props}
          onGranted={(granted) => tell(granted ? "on" : "off")}
          onSkip={() => tell("skipped")}
        />
      }
    />
  );
};

const GRANTS: GrantKind[] = ["fullAccess", "mic", "accessibility", "location"];

/** Without a way past it, as no plan of the app has it. */
function RequiredAccess() {
  const { told, tell } = useTold();
  const [states, setStates] = useState<Partial<WizardGrantStates>>({});
  const mark = useCallback((granted: Partial<Record<GrantKind, boolean>>) => {
    const marked = Object.entries(granted).map(([kind, on]) => [kind, on ? "granted" : "denied"]);
    setStates((before) => ({ ...before, ...Object.fromEntries(marked) }));
  }, []);
  return (
    <Told
      told={told}
      step={
        <GrantsStep
          grants={GRANTS}
          states={states}
          skippable={false}
          onStatesChange={mark}
          onContinue={() => tell("continued")}
        />
      }
    />
  );
}

export const grantParts: BenchParts = {
  "Access that is required": RequiredAccess,
  "Guide to accessibility": guide({
    grant: "accessibility",
    title: "Enable accessibility",
    description: "",
    demoText: "In Accessibility, turn on KIRU ZOLT.",
    ctaGrantLabel: ACCESSIBILITY_ACCEPT_LABEL,
  }),
  "Guide to the microphone": guide({
    grant: "mic",
    title: "Talk instead of typing",
    description: "Speak a note, and the keyboard writes it down.",
    demoText: "When the phone asks, allow the microphone.",
  }),
  "Guide to the location": guide({
    grant: "location",
    title: "Answers from nearby",
    description: "Suggest can use your area when a reply depends on it.",
    demoText: "When the phone asks, allow the location.",
  }),
  "Guide to the keyboard": guide({
    grant: "enableIme",
    title: "Enable the keyboard",
    ...keyboardGuideCopy("enableIme"),
  }),
  "Guide to the default keyboard": guide({
    grant: "defaultIme",
    title: "Make it your keyboard",
    ...keyboardGuideCopy("defaultIme"),
  }),
  "Guide to full access": guide({
    grant: "fullAccess",
    title: "Allow full access",
    description: "Suggest needs it to paste a message and to fetch suggestions.",
    demoText: "In on-screen keyboards, allow full access.",
  }),
};
