import type { GrantKind } from "../../services/grants/grants";

/** The app's own row, which the user has to find. */
interface SettingsRow {
  /** A label above the row. */
  section?: string;
  title: string;
  detail: string;
  on: boolean;
}

/** A list of the phone's settings. */
export interface SettingsScene {
  kind: "list";
  header: string;
  rows: SettingsRow[];
}

/** The phone's question for a permission. */
export interface QuestionScene {
  kind: "ask";
  title: string;
  body: string;
}

/** Where the phone gives a grant; the other grants are the keyboard's and are shown by its picture. */
export const GRANT_SCENES: Partial<Record<GrantKind, SettingsScene | QuestionScene>> = {
  accessibility: {
    kind: "list",
    header: "Accessibility",
    rows: [
      {
        section: "Downloaded apps",
        title: "KIRU ZOLT",
        detail: "Helps you get better suggestions",
        on: false,
      },
    ],
  },
  mic: {
    kind: "ask",
    title: "Allow the microphone?",
    body: "KIRU asks before it listens.",
  },
  location: {
    kind: "ask",
    title: "Allow location?",
    body: "Only when a reply needs your area.",
  },
};
