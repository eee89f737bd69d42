import type { ContactPersona } from "../../services/persona/persona-client";
import { sentence } from "../../words/sentence";

/** Something about a person that a chip can say. */
export interface VibeTrait {
  emoji: string;
  label: string;
  tone: "sand" | "peach" | "pink" | "amber";
}

const MOST_TRAITS = 4;

const FAST: VibeTrait = { emoji: "⚡", label: "Fast texter", tone: "sand" };
const PLANS: VibeTrait = { emoji: "📅", label: "Makes plans", tone: "peach" };
const BRIEF: VibeTrait = { emoji: "🚫", label: "No paragraphs", tone: "pink" };
const PLAYFUL: VibeTrait = { emoji: "🔥", label: "Playful", tone: "amber" };
const WARM: VibeTrait = { emoji: "💬", label: "Warm tone", tone: "peach" };
const CASUAL: VibeTrait = { emoji: "🌊", label: "Casual", tone: "sand" };

/** Words that speak for a trait, also inside longer ones: "fun" in "funny". */
const SIGNS: [RegExp, VibeTrait][] = [
  [/quick|fast|short|one.?liner/s, FAST],
  [/weekend|plans|meetup/, PLANS],
  [/paragraph|wall of text|long.?text/s, BRIEF],
  [/playful|teas|flirt|fun|witty/, PLAYFUL],
  [/sincere|warm|deep/, WARM],
  [/casual|chill/, CASUAL],
];

/** What stands out about how a person chats: first what was said of them, then what most are like. */
export function vibeTraitsFromPersona({
  tone = "",
  voice = "",
  goal = "",
  instructions = "",
}: Pick<ContactPersona, "tone" | "voice" | "goal" | "instructions">): VibeTrait[] {
  const said = [tone, voice, goal, instructions].join(" ").toLowerCase();
  const found = SIGNS.filter(([words]) => words.test(said)).map(([, trait]) => trait);
  const inTone = { ...PLAYFUL, label: sentence(tone.toLowerCase()) || PLAYFUL.label };

  return [...found, FAST, PLANS, BRIEF, inTone]
    .filter((trait) => trait !== WARM || !found.includes(PLAYFUL))
    .filter(({ label }, at, all) => all.findIndex((other) => other.label === label) === at)
    .slice(0, MOST_TRAITS);
}
