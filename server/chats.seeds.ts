/*
 * Sets out the chats that two accounts start with, and the messages that reach one of them later.
 * Ages and delays are in milliseconds but run opposite ways: an age is taken off the clock's
 * start, while a delay counts forward from the moment the account's chats are set up. These are
 * only seeds: `chatOf` in server/chats.ts makes the records, fills in the texts left out and reads
 * from each line's prefix who wrote it. An arrival finds its chat by id, so the ids tie the two
 * tables together.
 */
import { ASHA, ZOYA } from "./accounts.seeds";
import { DAY, HOUR, MINUTE } from "./clock";

/**
 * Id, app, name and age are required. The optional texts are named as in `Chat`, because `chatOf`
 * spreads everything that it doesn't pick out by name; a field added here would land in the record
 * unchanged.
 */
export interface SeededChat {
  /** The thread's. The app gives each one of four faces by its id; a number sets neighbours apart. */
  id: string;
  /**
   * An Android package name, which the record carries as `app_package`.
   */
  app: string;
  /**
   * Fills both `contact_name` and `title`. For senders without a saved name it is the phone number
   * as written.
   */
  name: string;
  /** How long ago it was last active. */
  age: number;
  /**
   * Left out, it becomes an empty text in the record, like the persona texts below. Omit the key
   * rather than set it to undefined, which the spread in `chatOf` would put over the empty
   * default.
   */
  tone?: string;
  goal?: string;
  relationship?: string;
  closeness?: string;
  voice?: string;
  summary?: string;
  /**
   * Free wording about this one contact. Few seeds have it; the others give an empty text.
   */
  instructions?: string;
  /** Oldest first; the user's own lines begin with "> ". */
  lines?: string[];
}

/**
 * The chats are told apart by package name, so these have to be the real ids of the Android apps,
 * not their display names.
 */
const WHATSAPP = "com.whatsapp";
const INSTAGRAM = "com.instagram.android";
const TELEGRAM = "org.telegram.messenger";
/**
 * Signal's package name doesn't contain the app's name.
 */
const SIGNAL = "org.thoughtcrime.securesms";
/**
 * Text messages have no app of their own, so Google's Messages app stands for them.
 */
const SMS = "com.google.android.apps.messaging";

/**
 * Written latest first, though nothing relies on it: `chatsOf` sorts by time. The ids "diya",
 * "kabir-2" and "leena" also stand in `ARRIVALS`; if one is renamed only here, its message is
 * dropped without an error. Message ids are counted from the lines: "kabir-2" has six, "kabir-2-1"
 * to "kabir-2-6", so its arrival becomes "kabir-2-7". Adding a line shifts the ids after it.
 */
