/*
 * Checks how a list of stages becomes a percentage, a line of progress and a reason for failure.
 * The stages are built by hand, with just the fields that these functions read.
 */
import type { AnalysisStage, CreatorPack } from "./analyses-client";
import { analysisPercent, packFailureMessage, stageLabel } from "./job-progress";

const stage = (id: string, status: string, detail = "", title = ""): AnalysisStage => ({
  id,
  status,
  detail,
  title,
});
const ALL = ["ingest", "read", "audio", "transcript", "ocr", "pack", "finish"];

// The furthest stage decides. A running one counts 8 less than its weight: read gives 28 - 8 = 20,
// while ingest gives 12 - 8 = 4 and is raised to 8. A failed or unknown stage counts 0, and 100 is
// cut to 99.
test.each([
  [[], 8],
  [[stage("ingest", "running")], 8],
  [[stage("ingest", "done"), stage("read", "running")], 20],
  [[stage("ingest", "done"), stage("read", "failed"), stage("mixing", "done")], 12],
  [ALL.map((id) => stage(id, "done")), 99],
])("%j is %d per cent", (stages, percent) => expect(analysisPercent(stages)).toBe(percent));

test.each([
  [[], "Reading your clip"],
  [[stage("read", "running", "Reading"), stage("ocr", "done", "Looking")], "Reading"],
  [[stage("ocr", "done", "", "Look")], "Look"],
  [[stage("ocr", "running")], "Working"],
  [[stage("ocr", "running", "  ")], ""],
])("%j is told as %j", (stages, label) => expect(stageLabel(stages)).toBe(label));

test("a failed analysis says what failed last", () => {
  const failed = (...stages: AnalysisStage[]) =>
    packFailureMessage({ analysis: { stages } } as CreatorPack);
  // The pack stage fails last but has no detail, so the reason before it is told, trimmed.
  const dark = stage("ocr", "failed", " Too dark ");
  expect(failed(stage("audio", "failed", "No sound"), dark, stage("pack", "failed"))).toBe(
    "Too dark",
  );
  expect(failed(stage("pack", "failed"))).toMatch(/^Could not build the posting pack/);
});
