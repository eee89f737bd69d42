import type { GrantKind } from "../../services/grants/grants";

/** A list of the phone's settings, with the app's own row, which the user has to find and turn on. */
export interface SettingsScene {
  kind: "list";
  header: string;
  /** Above the row. */
  section: string;
  title: string;
  detail: string;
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
    section: "Downloaded apps",
    title: "KIRU ZOLT",
    detail: "Helps you get better suggestions",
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
