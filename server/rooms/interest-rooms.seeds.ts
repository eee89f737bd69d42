/*
 * Builds seeded rooms from short rows, each with a name, a description, a cover, its people and
 * its first messages. The helper fills in what these rooms share, and derives the id and the age
 * of the talk from the name, so the result is the same at every start.
 */
import { ASHA, ZOYA } from "../accounts.seeds";
import { HOUR } from "../clock";
import type { SeededRoom } from "./rooms.seeds";
import type { SeededMessage } from "./seeded-message";

/**
 * The order of people matters: the first is the owner, the others are members. Messages come last,
 * as many as needed, each either a "writer: text" string or an object.
 */
function interest(
  name: string,
  about: string,
  cover: string,
  people: string[],
  ...messages: SeededMessage[]
): SeededRoom {
  // An empty list would give an owner of "", so every row needs at least one person.
  const [owner = "", ...members] = people;
  // The id comes from the name: "Food & recipes" becomes "food-recipes", as each run of other
  // characters turns into one hyphen. Renaming a room changes its id, and two names that differ
  // only in punctuation would share one. The length of the name spreads out "latest" between 5 and
  // 37 hours: "Night sky" has 9 characters, 9 % 9 is 0, so 5 hours; "Photography" has 11, the rest
  // is 2, so 13 hours.
  return {
    id: name.toLowerCase().replace(/\W+/g, "-"),
    name,
    about,
    cover,
    isPublic: true,
    isInterest: true,
    owner,
    members,
    latest: (name.length % 9) * 4 * HOUR + 5 * HOUR,
    gap: 14 * HOUR,
    messages,
  };
}

/** The rooms that new users choose from. */
export const INTEREST_ROOMS: SeededRoom[] = [
  interest(
    "Food & recipes",
    "What we cook, and what we scrape off.",
    "bowl-3",
    ["farhan", ASHA, "lucia", "samuel", "anita", "greta"],
    { by: "farhan", shows: "tomatoRice", likes: ["lucia"] },
    "samuel: Version 31 of the map has a new pepper stall.",
  ),
  interest(
    "Travel & weekends",
    "Short trips, long detours.",
    "rooftops-3",
    ["kabir", ASHA, ZOYA, "sofia", "tomas"],
    { by: "tomas", shows: "quietTram", likes: [ASHA, "sofia"] },
    "sofia: One bag. The other bag is for cheese.",
  ),
  interest(
    "Art & design",
    "Things made by hand, eye and stubbornness.",
    "desk-1",
    ["yuki", ASHA, "tomas", "meher", "dev"],
    { by: "yuki", shows: "posterPainters", likes: ["tomas"] },
    "meher: Today's vase wanted to be a plate.",
  ),
  interest(
    "Books & stories",
    "Read it, lend it, miss it.",
    "books-5",
    ["noor", ZOYA, "leena", "omar"],
    { by: "noor", shows: "smallLibraries", likes: ["leena"] },
    "leena: A good ending is a door left open.",
  ),
  interest(
    "Languages & words",
    "For people who love a good untranslatable.",
    "radio-3",
    ["sofia", ZOYA, "noor", "ravi"],
    "sofia: Swedish has a word for getting up early to hear birds. Of course it has.",
  ),
  interest(
    "Film & series",
    "No spoilers before the tea is poured.",
    "cinema-5",
    ["anita", "ravi", "diya"],
    { by: "anita", shows: "posterPainters" },
    "ravi: I cried at the trailer. Of a cooking show.",
  ),
  interest(
    "Fitness & running",
    "Slow counts.",
    "road-3",
    ["priya", "arjun", "imran"],
    { by: "arjun", shows: "kindKnees", likes: ["priya"] },
    "priya: Ten kilometres and one samosa. Balanced.",
  ),
  interest(
    "Plants & home",
    "Green things and what they think of us.",
    "plant-4",
    ["hana", "greta", "nila"],
    { by: "hana", shows: "fernsNoFlowers" },
  ),
  interest(
    "Photography",
    "Light, and waiting for it.",
    "camera-4",
    ["dev", "ishita", "yuki"],
    { by: "dev", shows: "halfFrame", likes: ["yuki"] },
    "ishita: Forty minutes for one star. Worth it.",
  ),
  interest(
    "Night sky",
    "Look up. Bring a blanket.",
    "camp-1",
    ["ishita", "kabir", "omar"],
    { by: "ishita", shows: "eclipse" },
    "omar: My class named a crater.",
  ),
];
