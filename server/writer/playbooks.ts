/*
 * Offers ready-made lines for a few brands: the draft goes into each template of the chosen
 * playbook through `fillIn`, and each result carries the tone of its template.
 */
import { fillIn } from "./polish";

/** The ready-made voices of a few brands. */
const PLAYBOOKS = [
  {
    slug: "monsoon-roasters",
    label: "Monsoon Roasters",
    lines: [
      ["welcoming", "Kettle's on. {plain}"],
      ["short", "{core} Freshly ground."],
      ["after hours", "Late, but still awake. {lean}"],
    ],
  },
  {
    slug: "paper-kite-books",
    label: "Paper Kite Books",
    lines: [
      ["curious", "Once upon a Tuesday: {plain}"],
      ["gentle", "{plain} Take your time, the shelves will wait."],
      ["short", "{core} Page one."],
    ],
  },
  {
    slug: "tandem",
    label: "tandem rides",
    lines: [
      ["brisk", "{core} Helmets on."],
      ["friendly", "{plain} We'll hold the other handlebar."],
    ],
  },
];

/**
 * Leaves the templates out; the slug is what `brandLines` takes back.
 */
export const BRAND_TOOLS = PLAYBOOKS.map(({ slug, label }) => ({ slug, label }));

/** Ready-to-send lines in a brand's voice; none for a brand that has no playbook. */
export function brandLines(slug: string, draft: string): { tone: string; text: string }[] {
  // The slug has to match exactly, capitals included: "Tandem" finds no playbook and gives an
  // empty list, not an error.
  const lines = PLAYBOOKS.find((playbook) => playbook.slug === slug)?.lines ?? [];
  return lines.map(([tone, line]) => ({ tone, text: fillIn(line, draft) }));
}
