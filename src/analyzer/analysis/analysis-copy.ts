import type { AnalysisGroup } from "./analysis-lines";
import { type RoastScores, scoreLines } from "./roast-scores";

/** An analysis, or a part of it, as plain text; "" when there is nothing in it. */
export function formatAnalysisCopy(
  heading: string,
  roast: RoastScores | null,
  groups: readonly AnalysisGroup[],
): string {
  const score = roast ? ["Score", ...scoreLines(roast)].join("\n") : "";
  return [heading.trim(), score, ...groups.map(groupText)].filter(Boolean).join("\n\n");
}

function groupText({ group, items }: AnalysisGroup): string {
  const entries = items.flatMap(({ tone, text }) =>
    text.trim() ? [[tone.trim(), text.trim()].filter(Boolean).join("\n")] : [],
  );
  return entries.length > 0 ? `${group}\n${entries.join("\n\n")}` : "";
}
