/** What words in a link or its text say about the source. */
interface Subject {
  /**
   * Tried in the order of SUBJECTS, so "street food" gets the bowl and Recipes, since "food"
   * stands in an earlier row than "street". Most patterns are bound only at the start of a word:
   * "bak" fits "baking" and "bakery", while "tea\b" fits "tea" but not "teapot". There is no i
   * flag, so only lower-case text matches, and no g flag, which would make a shared pattern
   * remember its last position between tests.
   */
  words: RegExp;
  /** The motif of its picture. */
  motif: string;
  /**
   * Each shelf used in SUBJECTS is one of the default shelves and has its entry in SHELF_WORDS.
   * The types take any string here, so a new shelf name without such an entry wouldn't be
   * reported.
   */
  shelf: string;
  /**
   * May have blanks, since searchFinds strips them before it compares: "slow mornings" is found by
   * "#slowmornings". The array is made once and shared by whatever uses the subject, so it should
   * be copied before it is changed.
   */
  tags: string[];
}

/**
 * Keeps the table to one short call for each row; everything after the shelf becomes a tag. Motif
 * and shelf are both plain strings, so swapping them passes the type check.
 */
const subject = (words: RegExp, motif: string, shelf: string, ...tags: string[]): Subject => ({
  words,
  motif,
  shelf,
  tags,
});

/** The first that fits is taken. */
export const SUBJECTS: Subject[] = [
  subject(/\b(coffee|cafe|chai|tea\b)/, "coffee", "Places", "coffee", "slow mornings"),
  subject(/\b(cake|bak|bread|dessert|cookie)/, "cake", "Recipes", "baking", "weekend"),
  subject(
    /\b(recipe|cook|dosa|ramen|noodle|soup|curry|biryani|pasta|food)/,
    "bowl",
    "Recipes",
    "dinner",
    "one pan",
  ),
  subject(/\b(monsoon|rain|street|market)/, "street", "Places", "rain", "city walks"),
  subject(/\b(beach|sea\b|coast|island|boat)/, "sea", "Places", "sea", "weekend"),
  subject(/\b(camp|trek|forest|stars?)\b/, "camp", "Places", "outdoors", "weekend"),
  subject(/\b(hampi|temple|hill|ruin)/, "boulders", "Places", "old stones", "weekend"),
  subject(/\b(travel|trip\b|hotel|lisbon|tram\b)/, "rooftops", "Places", "travel", "old towns"),
  subject(/\b(books?\b|novel|story|poem|essay)/, "books", "Read", "books", "evenings"),
  subject(/\b(film|movie|series|trailer)/, "cinema", "Watch", "film", "evenings"),
  subject(/\b(song|music|album|radio|synth)/, "radio", "Watch", "music", "studio"),
  subject(/\b(plant|garden|fern|grow)/, "plant", "How-to", "plants", "balcony"),
  subject(/\b(draw|paint|sketch|pencil)/, "desk", "How-to", "drawing", "studio"),
  subject(/\b(run|marathon|squat|yoga|workout)/, "road", "How-to", "moving", "mornings"),
  subject(/\b(bike|bicycle|cycling)/, "bicycle", "How-to", "bicycles", "repairs"),
  subject(/\b(camera|lens|photo)/, "camera", "Products", "cameras", "film"),
  subject(/\b(ceramic|vase|mug|lamp)/, "pots", "Products", "home", "handmade"),
];

/** What an analysis says about any source of a shelf. */
export const SHELF_WORDS: Record<string, { summary: string; points: string[]; steps?: string[] }> =
  {
    Places: {
      summary: "A place for a free afternoon, best early and with comfortable shoes.",
      points: [
        "When to go: the first two hours of the day",
        "Bring: cash, water, a light jacket",
        "Nearby: something warm to drink",
      ],
    },
    Recipes: {
      summary: "A dish for an ordinary evening, and the one trick that makes it work.",
      points: ["The trick: low heat at the end", "Leftovers: better on the next day"],
      steps: [
        "Lay out everything that goes in.",
        "Start with what takes longest.",
        "Taste it before it leaves the kitchen.",
      ],
    },
    Watch: {
      summary: "Worth a quiet evening. It starts slowly and pays for it.",
      points: ["Mood: warm, a little odd", "With: one friend who doesn't talk"],
    },
    Read: {
      summary: "A calm read that changes how you look at one small thing.",
      points: ["The idea: do less of it, but do it daily", "Worth keeping: the last paragraph"],
    },
    "How-to": {
      summary: "A small skill in a few steps, shown by somebody who has failed at it before.",
      points: ["You need: less than you think", "Common mistake: starting too fast"],
      steps: ["Set everything out first.", "Do it once, badly.", "Do it again, slowly."],
    },
    Products: {
      summary: "Well made, mendable, and not the cheapest of its kind.",
      points: ["For it: lasts for years", "Against it: heavier than it looks"],
    },
  };
