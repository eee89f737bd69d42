import { draftAt, useDrafts } from "../../services/drafts";
import type { AnalysisLine } from "./analysis-lines";

/**
 * What the user has made of an analysis's lines: what was saved, which no server holds, and what is still
 * being typed. Each analysis and each account has edits of its own.
 */
export function lineEdits(deviceKey: string, packId: string) {
  const typed = ({ id }: AnalysisLine) => draftAt(deviceKey, "analysis line", packId, id);
  const saved = ({ id }: AnalysisLine) => draftAt(deviceKey, "saved analysis line", packId, id);
  const savedText = (line: AnalysisLine) => saved(line).typed() ?? line.text;
  const text = (line: AnalysisLine) => typed(line).typed() ?? savedText(line);
  /** Each change is heard by every line: those that nobody has typed in are left alone. */
  const typedIn = (lines: readonly AnalysisLine[]) =>
    lines.filter((line) => typed(line).typed() !== undefined);
  return {
    text,
    savedText,
    type: (line: AnalysisLine, words: string) => typed(line).type(words),
    isDirty: (lines: readonly AnalysisLine[]) =>
      lines.some((line) => text(line) !== savedText(line)),
    undo(lines: readonly AnalysisLine[]) {
      for (const line of typedIn(lines)) typed(line).forget();
    },
    save(lines: readonly AnalysisLine[]) {
      for (const line of typedIn(lines)) {
        const now = text(line);
        if (now === line.text) saved(line).forget();
        else saved(line).type(now);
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