const ASHAS_CHATS: SeededChat[] = [
  {
    id: "diya",
    app: WHATSAPP,
    name: "Diya",
    age: 4 * MINUTE,
    tone: "playful, teasing",
    goal: "keep the banter going",
    relationship: "sister",
    closeness: "close",
    voice: "three short lines in a row, no capitals",
    summary: "Planning Amma's sixtieth. The cake is still undecided.",
    instructions: "Never let her win a pun. Amma's surprise stays a surprise.",
    lines: [
      "are we doing the mango cake or the scary one",
      "> The scary one has a name. It's tiramisu.",
      "amma calls it the coffee brick",
      "> Mango then. You order, I carry.",
      "deal. also wear something that isn't paint",
    ],
  },
  {
    id: "kabir-2",
    app: WHATSAPP,
    name: "Kabir",
    age: 26 * MINUTE,
    tone: "casual",
    goal: "make plans for Hampi",
    relationship: "friend",
    closeness: "close",
    voice: "quick, always ends with a plan",
    summary: "Hampi on the long weekend: bus or his car?",
    lines: [
      "Bus leaves 10.40 on Friday night",
      "> And your car?",
      "My car leaves when I wake up",
      "> So, the bus.",
      "Booking two seats. Window is mine, I have maps",
      "Are you free on Thursday to pack?",
    ],
  },
  {
    id: "leena",
    app: SMS,
    name: "Leena",
    age: 2 * HOUR,
    tone: "sincere and clear",
    goal: "agree on the last six pages",
    relationship: "editor",
    closeness: "warming up",
    voice: "whole sentences, one question at a time",
    summary: "Pages 27 to 32 of The Fern Who Wouldn't. Deadline on the 14th.",
    instructions: "No calls before ten. She reads everything twice.",
    lines: [
      "The fern on page 27 looks almost smug. I love it.",
      "> She earned it. Is the last spread too dark?",
      "A little. Could the window carry more light?",
      "> Yes. You'll have it on Thursday.",
    ],
  },
  {
    id: "tomas",
    app: INSTAGRAM,
    name: "Tomás",
    age: 5 * HOUR,
    tone: "playful",
    goal: "see where this goes",
    relationship: "match",
    closeness: "warming up",
    voice: "long pauses, then a photo and one good line",
    summary: "Sends photos of old shop signs from Lisbon.",
    lines: [
      "Found this S above a bakery. It has your posture.",
      "> Upright but about to fall over?",
      "Elegant under pressure.",
      "> I'm keeping that. Show me the bakery next.",
    ],
  },
  {
    id: "farhan",
    app: WHATSAPP,
    name: "Farhan",
    age: 9 * HOUR,
    tone: "warm, funny",
    goal: "say yes to Sunday",
    relationship: "friend",
    closeness: "close",
    summary: "Sunday biryani for eight. Bring plates.",
    lines: [
      "Sunday. Biryani. Eight people, five plates.",
      "> I have plates. Two match.",
      "Then you're in charge of dignity.",
    ],
  },
  {
    id: "priya",
    app: TELEGRAM,
    name: "Priya",
    age: 20 * HOUR,
    tone: "casual",
    goal: "run without dying",
    relationship: "running partner",
    closeness: "new",
    voice: "sends distances instead of greetings",
    lines: ["5 km, 6.15, Cubbon gate", "> 6.45 and I bring mangoes", "6.30. Alphonso or nothing."],
  },
  {
    id: "noor",
    app: SIGNAL,
    name: "Noor",
    age: DAY + 3 * HOUR,
    tone: "sincere",
    goal: "swap books",
    relationship: "friend",
    closeness: "close",
    lines: [
      "I finished it on the tram and missed my stop.",
      "> Told you. Which chapter?",
      "The letter. I'm lending it to my mother, sorry.",
    ],
  },
  {
    id: "meher",
    app: INSTAGRAM,
    name: "Meher",
    age: 2 * DAY,
    goal: "pick a glaze",
    relationship: "ceramics teacher",
    lines: ["Your bowl survived the kiln.", "> Mostly round?", "Round-adjacent. Blue or celadon?"],
  },
  {
    id: "amma-3",
    app: WHATSAPP,
    name: "Amma",
    age: 2 * DAY + 4 * HOUR,
    tone: "sincere, very warm",
    goal: "call on Sunday",
    relationship: "mother",
    closeness: "close",
    voice: "voice notes, and one flower at the end",
    lines: [
      "Did you eat? 🌺",
      "> Twice! Call on Sunday?",
      "After the temple. Bring your sister to the phone.",
    ],
  },
  {
    id: "landlord",
    app: WHATSAPP,
    name: "Mr. Iyer",
    age: 3 * DAY,
    tone: "professional",
    goal: "get the tap fixed",
    relationship: "landlord",
    closeness: "new",
    lines: ["Plumber will come between 11 and 5.", "> Which day, sir?", "That he will decide."],
  },
  {
    // The person with whom the UI lab starts.
    id: "t-meera",
    app: WHATSAPP,
    name: "Meera",
    age: 3 * DAY + 30 * MINUTE,
    tone: "warm, a little dry",
    goal: "find a day for the museum",
    relationship: "friend",
    closeness: "close",
    voice: "short lines, no capitals",
    lines: ["museum on sunday or is it still raining", "> Both. Bring the big umbrella."],
  },
  chat("plumber-3", SMS, "+91 99000 45612", 3 * DAY + HOUR, [
    "Madam tap washer finish. Coming tomorrow",
  ]),
  chat("jonas-4", TELEGRAM, "Jonas", 5 * DAY, [
    "The radio hums in B flat now.",
    "> Is that good?",
    "It's honest.",
  ]),
  chat("hana", INSTAGRAM, "Hana", 6 * DAY, ["Your fern wants distance, not water.", "> Same."]),
  chat("dev", WHATSAPP, "Dev", 7 * DAY, [
    "Film's back. You blinked in eleven of twelve.",
    "> Frame the twelfth.",
  ]),
  chat("courier-3", SMS, "+91 80 4718 2200", 8 * DAY, ["Parcel left with security."]),
  chat("sofia", SIGNAL, "Sofia", 9 * DAY, ["Fika at four?", "> Always yes."]),
  chat("ravi-3", WHATSAPP, "Ravi", 11 * DAY, [
    "Quiz team needs someone who knows birds.",
    "> I know one bird.",
  ]),
  chat("arjun-2", WHATSAPP, "Arjun", 12 * DAY, [
    "How's the knee?",
    "> It complains in the evening.",
  ]),
  chat("studio", TELEGRAM, "Studio 4B", 15 * DAY, [
    "Who took the long ruler",
    "> It's on the fridge. Don't ask.",
  ]),
  chat("ananya-3", INSTAGRAM, "Ananya", 18 * DAY, [
    "Do you do wedding cards?",
    "> For you, yes. How many elephants?",
  ]),
  chat("dentist", SMS, "Dr. Pinto", 21 * DAY, [
    "Reminder: check-up on the 3rd, 9.30.",
    "> I'll be there.",
  ]),
  chat("vikram", WHATSAPP, "Vikram", 26 * DAY, [
    "Selling my easel. Interested?",
    "> Does it stand?",
  ]),
  chat("kavya", WHATSAPP, "Kavya", 33 * DAY, [
    "We should really meet this year.",
    "> Which year is it?",
  ]),
  chat("zubin-2", TELEGRAM, "Zubin", 60 * DAY, ["Old flat, new tenants. They kept your mural."]),
];

