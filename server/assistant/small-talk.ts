/*
 * Gives fixed replies to greetings, thanks and other short remarks, and describes what the
 * assistant can do. Requests for help are tested before the table of remarks, and null means that
 * the text was no small talk.
 */
import type { Answer, Answerer } from "./answer";

/**
 * The first matching row wins, so "hi, how are you" gets the greeting. The last row must match to
 * the end of the text, which keeps "yes, send it" out of it.
 */
const TALK: [said: RegExp, body: string][] = [
  [
    /^(?:hi|hey|hello|namaste|good (?:morning|afternoon|evening))\b/i,
    "Hello! What's on your mind?",
  ],
  [/^(?:thanks|thank you|thx|shukriya|great|perfect|nice|cool)\b/i, "Any time."],
  [/\bhow are you\b/i, "Well rested, and curious. How about you?"],
  [
    /\bwho are you\b|\byour name\b/i,
    "I'm the assistant of KIRU ZOLT. I know what you save and plan.",
  ],
  [/^(?:bye|good night|see you)\b/i, "Take care. I'll be here."],
  [/^(?:ok|okay|yes|no|fine|sure|alright)\b[.!]*$/i, "Alright."],
];

export const answerSmallTalk: Answerer = ({ text }) => {
  if (/^help\b|\bcan you (?:do|help)\b/i.test(text)) return help("I can help with:");
  const known = TALK.find(([said]) => said.test(text));
  return known ? { body: known[1] } : null;
};

/** What the assistant can do. */
export const help = (intro: string): Answer => ({
  body: `${intro}
- **Saves**: find them, read them to you, and note new ones
- **Messages**: draft them, and send mail once you agree
- **Days**: tell what is on, and add events to your calendar
- **Money**: sum up what you spend, and watch your budget
- **Around you**: the weather, and where to eat or sleep`,
  suggestions: [
    { label: "What's going on", send: "what's going on" },
    { label: "Draft", fill: "Draft a message: " },
  ],
});
