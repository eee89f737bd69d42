import { countOf } from "../../words/count-of";
import type { Caption } from "./analysis-texts";
import { detailIcons as icons } from "./detail-icons";
import type { FindDetailModel } from "./find-detail-model";
import { type Takeaway, takeawayLine } from "./takeaway";

type Content =
  | { kind: "text" | "quote"; text: string }
  | { kind: "chips" | "tags"; texts: readonly string[] }
  | { kind: "rows"; rows: readonly Takeaway[] }
  | { kind: "captions"; captions: readonly Caption[] };

/** A card about one side of a find. */
export interface Section {
  heading: string;
  icon?: string;
  /** A word on the content, such as how much there is. */
  meta?: string;
  content: Content;
  /** Missing where there is nothing to take along. */
  copy?: { label: string; text: string };
}

const isFilled = ({ content }: Section): boolean =>
  Object.values(content).every(({ length }) => length > 0);

const copyOf = (what: string, text: string) => ({ label: `Copy ${what}`, text });

const rowsOf = (lines: readonly string[]) => lines.map((body) => ({ title: "", body }));

/** All that the analysis of a find holds, in the order of its page, and nothing empty. */
export function sectionsOf(model: FindDetailModel): Section[] {
  const { topic, summary, sourceCaption, captions, hooks, cta, coverText, takeaways } = model;
  const { ingredients, steps, transcript, visualNotes, place, fullRead, names, tags } = model;
  const sections: Section[] = [
    { heading: "Topic", content: { kind: "chips", texts: topic ? [topic] : [] } },
    {
      heading: "Vibe summary",
      icon: icons.sparkle,
      meta: "From this save",
      content: { kind: "quote", text: summary },
      copy: copyOf("summary", summary),
    },
    {
      heading: "Caption",
      icon: icons.note,
      meta: "Source",
      content: { kind: "text", text: sourceCaption },
      copy: copyOf("caption", sourceCaption),
    },
    {
      heading: "Caption variants",
      icon: icons.note,
      meta: String(captions.length),
      content: { kind: "captions", captions },
      copy: copyOf("captions", captions.map(({ tone, text }) => `${tone}\n${text}`).join("\n\n")),
    },
    {
      heading: "Hooks",
      icon: icons.bulb,
      meta: String(hooks.length),
      content: { kind: "rows", rows: rowsOf(hooks) },
      copy: copyOf("hooks", hooks.join("\n")),
    },
    {
      heading: "Call to action",
      content: { kind: "text", text: cta },
      copy: copyOf("call to action", cta),
    },
    {
      heading: "Cover text",
      content: { kind: "text", text: coverText },
      copy: copyOf("cover text", coverText),
    },
    {
      heading: model.takeawaysLabel,
      icon: icons.bulb,
      meta: countOf(takeaways.length, "insight"),
      content: { kind: "rows", rows: takeaways },
      copy: copyOf("key takeaways", takeaways.map(takeawayLine).join("\n")),
    },
    {
      heading: "Ingredients",
      icon: icons.palette,
      meta: String(ingredients.length),
      content: { kind: "chips", texts: ingredients },
      copy: copyOf("ingredients", ingredients.join(", ")),
    },
    {
      heading: "Steps",
      icon: icons.tree,
      meta: String(steps.length),
      content: { kind: "rows", rows: rowsOf(steps) },
      copy: copyOf("steps", steps.map((step, at) => `${at + 1}. ${step}`).join("\n")),
    },
    {
      heading: "Transcript",
      icon: icons.movie,
      meta: "Spoken",
      content: { kind: "text", text: transcript },
      copy: copyOf("transcript", transcript),
    },
    {
      heading: "What we saw",
      content: { kind: "text", text: visualNotes },
      copy: copyOf("visual notes", visualNotes),
    },
    {
      heading: "Place",
      icon: icons.pin,
      content: { kind: "text", text: place },
      copy: copyOf("place", place),
    },
    {
      heading: "Full read",
      icon: icons.note,
      meta: "Source",
      content: { kind: "text", text: fullRead },
      copy: copyOf("full read", fullRead),
    },
    {
      heading: "Names",
      icon: icons.verified,
      meta: String(names.length),
      content: { kind: "chips", texts: names },
      copy: copyOf("names", names.join("\n")),
    },
    {
      heading: "Tags",
      icon: icons.folder,
      meta: String(tags.length),
      content: { kind: "tags", texts: tags },
      copy: copyOf("tags", tags.join("\n")),
    },
  ];
  return sections.filter(isFilled);
}
