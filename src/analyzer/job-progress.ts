import type { AnalysisStage, CreatorPack } from "./analyses-client";

/** How far an analysis is once a stage is done. */
const STAGE_WEIGHTS = new Map([
  ["ingest", 12],
  ["read", 28],
  ["audio", 46],
  ["transcript", 64],
  ["ocr", 78],
  ["pack", 92],
  ["finish", 100],
]);
/** What a stage that runs still lacks, and where every analysis begins. */
const STEP = 8;

/** From 8 to 99: it isn't done before the server says so. */
export function analysisPercent(stages: readonly AnalysisStage[]): number {
  const reached = stages.map(({ id, status }) => {
    const weight = status === "failed" ? 0 : (STAGE_WEIGHTS.get(id) ?? 0);
    return status === "running" ? weight - STEP : weight;
  });
  return Math.min(99, Math.max(STEP, ...reached));
}

/** What the server is doing; "" when it doesn't say. */
export function stageLabel(stages: readonly AnalysisStage[]): string {
  const stage = stages.filter(({ status }) => status === "running").at(-1) ?? stages.at(-1);
  if (!stage) return "Reading your clip";
  return (stage.detail || stage.title || "Working").trim();
}

/** Why there is no posting pack. */
export function packFailureMessage({ analysis }: CreatorPack): string {
  const reasons = analysis.stages.flatMap(({ status, detail }) =>
    status === "failed" && detail.trim() ? [detail.trim()] : [],
  );
  return reasons.at(-1) ?? "Could not build the posting pack. Try another photo, clip, or link.";
}
