/*
 * Holds the styles that can be chosen for rewrite, rephrase and humanize, looked up by face. The
 * lists are written out here, and only the rewrite one is compared with the keyboard's catalog.
 * That comparison covers ids and their order, so labels and descriptions can change freely.
 */
import { WRITER_SUGGESTION_CATALOG } from "../../services/writing/writer-catalog";
import type { WriterFace } from "../writer-face";

/** A way to write, sent to the server as a tone by its id. */
export interface StyleChoice {
  /**
   * Unique within one list, not across them: "warm" and "casual" stand under both rewrite and
   * humanize, with different descriptions.
   */
  id: string;
  label: string;
  lede: string;
}

/** The tools whose style can be chosen first. */
export type StyledFace = Extract<WriterFace, "rewrite" | "rephrase" | "humanize">;

const REPHRASE_CHOICES: StyleChoice[] = [
  { id: "clearer", label: "clearer", lede: "same point, easier to read" },
  { id: "shorter", label: "shorter", lede: "cut the extra words" },
  { id: "simpler", label: "simpler", lede: "plain language" },
  { id: "softer", label: "softer", lede: "gentler wording" },
  { id: "direct", label: "direct", lede: "say it straight" },
  { id: "polite", label: "polite", lede: "a cleaner ask" },
];

/**
 * The order counts. Swapping "warm" and "humor" here alone changes the joined ids from
 * "warm,humor,..." to "humor,warm,..." and the check against the catalog fails. A style that is
 * added or removed must change in both places too.
 */
const REWRITE_CHOICES: StyleChoice[] = [
  { id: "warm", label: "warm", lede: "friendlier, more open" },
  { id: "humor", label: "humor", lede: "lighter, a little playful" },
  { id: "professional", label: "professional", lede: "clean and composed" },
  { id: "casual", label: "casual", lede: "everyday text" },
  { id: "tighter", label: "tighter", lede: "same point, fewer words" },
  { id: "sharper", label: "sharper", lede: "punchier and direct" },
  { id: "flirty", label: "flirty", lede: "a little more charge" },
  { id: "dry", label: "dry", lede: "understated, deadpan" },
];

const HUMANIZE_CHOICES: StyleChoice[] = [
  { id: "natural", label: "natural", lede: "sounds like a text" },
  { id: "warm", label: "warm", lede: "friendlier, less polished" },
  { id: "angry", label: "angry", lede: "short and heated" },
  { id: "casual", label: "casual", lede: "loose, everyday" },
  { id: "spoken", label: "spoken", lede: "like you said it out loud" },
  { id: "shorter", label: "shorter", lede: "same point, fewer words" },
  { id: "punchier", label: "punchier", lede: "direct, no filler" },
  { id: "messy", label: "messy", lede: "less polished on purpose" },
];

/**
 * Each face needs its list, or this does not compile.
 */
export const STYLE_CHOICES: Record<StyledFace, StyleChoice[]> = {
  rewrite: REWRITE_CHOICES,
  rephrase: REPHRASE_CHOICES,
  humanize: HUMANIZE_CHOICES,
};

/** The keyboard offers the rewrite styles too, by the same ids in the same order. */
export const rewriteChoiceIdsMatchCatalog = (): boolean =>
  REWRITE_CHOICES.map(({ id }) => id).join() === WRITER_SUGGESTION_CATALOG.rewrite.join();
