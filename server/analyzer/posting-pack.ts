import { createDice } from "../dice";

import { themeOf } from "../finds/reading";
import type { Analysis } from "./analysis";

/** When people look at what belongs on a shelf, and what they look for. */
const AUDIENCES: Record<string, { hour: string; tags: string[] }> = {
  Recipes: {
    hour: "between five and seven, when people plan dinner",
    tags: ["whatsfordinner", "#homecooks"],
  },
  Places: {
    hour: "on Thursday evening, when the weekend is still open",
    tags: ["weekendplans", "#slowtravel"],
  },
  "How-to": {
    hour: "on Saturday morning, when people have time to try it",
    tags: ["learnontheweb", "#makeityourself"],
  },
  Products: { hour: "in the week after payday", tags: ["smallbusiness", "#wishlist"] },
};
const ANYWHERE = {
  hour: "in the evening, between eight and ten",
  tags: ["dailyfinds", "#worthsaving"],
};

/** What the analyzer advises for this very post. */
export function postingPack({ kind, notes, reading }: Analysis) {
  const { title, summary, tags, shelf, points = [], steps = [], duration } = reading;
  const theme = themeOf(reading) || "your subject";
  const { hour, tags: trending } = AUDIENCES[shelf] ?? ANYWHERE;
  const thing = kind === "image" ? "photo" : "clip";
  const best = points[0] ?? summary.split(/[.:]/)[0] ?? title;
  const dice = createDice(title);
  const outOfTen = () => dice(42, 92) / 10;
  return {
    topic: title,
    mistakes: [
      `The ${thing} starts with ${kind === "image" ? "everything at once" : "the preparation"}. Nobody knows yet what it is for.`,
      "",
      `The words only name it: "${title}". They don't say why anybody should stay.`,
    ],
    fixes: [
      kind === "image"
        ? `Crop to the one thing that says ${theme.toLowerCase()}.`
        : `Show the finished result in the first second${duration ? `, then tell the ${duration} in order` : ""}.`,
      `Put this on the first frame: "${best}".`,
    ],
    captions: [
      { tone: "Warm", text: `${summary || title} Who would you show this to?` },
      { text: `${title}. Saved you the search.` },
      ...(notes ? [{ tone: "As you asked", text: `${title}. ${firstLetterUp(notes)}.` }] : []),
    ],
    hooks: [
      `I nearly scrolled past this: ${lowerFirst(title)}`,
      ...steps.slice(0, 1).map((step) => `Everybody skips this: ${lowerFirst(step)}`),
      "Wait for the end.",
    ],
    cta: `Save this for later, and tell me how your ${theme.toLowerCase()} went.`,
    cover_text: best,
    hashtags: tags.map((tag, i) => `${i % 2 ? "#" : ""}${tag.replaceAll(" ", "")}`),
    trending_hashtags: trending,
    posting_tips: [
      `Post it ${hour}.`,
      kind === "image" ? "Add a second picture: people swipe." : "Keep it under thirty seconds.",
      "Answer the first five comments within the hour.",
    ],
    viral_score: dice(380, 940) / 10,
    scores: {
      hook: outOfTen(),
      pacing: kind === "image" ? 0 : outOfTen(),
      clarity: outOfTen(),
      cta: outOfTen(),
    },
  };
}

/** The post as it was read; what a photo can't have is left out. */
export function contextOf({ kind, reading }: Analysis) {
  const { title, author, caption, summary, visual, transcript, tags } = reading;
  return {
    title,
    author,
    caption,
    description: summary,
    visual,
    transcript: kind === "image" ? undefined : transcript,
    ocr_lines: kind === "link" ? [title, " "] : [],
    tags,
  };
}

const lowerFirst = (text: string) => text.charAt(0).toLowerCase() + text.slice(1);
const firstLetterUp = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).replace(/\.$/, "");
