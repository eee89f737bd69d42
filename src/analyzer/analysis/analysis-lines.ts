import { romanizeTranscript } from "../../words/romanize-transcript";
import type { CreatorPack, PostingPack } from "../analyses-client";

/** One piece of advice, or of what the server has read. */
export interface AnalysisLine {
  /** The same for as long as the analysis lives. */
  id: string;
  group: string;
  tone: string;
  text: string;
}

export interface AnalysisGroup {
  group: string;
  items: readonly AnalysisLine[];
}

/** All that an analysis has to say, in the order in which it is shown. */
export function analysisLines({ analysis }: CreatorPack): AnalysisLine[] {
  const { creator, context } = analysis.payload;
  const lines = [...(creator ? adviceLines(creator) : []), ...(context ? readLines(context) : [])];
  return lines.map((line) => ({ ...line, text: line.text.trim() })).filter(({ text }) => text);
}

function adviceLines(pack: PostingPack): AnalysisLine[] {
  /** Numbered by its place, so that an empty entry renames none of the others. */
  const numbered = (id: string, group: string, tone: string, texts: readonly string[]) =>
    texts.map((text, i) => ({ id: `${id}-${i}`, group, tone: `${tone} ${i + 1}`, text }));
  return [
    ...numbered("mistake", "Mistakes", "Mistake", pack.mistakes),
    ...numbered("fix", "Fixes", "Fix", pack.fixes),
    { id: "topic", group: "Topic", tone: "Subject", text: pack.topic },
    ...pack.captions.map(({ tone, text }, i) => ({
      id: `caption-${i}`,
      group: "Suggested caption",
      tone: tone || `Caption ${i + 1}`,
      text,
    })),
    ...numbered("hook", "Hooks", "Hook", pack.hooks),
    { id: "cta", group: "Call to action", tone: "CTA", text: pack.cta },
    { id: "cover", group: "Cover", tone: "Cover text", text: pack.cover_text },
    { id: "hashtags", group: "Hashtags", tone: "Suggested", text: hashtags(pack.hashtags) },
    {
      id: "trending",
      group: "Hashtags",
      tone: "Trending for this topic",
      text: hashtags(pack.trending_hashtags),
    },
    ...numbered("tip", "Posting tips", "Tip", pack.posting_tips),
  ];
}

type Context = NonNullable<CreatorPack["analysis"]["payload"]["context"]>;

function readLines(read: Context): AnalysisLine[] {
  const onScreen = read.ocr_lines.map((line) => line.trim()).filter(Boolean);
  const texts = [
    ["read-title", "Title", read.title],
    ["read-author", "Author", read.author],
    ["read-caption", "Source caption", read.caption],
    ["read-description", "Original caption", read.description],
    ["read-visual", "Visual notes", read.visual],
    ["read-transcript", "Transcript", romanizeTranscript(read.transcript)],
    ["read-ocr", "On-screen text", onScreen.join("\n")],
    ["read-tags", "Tags", hashtags(read.tags)],
  ];
  return texts.map(([id, tone, text]) => ({ id, group: "Original content", tone, text }));
}

const hashtags = (tags: readonly string[]): string =>
  tags
    .map((tag) => tag.trim())
    .filter(Boolean)
    .map((tag) => (tag.startsWith("#") ? tag : `#${tag}`))
    .join(" ");

/** Lines under one title stand together. */
export function groupLines(lines: readonly AnalysisLine[]): AnalysisGroup[] {
  const titles = [...new Set(lines.map(({ group }) => group))];
  return titles.map((group) => ({ group, items: lines.filter((line) => line.group === group) }));
}
