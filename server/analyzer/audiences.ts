/*
 * Holds ready wording for each shelf, and a general set for the rest. audienceOf picks the set by
 * the shelf of a reading. The posting pack takes its time, hashtags, call to action and question
 * from there, flaws.ts the question for a caption that has none, and readPost the spoken line for
 * a video without a transcript.
 */
import type { Reading } from "../finds/reading";

/** Who looks at the posts of a shelf, and what makes them stay. */
interface Audience {
  /** When they look. */
  hour: string;
  trending: string[];
  /** Something that they like to answer. */
  question: string;
  /** What they can be asked to do. */
  cta: string;
  /** A line as it is said in such clips. */
  spoken: string;
}

/**
 * The keys must equal the shelf of a reading letter for letter; the compiler doesn't notice one
 * that differs, and its posts get ANYBODY. An hour has to fit into "Post it ….", so it starts
 * small and has no full stop. The spoken lines have no Latin letters, and so the check of the
 * opening in flaws.ts doesn't quote them as a post's best line.
 */
const AUDIENCES: Record<string, Audience> = {
  Recipes: {
    hour: "between five and seven, when people plan dinner",
    trending: ["whatsfordinner", "#homecooks"],
    question: "What would you leave out?",
    cta: "Save this before you shop, and tell me how yours came out.",
    spoken: "आँच धीमी रखो। बाकी सब अपने आप हो जाएगा।",
  },
  Places: {
    hour: "on Thursday evening, when the weekend is still open",
    trending: ["weekendplans", "#slowtravel"],
    question: "Who would you take along?",
    cta: "Send this to whoever owes you a weekend.",
    spoken: "सुबह जल्दी निकलो। भीड़ बाद में आती है।",
  },
  "How-to": {
    hour: "on Saturday morning, when people have time to try it",
    trending: ["learnontheweb", "#makeityourself"],
    question: "Where did yours go wrong?",
    cta: "Save this, try it once, and show me your first attempt.",
    spoken: "पहली बार खराब बनेगा। दूसरी बार धीरे बनाओ।",
  },
  Products: {
    hour: "in the week after payday, around lunch",
    trending: ["smallbusiness", "#wishlist"],
    question: "Would you mend yours or replace it?",
    cta: "Tell me what you use instead, and why.",
    spoken: "सस्ता नहीं है। पर सालों चलेगा।",
  },
  Watch: {
    hour: "after nine, when people have stopped doing things",
    trending: ["watchtilltheend", "#filmnight"],
    question: "Did you stay to the end?",
    cta: "Send this to the one friend who doesn't talk during films.",
    spoken: "शुरुआत धीमी है। आखिर तक रुकना।",
  },
  Read: {
    hour: "on Sunday before noon, with the second coffee",
    trending: ["readersofinstagram", "#slowsunday"],
    question: "Which line stayed with you?",
    cta: "Save this for the train, and quote your favourite line.",
    spoken: "एक पन्ना रोज़। बस इतना काफी है।",
  },
};

/**
 * Also for the empty shelf, which a reading has when no subject matches its words.
 */
const ANYBODY: Audience = {
  hour: "in the evening, between eight and ten",
  trending: ["dailyfinds", "#worthsaving"],
  question: "Would you have guessed?",
  cta: "Save this, and tell me what you want to see next.",
  spoken: "एक मिनट रुको। अभी दिखाता हूँ।",
};

export const audienceOf = ({ shelf }: Pick<Reading, "shelf">): Audience =>
  AUDIENCES[shelf] ?? ANYBODY;
