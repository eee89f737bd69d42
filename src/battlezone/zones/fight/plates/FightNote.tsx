/*
 * Looks up fixed words for why there is no fight and hands them to `StatusNote`.
 */
import { StatusNote } from "../../../core/look/StatusNote";

/**
 * The keys are the values that `about` accepts, so a new entry is at once a new permitted reason.
 * `as const` keeps `mark` and `tone` as literals.
 */
const NOTES = {
  unloaded: {
    mark: "Failed",
    tone: "failed",
    title: "Fight didn't load",
    text: "It tries again.",
  },
  dropped: { mark: "Dropped", title: "Fight dropped", text: "Both stakes are back." },
  missed: {
    mark: "Over",
    title: "Your fight is over",
    text: "It ended while you were away. Your pulse shows what is left.",
  },
  alone: {
    mark: "Waiting",
    title: "Waiting for someone",
    text: "A challenge needs one more person.",
  },
} as const;

/** Stands in the place of a fight, and says why there is none. */
export const FightNote = ({ about }: { about: keyof typeof NOTES }) => (
  <StatusNote {...NOTES[about]} />
);
