/*
 * Turns a draft or a captured chat into suggestions, and lists the brand tools. A call goes
 * through fixed steps: the mode is checked, a credit is spent, a pause passes, and the suggestions
 * are made by whichever writer part fits the mode. A translation that finds nothing is then paid
 * back and refused; other calls in a writer mode are noted among the chats.
 */
import { spendCredits } from "./accounts";
import { noteWriterCall } from "./chats";
import {
  accountOf,
  bodyOf,
  createRoutes,
  type Fields,
  isRecord,
  type Routes,
  textOf,
} from "./http";
import { ownAnswers } from "./persona";
import { refuse } from "./refuse";
import type { World } from "./world";
import { verdictOn } from "./writer/detect";
import { inOwnVoice } from "./writer/own-voice";
import { translate, WHAT_IT_KNOWS } from "./writer/phrasebook";
import { BRAND_TOOLS, brandLines } from "./writer/playbooks";
import { plain } from "./writer/polish";
import { type ChatTurn, repliesTo } from "./writer/replies";
import { inTone } from "./writer/tones";

interface Suggestion {
  text: string;
  tone: string;
  kind: string;
}

/** The tones of the three versions when the app names none. */
const VERSIONS: Record<string, string[]> = {
  grammar: ["faithful", "tighter", "shortest"],
  rewrite: ["casual", "warmer", "sharper"],
  humanize: ["natural", "shorter", "casual"],
};

/**
 * These modes leave a chat behind when used. The route takes "suggest" and "tool" as well, but
 * does not note them.
 */
const WRITER_MODES = [...Object.keys(VERSIONS), "translate", "detect"];

export function suggestRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/tools", (context) => context.json(BRAND_TOOLS));

  routes.post("/suggest", async (context) => {
    const account = accountOf(context);
    const body = await bodyOf(context);
    const mode = textOf(body.mode);
    // Stands before the spending, so an unknown mode costs nothing.
    if (![...WRITER_MODES, "suggest", "tool"].includes(mode)) refuse(400, "Pick a tool first.");
    spendCredits(account, 1);
    await world.pause(300 + Math.random() * 600);

    const suggestions =
      mode === "suggest"
        ? repliesFor(body, ownAnswers(world, account))
        : suggestionsFor(mode, body);
    // A blank draft has no suggestions either, but it is answered with an empty list and not
    // refused.
    if (mode === "translate" && textOf(body.draft).trim() && suggestions.length === 0) {
      // Nobody pays for nothing.
      account.credits += 1;
      // Ends the handler, so the credit has to be back by now, and the failed call is not noted
      // among the chats.
      refuse(422, WHAT_IT_KNOWS);
    }
    if (WRITER_MODES.includes(mode)) noteWriterCall(world, account, mode);
    const reminder = suggestions.find(({ tone }) => tone === "verdict")?.text ?? "";
    return context.json({ mode, suggestions, reminder });
  });

  return routes;
}

/** Replies to a captured chat, in the words of whoever asks for them. */
const repliesFor = (body: Fields, answers: Record<string, string>): Suggestion[] =>
  repliesTo(turnsOf(body.messages), textOf(body.draft)).map(({ text, kind }) => ({
    text: kind === "reply" ? inOwnVoice(text, answers) : text,
    tone: "",
    kind,
  }));

function suggestionsFor(mode: string, body: Fields): Suggestion[] {
  const draft = textOf(body.draft);
  const tone = textOf(body.tone);
  if (!draft.trim()) return [];

  switch (mode) {
    case "tool":
      // The kind comes after the spread, so it is the mode whatever the line brings along.
      return brandLines(textOf(body.tool_id), draft).map((line) => ({ ...line, kind: mode }));
    case "translate":
      return translations(draft, tone);
    case "detect":
      return [
        { text: verdictOn(draft), tone: "verdict", kind: mode },
        { text: inTone(draft, "natural", 0), tone: "natural", kind: mode },
        { text: inTone(draft, "softer", 0), tone: "softer", kind: mode },
      ];
    default:
      // Only the modes in VERSIONS get here, since the route turns unknown ones away. A named tone
      // is used three times with the variants 0, 1 and 2; without one, each version is its own
      // tone at variant 0. So "rewrite" with "dry" gives three dry texts, and without a tone a
      // casual, a warmer and a sharper one.
      return VERSIONS[mode].map((version, index) => ({
        text: tone ? inTone(draft, tone, index) : inTone(draft, version, 0),
        tone: tone || version,
        kind: mode,
      }));
  }
}

function translations(draft: string, language: string): Suggestion[] {
  const languages = language ? [language] : ["english", "hinglish", "keep"];
  return languages.flatMap((tone) => {
    const text = translate(plain(draft), tone);
    // Null means that there is no translation. The empty list makes flatMap skip that language, so
    // the result can be shorter than the list of languages, or empty.
    return text === null ? [] : [{ text, tone, kind: "translate" }];
  });
}

function turnsOf(messages: unknown): ChatTurn[] {
  // Anything but a list counts as an empty chat, and entries that are not records are skipped.
  const turns = Array.isArray(messages) ? messages.filter(isRecord) : [];
  return turns.map(({ role, text }) => ({ role: textOf(role), text: textOf(text) }));
}
