import {
  WRITER_SUGGESTION_MODES,
  type WriterSuggestionMode,
} from "../../services/writing/writer-catalog";

/** What can be asked for over a chat, in the order of its chips. */
export const IN_APP_SUGGEST_ACTIONS = [
  { id: "suggest", label: "Suggest" },
  { id: "grammar", label: "Fix grammar" },
  { id: "rewrite", label: "Rewrite" },
  { id: "humanize", label: "Humanize" },
  { id: "translate", label: "Translate" },
  { id: "detect", label: "Detect AI" },
  { id: "voice", label: "Voice" },
] as const;

export type SuggestActionId = (typeof IN_APP_SUGGEST_ACTIONS)[number]["id"];

/** The actions that work on a draft: the writer's modes. */
export type DraftActionId = Exclude<SuggestActionId, "suggest" | "voice">;

export const actionNeedsDraft = (id: SuggestActionId): id is DraftActionId =>
  id !== "suggest" && id !== "voice";

/** Whether an action runs at once, rather than offering the user's own styles or languages first. */
export const skipsVariants = (
  id: SuggestActionId,
): id is Exclude<SuggestActionId, WriterSuggestionMode> =>
  !WRITER_SUGGESTION_MODES.some((mode) => mode === id);

interface Pitch {
  title: string;
  lede: string;
}

/** What an action says of itself while nothing runs. */
export const IDLE_PITCHES: Record<SuggestActionId, Pitch> = {
  suggest: {
    title: "Reply suggestions for this chat.",
    lede: "Tap Suggest when the thread is open.",
  },
  grammar: {
    title: "Clean the typos.",
    lede: "Send a draft. One cleaned line comes back.",
  },
  rewrite: {
    title: "Same point, warmer.",
    lede: "Type a draft, pick a style, and get three versions.",
  },
  humanize: {
    title: "De-draft it.",
    lede: "Send a draft. Three natural versions come back.",
  },
  translate: {
    title: "Say it another way.",
    lede: "Send a draft for English, Hinglish, or a keep-yours clean-up.",
  },
  detect: {
    title: "Catch the assistant bits.",
    lede: "Paste a draft. We score how AI-ish it reads.",
  },
  voice: {
    title: "Speak into the field.",
    lede: "Tap Voice when the mic is ready.",
  },
};
