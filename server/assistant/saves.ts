/*
 * Answers requests to keep something, to hear a saved page and to list saves. An answerer returns
 * null when the text isn't its business, so its caller can try something else. The patterns sort
 * the requests; topicsIn then reduces the text to its telling words, and findsAbout narrows the
 * account's finds by them. Results leave as text from pageText or as cards from saveCard. No state
 * is held here: what is kept goes into the library through saveFind and is read back through
 * libraryOf.
 */
import type { Find } from "../finds/find";
import { libraryOf, saveFind } from "../finds/library";
import { linkIn, readSource } from "../finds/read-source";
import { searchFinds } from "../finds/search";
import type { Answerer, Question } from "./answer";
import { type Card, withCards } from "./cards";
import { askFor } from "./missing";

/**
 * Limits the cards, not the count in the intro: with 9 saves the answer says 9 and shows 6.
 */
const SHOWN = 6;

/** Words of a question that say nothing about what was saved. */
const IDLE =
  /^(?:[a-z\d]{1,2}|the|i['’]ve|you|that|this|those|what|which|where|was|are|did|have|has|had|for|from|with|and|about|any|anything|some|something|everything|all|one|latest|last|recently|page|article|link|note|saved?|saves|find|show|list|library|curatorix|collections?|tell|read|open|again|please|can|could|will|would|should|not|but|how|when|why|who|there|today|yesterday|week|month|thing|things|stuff)$/;

/**
 * The text must begin with "read" for answerRead to take it. Completed with "ferns", it leaves the
 * single topic "fern", since its other words are all idle.
 */
const READ_MORE = { label: "Read a page", fill: "read the page I saved about " };

/**
 * Holds at the start only, and the word boundary keeps "saved" and "notebook" out. "Note down that
 * milk is out" leaves "milk is out".
 */
const KEEP =
  /^(?:please )?(?:note(?: down)?(?: that)?|save(?: this| that| the (?:page|link))?|remember(?: that| to)?)\b[\s:,]*/i;

/** Keeps a thought or a link in the library. */
export const answerKeep: Answerer = ({ text, world, account }) => {
  if (!KEEP.test(text)) return null;
  const kept = text.replace(KEEP, "").trim();
  // A bare "note that" leaves nothing to keep, so it asks and saves no empty find.
  if (!kept) return askFor("What shall I keep?", "Note", "note that ");
  const words = kept.charAt(0).toUpperCase() + kept.slice(1);
  const url = linkIn(kept);
  // A link sent alone is kept without text, as its words would only repeat the URL. A link within
  // a sentence keeps the sentence too.
  const { id } = saveFind(world, account, {
    url,
    text: url === kept ? "" : words,
    source_app: "kiru",
  });
  return { body: url ? "Kept. I'll read it in a moment." : `Noted: ${words}`, note_id: id };
};

/** Reads a saved page out. */
export const answerRead: Answerer = ({ text, world, account }) => {
  // The "s" flag lets the topic run over line breaks.
  const asked = /^(?:please )?read\b(.*)$/is.exec(text);
  if (!asked) return null;
  const library = libraryOf(world, account);
  const pages = library.filter(({ url }) => url);
  // Saves with a link are searched first, so a plain note is read out only if no page has the
  // topic. Without a topic the first page is taken.
  const find = hasTopic(asked[1])
    ? (findsAbout(pages, asked[1])[0] ?? findsAbout(library, asked[1])[0])
    : pages[0];
  if (!find) {
    const body = library.length
      ? "I found no such page among your saves. Try another word from it."
      : "You haven't saved a page yet. Share one to Curatorix, and I'll read it to you.";
    return { body, suggestions: [{ label: "What did I save?", send: "what did I save?" }] };
  }
  return { body: pageText(find) };
};

function pageText(find: Find): string {
  const { url, analysis } = find;
  // A failed analysis has nothing to read out, so this returns before the source is read.
  if (analysis.status === "failed") {
    return `This page didn't open for me. Try it yourself:\n${url}`;
  }
  const name = `**${nameOf(find)}**`;
  const { author, summary, fullText, points = [], ingredients = [], steps = [] } = readSource(find);
  // Parts that are missing come out as undefined, false or an empty string. The filter drops them
  // before joining, so they leave no blank paragraphs.
  return [
    author ? `${name}\nby ${author}` : name,
    fullText ?? summary,
    points.join("\n"),
    ingredients.length > 0 && `You need: ${ingredients.join("; ")}`,
    steps.map((step, index) => `${index + 1}. ${step}`).join("\n"),
    url,
  ]
    .filter(Boolean)
    .join("\n\n");
}

/** Lists what was saved, all of it or about something. */
export const answerSaved: Answerer = ({ text, world, account }) => {
  if (!/\b(?:saved?|saves|library|curatorix|collections?)\b/i.test(text)) return null;
  const library = libraryOf(world, account);
  if (!library.length) {
    return {
      body: "Nothing yet. Share a page, a clip or a photo to Curatorix, or tell me what to note.",
      suggestions: [{ label: "Note", fill: "note that " }],
    };
  }
  if (!hasTopic(text)) {
    const intro = `You have ${library.length} saves. The latest:`;
    return { body: withCards(intro, cardsOf(library)), suggestions: [READ_MORE] };
  }
  return (
    savedAbout(text, library) ?? {
      body: "I found nothing like that among your saves.",
      suggestions: [{ label: "What did I save?", send: "what did I save?" }],
    }
  );
};

/** Whatever else is asked may be about a save. */
export const answerFromSaves = ({ text, world, account }: Question) =>
  savedAbout(text, libraryOf(world, account));

/**
 * Null for no finds lets answerSaved put its own reply there, and lets answerFromSaves decline the
 * question.
 */
function savedAbout(text: string, library: Find[]) {
  const finds = findsAbout(library, text);
  if (!finds.length) return null;
  return { body: withCards("Among your saves:", cardsOf(finds)), suggestions: [READ_MORE] };
}

const cardsOf = (finds: Find[]): Card[] => finds.slice(0, SHOWN).map(saveCard);

export function saveCard(find: Find): Card {
  const { id, summary, text, picture, photo } = find;
  const title = nameOf(find);
  // The detail is the first of summary and text that differs from the title, so a short note isn't
  // shown twice on its card.
  return {
    title,
    detail: [summary, text].find((words) => words && words !== title),
    url: `kiru://find/${id}`,
    image: picture || photo ? `find:${id}` : undefined,
  };
}

/** Its title, also while it is still being read. */
const nameOf = (find: Find): string => find.title || readSource(find).title || "Without a title";

/** The finds that hold every word of a question that says something. */
export function findsAbout(finds: Find[], text: string): Find[] {
  const words = topicsIn(text);
  // Without this, the reduce below would return all finds for a question that has no topic.
  if (!words.length) return [];
  // Each word searches only what the words before it have left.
  return words.reduce((left, q) => searchFinds(left, { q }), finds);
}

const hasTopic = (text: string): boolean => topicsIn(text).length > 0;

/** Without the "s" of a plural, which the find may not have. */
function topicsIn(text: string): string[] {
  const words = text.toLowerCase().match(/[\p{L}\p{M}\p{N}'’]+/gu) ?? [];
  return words
    .filter((word) => !IDLE.test(word))
    .map((word) => (word.length > 3 ? word.replace(/(?<!s)s$/, "") : word));
}