/**
 * This account has no entry in `ARRIVALS`, so its chats stay as seeded while time passes. Ids need
 * to be unique within one account's list, since a lookup there stops at the first match.
 */
const ZOYAS_CHATS: SeededChat[] = [
  {
    id: "samira",
    app: WHATSAPP,
    name: "Samira",
    age: 40 * MINUTE,
    tone: "casual",
    goal: "split the shifts",
    relationship: "colleague",
    closeness: "close",
    lines: [
      "Can you take the Portuguese panel?",
      "> If you take Friday's.",
      "Friday has four accents.",
    ],
  },
  {
    id: "yusuf",
    app: SIGNAL,
    name: "Yusuf",
    age: 7 * HOUR,
    tone: "sincere",
    goal: "plan the visit",
    relationship: "brother",
    closeness: "close",
    lines: ["Nani asks when you land.", "> The 9th, before lunch.", "She has started cooking."],
  },
  chat("agency", SMS, "+44 20 7946 0331", 2 * DAY, ["Booking confirmed, booth 3."]),
];

/**
 * Keyed by account id. An account without an entry starts with an empty list, which
 * `storedChatsOf` supplies. The seeds are shared by all worlds and must not be changed in place;
 * `chatOf` builds new objects from them.
 */
export const CHATS: Record<string, SeededChat[]> = { [ASHA]: ASHAS_CHATS, [ZOYA]: ZOYAS_CHATS };

/** What people write while the app is open, by the time that has passed since then. */
export const ARRIVALS: Record<string, { after: number; chat: string; text: string }[]> = {
  [ASHA]: [
    { after: 2 * MINUTE, chat: "kabir-2", text: "Seats booked. 14 and 15. Bring the good snacks" },
    {
      after: 7 * MINUTE,
      chat: "leena",
      text: "One more thought about the window. Is it evening there?",
    },
    {
      after: 15 * MINUTE,
      chat: "diya",
      text: "cake ordered. they asked if it's for a child. i said yes",
    },
  ],
};

/**
 * Short form for chats without a persona. It has to stay a function declaration: the lists above
 * call it while the module loads, and a const arrow function down here wouldn't be initialised by
 * then.
 */
function chat(
  id: string,
  app: string,
  name: string,
  age: number,
  lines: string[] = [],
): SeededChat {
  // The persona keys are absent, not undefined, so the empty defaults of `chatOf` hold.
  return { id, app, name, age, lines };
}
