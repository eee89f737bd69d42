import type { GrantKind } from "../../services/grants/grants";

interface GrantWords {
  /** On the button that asks for it. */
  label: string;
  noun: string;
  hint: string;
}

const WORDS: Record<GrantKind, GrantWords> = {
  mic: {
    label: "Mic & Voice Notes",
    noun: "Mic",
    hint: "Optional, to tune voice pacing",
  },
  location: {
    label: "Allow Location",
    noun: "Location",
    hint: "Optional, so Suggest can use your area",
  },
  enableIme: {
    label: "Enable Keyboard",
    noun: "Keyboard",
    hint: "Optional. Toggle Kiru on in available keyboards",
  },
  defaultIme: {
    label: "Make Default",
    noun: "Default",
    hint: "Optional. Switch to Kiru as your active input",
  },
  accessibility: {
    label: "KIRU ZOLT",
    noun: "Smart Suggest",
    hint: "Get smart suggestions",
  },
  fullAccess: {
    label: "Allow Full Access",
    noun: "Full Access",
    hint: "So Suggest can paste a message and fetch suggestions",
  },
};

const NO_WORDS: GrantWords = { label: "", noun: "", hint: "" };

const wordsOf = (kind: GrantKind) => (Object.hasOwn(WORDS, kind) ? WORDS[kind] : NO_WORDS);

export const grantLabel = (kind: GrantKind) => wordsOf(kind).label;
export const grantNoun = (kind: GrantKind) => wordsOf(kind).noun;
export const grantHint = (kind: GrantKind) => wordsOf(kind).hint;

export function grantState(kind: GrantKind, on: boolean): string {
  if (!on) return "Off";
  return kind === "enableIme" ? "Ready" : "On";
}
