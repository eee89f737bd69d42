import type { GrantKind } from "../../services/grants/grants";

export const ACCESS_STEP_LABEL = "Step 01";
export const ACCESS_HEADLINE = "Access";
export const ACCESS_SUBHEAD = "permissions • QUIET ON-DEVICE INPUT";
export const ACCESS_BODY =
  "KIRU ZOLT lives in your keyboard so you can fix drafts, match vibes, and drop suggestions anywhere you type.";
export const ACCESS_PRIVACY_TITLE = "100% ON-DEVICE SANDBOX";
export const ACCESS_PRIVACY_BODY =
  "Full access is only used for local suggestions. Nothing touches the cloud.";

interface AccessCard {
  title: string;
  hint: string;
  /** The badge while the grant is on. */
  on: string;
  off: string;
}

/** What the card of each grant says. */
export const ACCESS_CARDS: Record<GrantKind, AccessCard> = {
  enableIme: {
    title: "Enable keyboard",
    hint: "Activate KIRU ZOLT in iOS / Android keyboards for zero-lag suggestions",
    on: "Ready",
    off: "Optional",
  },
  defaultIme: {
    title: "Make default",
    hint: "Quick switch to KIRU ZOLT when double-tapping globe key",
    on: "Ready",
    off: "Optional",
  },
  mic: {
    title: "Mic optional",
    hint: "Voice-to-text dictate for instant offline speech polish",
    on: "Optional",
    off: "Optional",
  },
  fullAccess: {
    title: "Allow full access",
    hint: "So Suggest can paste a message and fetch suggestions",
    on: "Ready",
    off: "Off",
  },
  accessibility: {
    title: "KIRU ZOLT",
    hint: "Helps you get better suggestions",
    on: "Optional",
    off: "Optional",
  },
  location: {
    title: "Allow location",
    hint: "Optional, so Suggest can use your area",
    on: "Optional",
    off: "Optional",
  },
};
