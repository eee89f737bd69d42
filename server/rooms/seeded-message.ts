import type { SourceName } from "../finds/finds.seeds";

export interface Said {
  by: string;
  text?: string;
  /** A find of theirs, in place of a text. */
  shows?: SourceName;
  /** Oldest first, each as "kabir: Hello". */
  replies?: string[];
  likes?: string[];
}

/** Mere words are written as "kabir: Hello". */
export type SeededMessage = string | Said;
