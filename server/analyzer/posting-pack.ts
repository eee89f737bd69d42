/*
 * Makes the advice for an analysis out of its reading and notes, afresh at each call. wishesIn
 * takes the notes apart, materialOf drops what contains unwanted words, and captionsFor and
 * hooksFor build new texts from what is left. flawsIn supplies the mistakes and also decides which
 * scores are low. titleOf and contextOf also serve the routes, before a pack is ready.
 */
import { createDice } from "../dice";
import type { Reading } from "../finds/reading";
import { sentencesOf } from "../writer/sentences";
import { inTone } from "../writer/tones";
import type { Analysis } from "./analysis";
import { audienceOf } from "./audiences";
import { flawsIn } from "./flaws";
import { isWanted, type Wishes, wishesIn } from "./wishes";

/**
 * Keyed by the kind of the reading, not by that of the analysis, which says "link" or "image".
 */
const MEDIA = { photo: "photo", video: "clip", article: "post", note: "note" };

/** What an analysis is called: most links and files don't tell their subject. */
export function titleOf({ url, reading }: Pick<Analysis, "url" | "reading">): string {
  if (reading.title) return reading.title;
  const thing = MEDIA[reading.kind];
  if (!url) return `A ${thing} from your gallery`;
  return `A ${thing} on ${new URL(url).hostname.replace(/^(?:www|m)\./, "")}`;
}

/** What the analyzer advises for this very post. */
export function postingPack(analysis: Analysis) {
  const { notes, reading } = analysis;
  const wishes = wishesIn(notes);
  const isFine = (text: string) => isWanted(text, wishes.avoided);
  const { hour, trending, cta } = audienceOf(reading);
  const flaws = flawsIn(reading);
  const material = materialOf(reading, isFine);
  const { title, tags, points } = material;
  // Hooks from the post itself come first, and general ones fill up to three. The user's own call
  // to action wins; if both stock ones contain unwanted words, cta is undefined. From the point
  // "The pan: so hot that water dances" the cover gets "So hot that water dances", and a niche
  // "street food" becomes "#streetfood".
  return {
    topic: titleOf(analysis),
    mistakes: flaws.map(({ mistake }) => mistake),
    fixes: flaws.map(({ fix }) => fix),
    captions: captionsFor(material, wishes),
    hooks: [...hooksFor(material), ...HOOKS[reading.kind].filter(isFine)].slice(0, 3),
    cta: wishes.cta || [cta, "Tell me how you would have done it."].find(isFine),
    cover_text: points[0] ? inTwo(points[0]).at(-1) : title || "Wait for it",
    hashtags: [wishes.niche, ...tags].filter(Boolean).map((tag) => `#${tag.replaceAll(" ", "")}`),
    trending_hashtags: trending,
    posting_tips: [
      `Post it ${hour}.`,
      reading.kind === "photo"
        ? "Add a second picture from closer up: people swipe, and see the first one again."
        : "Answer the first five comments within the hour, best with another question.",
      ...(title || reading.shelf
        ? []
        : ["Write into the notes what this is about, and the next analysis can say more."]),
      ...points.slice(2).map((point) => `Keep one thing back for a second post: "${point}"`),
    ],
    ...scoresOf(analysis),
  };
}

/** For posts that tell little of themselves. */
const HOOKS: Record<Reading["kind"], string[]> = {
  photo: [
    "Which detail did you see first?",
    "Swipe before you read on.",
    "What would you call this?",
  ],
  video: ["Stay for the last second.", "Sound on for this one.", "Watch it twice."],
  article: ["Read the last line first.", "Two minutes, and you look at it differently."],
  note: ["Read the last line first."],
};

type Material = ReturnType<typeof materialOf>;

/** What new texts for a post can be made of. */
function materialOf(reading: Reading, isFine: (text: string) => boolean) {
  const { title, summary, shelf, tags, points = [], steps = [] } = reading;
  // The summary is sifted sentence by sentence, so an unwanted word costs one sentence and not all
  // of it. The question is a list of one or none, so that captionsFor can spread it without a
  // check.
  return {
    title: isFine(title) ? title : "",
    about: sentencesOf(summary).filter(isFine).join(" ") || "Made on an ordinary day, and kept.",
    question: [audienceOf({ shelf }).question].filter(isFine),
    tags: tags.filter(isFine),
    points: points.filter(isFine),
    steps: steps.filter(isFine),
  };
}

/**
 * Gives two captions, and a third when the notes name a tone or readers: for "busy students" it
 * starts with "For busy students."
 */
function captionsFor({ title, about, question, points }: Material, { tone, readers }: Wishes) {
  const wished = inTone(about, tone, 0);
  return [
    { tone: "Warm", text: [about, ...question].join(" ") },
    // Without a tone of its own.
    { text: [title, points[0]].filter(Boolean).map(closed).join(" ") || about },
    ...(tone || readers
      ? [{ tone: "As you asked", text: readers ? `For ${readers}. ${wished}` : wished }]
      : []),
  ];
}

function hooksFor({ title, points, steps }: Material): string[] {
  // "The pan: so hot that water dances" becomes "The pan? So hot that water dances." Without ": "
  // there is no second part, and this hook is left out.
  const [what, how] = inTwo(points[0] ?? "");
  return [
    ...(what && how ? [`${what}? ${closed(how)}`] : []),
    ...(steps[1] ? [`The step that everybody skips: ${steps[1]}`] : []),
    ...(title ? [`I nearly scrolled past this one. ${closed(title)}`] : []),
  ];
}

/** "The pan: so hot that water dances" as two phrases; one that isn't made like that stays whole. */
const inTwo = (point: string): string[] =>
  point.split(": ").map((part) => part.charAt(0).toUpperCase() + part.slice(1));

/** A score is low where there is something to mend. */
function scoresOf({ id, reading }: Analysis) {
  const dice = createDice(reading.title || id);
  const flawed = flawsIn(reading).map((flaw) => flaw.in);
  // The dice give tenths: roughly 3.1 to 5.8 for a part with a flaw, 6.6 to 9.3 for one without.
  const scoreOf = (part: (typeof flawed)[number]) =>
    (flawed.includes(part) ? dice(31, 58) : dice(66, 93)) / 10;
  const scores = {
    hook: scoreOf("hook"),
    // A photo has none.
    pacing: reading.kind === "photo" ? 0 : scoreOf("pacing"),
    clarity: scoreOf("clarity"),
    cta: scoreOf("cta"),
  };
  // The 0 of a photo's pacing must not pull the average down. Scores of 4, 7, 8 and 5 make 24 / 4
  // * 10 = 60. The hook is always above 0, so reduce has something to start from.
  const given = Object.values(scores).filter((score) => score > 0);
  return { scores, viral_score: (given.reduce((sum, score) => sum + score) / given.length) * 10 };
}

/** The post as it was read; what a photo can't have is left out. */
export function contextOf({ kind, reading }: Analysis) {
  // What is undefined here disappears when the answer is written as JSON.
  const { title, author, caption, summary, visual, transcript, tags } = reading;
  return {
    title,
    author,
    caption,
    description: summary,
    visual,
    transcript: kind === "image" ? undefined : transcript,
    ocr_lines: kind === "link" ? [title] : [],
    tags,
  };
}

/**
 * Keeps a text that already ends a sentence, also with the Hindi "।"; "Mango cake" gets a full
 * stop.
 */
const closed = (text: string) => (/[.!?…।]$/.test(text) ? text : `${text}.`);
