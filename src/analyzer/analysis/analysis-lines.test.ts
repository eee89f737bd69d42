import { readPackReply } from "../analyses-client";
import { formatAnalysisCopy } from "./analysis-copy";
import { analysisLines, groupLines } from "./analysis-lines";
import { roastFromPack } from "./roast-scores";

const packOf = (payload: object) =>
  readPackReply(200, JSON.stringify({ id: "a", analysis: { payload } }));

test("lines keep their numbers when others are empty, and stand under their titles in order", () => {
  const lines = analysisLines(
    packOf({
      creator: {
        mistakes: ["", " Slow start "],
        topic: "Running",
        captions: [{ text: "Up at six" }, { tone: "Warm", text: "Come along" }],
        hashtags: ["a", "", "#b"],
        trending_hashtags: ["run"],
      },
      context: { transcript: "नमस्ते", ocr_lines: [" Day 1 ", " ", "Go"], tags: ["x", 5] },
    }),
  );
  expect(lines.map(({ id, group, tone, text }) => [id, group, tone, text])).toEqual([
    ["mistake-1", "Mistakes", "Mistake 2", "Slow start"],
    ["topic", "Topic", "Subject", "Running"],
    ["caption-0", "Suggested caption", "Caption 1", "Up at six"],
    ["caption-1", "Suggested caption", "Warm", "Come along"],
    ["hashtags", "Hashtags", "Suggested", "#a #b"],
    ["trending", "Hashtags", "Trending for this topic", "#run"],
    ["read-transcript", "Original content", "Transcript", "namaste"],
    ["read-ocr", "Original content", "On-screen text", "Day 1\nGo"],
    ["read-tags", "Original content", "Tags", "#x #5"],
  ]);
  expect(groupLines(lines).map(({ items }) => items.length)).toEqual([1, 1, 2, 2, 3]);
  expect(analysisLines(packOf({ creator: "none", context: null }))).toEqual([]);
});

test.each<[object, string]>([
  [{ viral_score: 150, scores: { hook: 7.5, pacing: 0.6, clarity: "7" } }, "150, 8 0 7 0"],
  [{ scores: { cta: 5 } }, "0, 0 0 0 5"],
  [{ viral_score: 0.9, scores: { hook: "good" } }, "no scores"],
])("the scores of %j are %s", (creator, told) => {
  const roast = roastFromPack(packOf({ creator }).analysis.payload.creator);
  const scores = roast?.parts.map(({ score }) => score).join(" ");
  expect(roast ? `${roast.viral}, ${scores}` : "no scores").toBe(told);
});

test("a copy has a heading, the scores that there are, and each group's lines", () => {
  const scores = { hook: 8, pacing: 0, clarity: 7, cta: 5 };
  const roast = roastFromPack(
    packOf({ creator: { viral_score: 72, scores } }).analysis.payload.creator,
  );
  const line = (group: string, tone: string, text: string) => ({ id: tone, group, tone, text });
  const groups = groupLines([
    line("Mistakes", "Mistake 1", "Slow first second"),
    line("Mistakes", "Mistake 2", "\n"),
    line("Hooks", "Hook 1", " "),
    line("Hashtags", "Suggested", "#run #fitness"),
  ]);
  expect(formatAnalysisCopy(" Morning run", roast, groups)).toBe(
    [
      "Morning run",
      "Score\nViral score: 72/100\nHook: 8/10\nClarity: 7/10\nCall to action: 5/10",
      "Mistakes\nMistake 1\nSlow first second",
      "Hashtags\nSuggested\n#run #fitness",
    ].join("\n\n"),
  );
  expect(formatAnalysisCopy("", null, [])).toBe("");
});
