import type { PlannedMarketing } from "./wizard-step";

const marketingStep = (suggestBody: string, keyboardBody: string): PlannedMarketing => ({
  kind: "marketing",
  id: "marketing",
  skippable: true,
  slides: [
    {
      id: "suggest",
      kicker: "suggest",
      title: "suggestions that sound like you",
      body: suggestBody,
      suggestions: ["okay but that was cute", "you pick the spot", "leaving in 5 mins"],
    },
    { id: "keyboard", kicker: "keyboard", title: "type from anywhere", body: keyboardBody },
  ],
});

export const androidMarketingStep = () =>
  marketingStep(
    "reply ideas that match your voice, right on the keyboard where you already type.",
    "enable the keyboard so Suggest works in WhatsApp and every app you already live in.",
  );

export const iosMarketingStep = () =>
  marketingStep(
    "copy their latest message, or share a screenshot, and get reply ideas on the keyboard.",
    "add KIRU ZOLT as a keyboard and allow full access so Suggest can paste and fetch suggestions.",
  );
