import { clean } from "./polish";

export interface ChatTurn {
  role: string;
  text: string;
}

/** Answers by what the other side has just said; the first kind that fits counts. */
const ANSWERS: [said: RegExp, answers: string[]][] = [
  [
    /\b(?:sorry|my bad|maaf)\b/i,
    [
      "All good, really.",
      "Forgiven. You owe me a coffee.",
      "Thanks for saying it.",
      "Let's leave it there.",
    ],
  ],
  [
    /\b(?:thanks|thank you|shukriya)\b/i,
    ["Anytime.", "Of course! How did it go?", "That's what I'm here for.", "You'd do the same."],
  ],
  [
    /\b(?:tonight|tomorrow|weekend|saturday|sunday|when|what time|free)\b/i,
    [
      "I'm in. Seven?",
      "Can't today. Tomorrow after six?",
      "Yes! Your place or mine?",
      "Let me check and tell you by noon.",
    ],
  ],
  [
    /\b(?:where|address|reach|way)\b/i,
    ["Ten minutes away.", "Just left.", "Same place as last time?", "Send me a pin?"],
  ],
  [
    /\?[^\p{L}]*$/u,
    [
      "Yes, I think so.",
      "Not sure yet. What do you think?",
      "Honestly? No.",
      "Ask me again after coffee.",
    ],
  ],
  [
    /\b(?:sad|tired|bad day|exhausted|sick|ugh)\b/i,
    [
      "That sounds like a lot. I'm here.",
      "Want to talk or want distraction?",
      "Soup or silence?",
      "Rest first. The rest can wait.",
    ],
  ],
];
const OTHER_ANSWERS = [
  "Wait, tell me everything.",
  "Ha, I knew it.",
  "And then?",
  "Okay, that's good.",
];

/** Replies to the chat so far, the last of them for somebody close; none without a chat. */
export function repliesTo(messages: ChatTurn[], draft: string): { text: string; kind: string }[] {
  const last = messages.findLast(({ role }) => role === "them") ?? messages.at(-1);
  if (!last) return [];

  const [, answers] = ANSWERS.find(([said]) => said.test(last.text)) ?? [null, OTHER_ANSWERS];
  const begun = draft.trim() ? [`${clean(draft)} ${answers[0]}`] : [];
  const quote = last.text.length > 40 ? `${last.text.slice(0, 40).trim()}…` : last.text;
  return [
    ...[...begun, ...answers].map((text) => ({ text, kind: "reply" })),
    { text: `You wrote “${quote}” and I smiled.`, kind: "partner" },
  ];
}
