import { WRITER_SUGGESTION_CATALOG } from "../../services/writing/writer-catalog";
import type { WriterPick } from "./WriterPicks";

/** What can be picked for each of the keyboard's writer keys, in the order of the keys. */
export const WRITER_PICK_SECTIONS: readonly Omit<WriterPick, "selected">[] = [
  {
    mode: "translate",
    title: "Translate",
    hint: "Languages on the translate key",
    catalog: WRITER_SUGGESTION_CATALOG.translate,
  },
  {
    mode: "rewrite",
    title: "Rewrite",
    hint: "Styles on the rewrite key",
    catalog: WRITER_SUGGESTION_CATALOG.rewrite,
  },
  {
    mode: "humanize",
    title: "Humanize",
    hint: "Styles on the humanize key",
    catalog: WRITER_SUGGESTION_CATALOG.humanize,
  },
];
