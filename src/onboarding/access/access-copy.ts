import type { GrantKind } from "../../services/grants/grants";

export const ACCESS_STEP_LABEL = "Step 01";
export const ACCESS_HEADLINE = "Access";
export const ACCESS_SUBHEAD = "permissions • QUIET ON-DEVICE INPUT";
export const ACCESS_BODY =
  "KIRU ZOLT lives in your keyboard so you can fix drafts, match vibes, and drop suggestions anywhere you type.";
export const ACCESS_PRIVACY_TITLE = "100% ON-DEVICE SANDBOX";
export const ACCESS_PRIVACY_BODY =
  "Full access is only used for local suggestions. Nothing touches the cloud.";

interface AccessBadge {
  label: string;
  tone: "ready" | "optional" | "recommended";
}

const READY: AccessBadge = { label: "Ready", tone: "ready" };
const OPTIONAL: AccessBadge = { label: "Optional", tone: "optional" };
const OFF: AccessBadge = { label: "Off", tone: "recommended" };

interface AccessCard {
  title: string;
  hint: string;
  on: AccessBadge;
  off: AccessBadge;
}

const CARDS: Record<GrantKind, AccessCard> = {
  enableIme: {
    title: "Enable keyboard",
    hint: "Activate KIRU ZOLT in iOS / Android keyboards for zero-lag suggestions",
    on: READY,
    off: OPTIONAL,
  },
  defaultIme: {
    title: "Make default",
    hint: "Quick switch to KIRU ZOLT when double-tapping globe key",
    on: READY,
    off: OPTIONAL,
  },
  mic: {
    title: "Mic optional",
    hint: "Voice-to-text dictate for instant offline speech polish",
    on: OPTIONAL,
    off: OPTIONAL,
  },
  fullAccess: {
    title: "Allow full access",
    hint: "So Suggest can paste a message and fetch suggestions",
    on: READY,
    off: OFF,
  },
  accessibility: {
    title: "KIRU ZOLT",
    hint: "Helps you get better suggestions",
    on: OPTIONAL,
    off: OPTIONAL,
  },
  location: {
    title: "Allow location",
    hint: "Optional, so Suggest can use your area",
    on: OPTIONAL,
    off: OPTIONAL,
  },
};

export const accessGrantTitle = (grant: GrantKind) => CARDS[grant].title;
export const accessGrantHint = (grant: GrantKind) => CARDS[grant].hint;
export const accessGrantBadge = (grant: GrantKind, on: boolean) => CARDS[grant][on ? "on" : "off"];
