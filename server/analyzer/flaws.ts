/*
 * Runs four checks over a reading, for the opening, length, ingredients and caption, and keeps
 * those that find something, in this fixed order. The posting pack shows the mistakes and fixes as
 * they stand, and lowers the score that each flaw names. The opening always yields a flaw, so the
 * result is never empty.
 */
import type { Reading } from "../finds/reading";
import { sentencesOf } from "../writer/sentences";
import { audienceOf } from "./audiences";

/** What a post gets wrong, and how to mend it. */
interface Flaw {
  /** The score that suffers. */
  in: "hook" | "pacing" | "clarity" | "cta";
  mistake: string;
  fix: string;
}

/** So long people watch without asking themselves why. */
const LONG_SECONDS = 40;
/** From there on it is no short clip any more. */
const FILM_SECONDS = 180;

/** What can be said against this very post, the gravest first. */
export const flawsIn = (post: Reading): Flaw[] =>
  [opening(post), length(post), list(post), caption(post)].filter((flaw) => flaw !== null);

const BEGINNINGS: Record<Reading["kind"], string> = {
  photo: "Everything in the picture is equally loud, so the eye doesn't know where to begin.",
  video: "The first second doesn't show what this is about.",
  article: "The first line doesn't say what this is about.",
  note: "The first line doesn't say what this is about.",
};

/**
 * Tries the most telling evidence first: what is said, then the steps, then a general remark for
 * the kind of post.
 */
function opening({ kind, title, transcript = "", steps = [], points = [] }: Reading): Flaw | null {
  // A transcript without Latin letters is passed over, and the steps are looked at instead.
  const spoken = /\p{Script=Latin}/u.test(transcript) ? sentencesOf(transcript) : [];
  const [first, last] = [spoken[0], spoken.at(-1)];
  // With a single sentence first and last are the same, and there is nothing to swap.
  if (first && last && first !== last) {
    return {
      in: "hook",
      mistake: `The best line comes last: "${last}"`,
      fix: `Open with "${last}", and only then say "${first}"`,
    };
  }
  if (steps.length > 1) {
    return {
      in: "hook",
      mistake: `It begins with the preparation: "${steps[0]}"`,
      fix: `Show the end of "${steps.at(-1)}" for one second, then start from the beginning.`,
    };
  }
  // An empty title leads to the general advice below.
  const point = points[0] ?? title;
  return {
    in: "hook",
    mistake: BEGINNINGS[kind],
    fix: point
      ? `Begin with this, in large letters: "${point}"`
      : "Begin with the one thing you mean.",
  };
}

function length({ duration = "", points = [], title }: Reading): Flaw | null {
  // Each part counts sixty times the next: "1:30" gives 1 * 60 + 30 = 90, so the advice is 54
  // seconds. A missing duration gives 0 and no flaw.
  const total = duration.split(":").reduce((sum, part) => sum * 60 + Number(part), 0);
  if (total < LONG_SECONDS) return null;
  // The second point, since the first may already be the advice for the opening.
  const best = points[1] ?? title;
  return total < FILM_SECONDS
    ? {
        in: "pacing",
        mistake: `${duration} is long for one idea: most people are gone after half of it.`,
        fix: `Cut it to ${Math.round(total * 0.6)} seconds. What may stay in any case: ${best ? `"${best}"` : "the result"}.`,
      }
    : {
        in: "pacing",
        mistake: `${duration} asks for a lot of trust, and nothing short leads there.`,
        fix: `Cut twenty seconds out of it as a trailer${best ? `, around "${best}"` : ""}.`,
      };
}

function list({ ingredients = [] }: Reading): Flaw | null {
  const [first, ...others] = ingredients;
  // One ingredient is no list; from two on there is a first and a last to name.
  if (!first || others.length === 0) return null;
  return {
    in: "clarity",
    mistake: `Nobody can write down ${ingredients.length} ingredients while they fly by.`,
    fix: `Show them as one list for two seconds, from "${first}" to "${others.at(-1)}". People pause, and that counts.`,
  };
}

function caption({ caption: written, shelf }: Reading): Flaw | null {
  // A question mark anywhere in the caption is enough. A missing or empty caption goes on to the
  // second wording.
  if (written?.includes("?")) return null;
  const { question } = audienceOf({ shelf });
  return {
    in: "cta",
    mistake: written
      ? `The caption is good company, but leaves nothing to answer: "${written}"`
      : "The caption asks nobody for anything.",
    fix: `End it with a question: "${question}"`,
  };
}
