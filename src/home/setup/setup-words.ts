import type { GrantKind } from "../../services/grants/grants";

interface SetupWords {
  title: string;
  /** What is off. */
  state: string;
  button: string;
  /** What a screen reader says of the button, where that is more. */
  spoken?: string;
}

export const SETUP_WORDS: Record<Exclude<GrantKind, "mic" | "location">, SetupWords> = {
  enableIme: {
    title: "Turn it on so suggestions work in WhatsApp",
    state: "Keyboard off",
    button: "Enable keyboard",
  },
  defaultIme: {
    title: "Switch to KIRU as your active input",
    state: "Not default",
    button: "Make default",
    spoken: "Make KIRU ZOLT the default keyboard",
  },
  accessibility: {
    title: "Turn on KIRU ZOLT so Suggest can read the visible thread",
    state: "KIRU ZOLT off",
    button: "Enable KIRU ZOLT",
  },
  fullAccess: {
    title: "Allow full access so Suggest can paste a message and fetch suggestions",
    state: "Full access off",
    button: "Allow full access",
  },
};
