import { clean } from "./polish";

export interface ChatTurn {
  role: string;
  text: string;
}

/** Answers by what the other side has just said; the first kind that fits counts. */
const ANSWERS: [said: RegExp, answers: string[]][] = [
  [
    /\b(?:died|passed away|hospital|funeral|broke up|fired|crying|heartbroken|sad|tired|bad day|exhausted|sick|ugh)\b/i,
    [
      "That sounds like a lot. I'm here.",
      "Do you want to talk?",
      "Is there anything I can do?",
      "Thinking of you.",
    ],
  ],
  [
    /^(?:\w+ ){0,3}sorry\b(?! (?:to hear|for you))|\bmy bad\b|\bmaaf\b/i,
    ["All good, really.", "Don't worry about it.", "Thanks for saying it.", "It happens."],
  ],
  [
    /\b(?:thanks|thank you|shukriya)\b(?! for nothing)/i,
    ["Anytime.", "Of course!", "That's what I'm here for.", "You'd do the same."],
  ],
  [
    /\b(?:see|c) (?:you|u)\b|\bgood night\b|\bbye\b|\btake care\b/i,
    ["See you!", "Take care.", "Text me when you're home.", "Until then!"],
  ],
  [
    /\bwhere (?:are|r) (?:you|u)\b|\bhow far\b/i,
    ["Ten minutes away.", "Just left.", "Almost there.", "Still at home."],
  ],
  [
    /\b(?:(?:are|r) (?:you|u) (?:free|coming|in)|let's meet|(?:can|shall) we meet)\b/i,
    [
      "I'm in. Seven?",
      "Can't this time. Another day?",
      "Yes! Your place or mine?",
      "Let me check and tell you by noon.",
    ],
  ],
];
const ANSWERS_TO_QUESTIONS = [
  "Good question. What do you think?",
  "Let me think about it.",
  "I'll tell you when we talk.",
  "Give me a minute.",
];
const OTHER_ANSWERS = ["Tell me more.", "And then?", "I see.", "Okay, noted."];

/** Replies to the chat so far, the last of them for somebody close; none without a chat. */
export function repliesTo(messages: ChatTurn[], draft: string): { text: string; kind: string }[] {
  const last = messages.findLast(({ role }) => role === "them") ?? messages.at(-1);
  if (!last) return [];

  const [, answers] = ANSWERS.find(([said]) => said.test(last.text)) ?? [
    null,
    clean(last.text).endsWith("?") ? ANSWERS_TO_QUESTIONS : OTHER_ANSWERS,
  ];
  const begun = draft.trim() ? [clean(draft)] : [];
  const quote = last.text.length > 40 ? `${last.text.slice(0, 40).trim()}…` : last.text;
  return [
    ...[...begun, ...answers].map((text) => ({ text, kind: "reply" })),
    { text: `You wrote “${quote}” and I read it twice. 🧡`, kind: "partner" },
  ];
}
