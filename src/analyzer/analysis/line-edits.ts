import { draftAt, useDrafts } from "../../services/drafts";
import type { AnalysisLine } from "./analysis-lines";

/** Stands for a line that was emptied: drafts without a letter don't wait for the next start. */
const EMPTIED = "\u200b";

const write = (draft: ReturnType<typeof draftAt>, words: string) => draft.type(words || EMPTIED);
const read = (draft: ReturnType<typeof draftAt>) => {
  const words = draft.typed();
  return words === EMPTIED ? "" : words;
};

/**
 * What the user has made of an analysis's lines: what was saved, which no server holds, and what is still
 * being typed. Each analysis and each account has edits of its own.
 */
export function lineEdits(deviceKey: string, packId: string) {
  const typed = ({ id }: AnalysisLine) => draftAt(deviceKey, "analysis line", packId, id);
  const saved = ({ id }: AnalysisLine) => draftAt(deviceKey, "saved analysis line", packId, id);
  const savedText = (line: AnalysisLine) => read(saved(line)) ?? line.text;
  const text = (line: AnalysisLine) => read(typed(line)) ?? savedText(line);
  /** Each change is heard by every line: those that nobody has typed in are left alone. */
  const typedIn = (lines: readonly AnalysisLine[]) =>
    lines.filter((line) => typed(line).typed() !== undefined);
  return {
    text,
    savedText,
    type: (line: AnalysisLine, words: string) => write(typed(line), words),
    isDirty: (lines: readonly AnalysisLine[]) =>
      lines.some((line) => text(line) !== savedText(line)),
    undo(lines: readonly AnalysisLine[]) {
      for (const line of typedIn(lines)) typed(line).forget();
    },
    save(lines: readonly AnalysisLine[]) {
      for (const line of typedIn(lines)) {
        const now = text(line);
        if (now === line.text) saved(line).forget();
        else write(saved(line), now);
        typed(line).forget();
      }
    },
    /** They go with their analysis. */
    forget(lines: readonly AnalysisLine[]) {
      for (const line of lines) for (const draft of [typed(line), saved(line)]) draft.forget();
    },
  };
}

export type LineEdits = ReturnType<typeof lineEdits>;

/** What a line reads now, drawn anew only when that changes. */
export const useLineText = (edits: LineEdits, line: AnalysisLine): string =>
  useDrafts(() => edits.text(line));

export const useIsDirty = (edits: LineEdits, lines: readonly AnalysisLine[]): boolean =>
  useDrafts(() => (edits.isDirty(lines) ? "dirty" : "")) !== "";
