/*
 * Lists what each account has already saved when the world begins. The entries are plain data:
 * libraryOf looks up FINDS by account id, turns each seed into a find and then either finishes its
 * analysis at once or, for an unread one, starts it on the clock. Asha and Zoya have lists written
 * out by hand, while the others get theirs from short lists of source names. Nothing sorts the
 * result, so the order here is the order of the library.
 */
import { ASHA, ZOYA } from "../accounts.seeds";
import { DAY, HOUR, MINUTE } from "../clock";
import type { SOURCES } from "./read-source";

/**
 * Taken from the keys of SOURCES, so a misspelt source fails to compile instead of failing at the
 * lookup of its url.
 */
export type SourceName = keyof typeof SOURCES;

export interface SeededFind {
  /**
   * Time before the start of the world's clock, in the clock's own unit; created_at is startedAt
   * minus this.
   */
  age: number;
  /** What was saved: a known source, any other link, or words of one's own. */
  source?: SourceName;
  /**
   * Counts only without a source, whose own url goes first.
   */
  url?: string;
  text?: string;
  /** Saved a moment ago, so its analysis is still to come. */
  isUnread?: boolean;
  /**
   * Without one, the id is a hash of the owner and the source, url or text. It stays the same from
   * run to run, but one owner can't have the same source twice without an id of their own for it.
   */
  id?: string;
  /** The shelf that the user chose; otherwise the source decides. */
  shelf?: string;
  note?: string;
  /**
   * Published at the very moment it was saved.
   */
  isPublished?: boolean;
}

const PARTY = "Amma's sixtieth";
const FERN_BOOK = "The fern book";

/**
 * Keep the ages rising, as the library has to run from the latest to the oldest. The list must
 * also stay longer than one page of 20, which the paging test relies on.
 */
const ASHAS_FINDS: SeededFind[] = [
  { url: "https://www.instagram.com/reel/rooftop-film-night/", age: MINUTE, isUnread: true },
  { source: "nightMarket", age: 5 * HOUR },
  { source: "mangoCake", age: 9 * HOUR, shelf: PARTY, note: "⚡ Inspo — Diya orders, I carry." },
  { source: "hampiOnFoot", age: 20 * HOUR, note: "Kabir has the maps. I have the snacks." },
  {
    text: "The window on page 28 is evening: warm light, one lamp, nobody at home yet.",
    age: 26 * HOUR,
    shelf: FERN_BOOK,
  },
  { source: "coracle", age: 30 * HOUR },
  { source: "fernsNoFlowers", age: 2 * DAY, shelf: FERN_BOOK, note: "Fiddleheads for the cover?" },
  { source: "ragiDosa", age: 2 * DAY + 5 * HOUR, note: "📌 Reference — works without the chilli." },
  { source: "brushPen", age: 3 * DAY },
  { source: "tiramisu", age: 4 * DAY, shelf: PARTY },
  { source: "gouacheSky", age: 5 * DAY, isPublished: true },
  { source: "drawingCafe", age: 6 * DAY },
  { source: "pictureBooksMove", age: 8 * DAY },
  {
    text: "Guests so far: the choir, both Thomases, everybody from the third floor. Chairs?",
    age: 9 * DAY,
    shelf: PARTY,
  },
  { source: "repotFern", age: 11 * DAY, shelf: FERN_BOOK },
  { source: "eclipse", age: 13 * DAY },
  { source: "pepperRasam", age: 15 * DAY },
  { source: "thumbMug", age: 18 * DAY },
  { source: "redPen", age: 20 * DAY, note: "Don't tell Leena that I saved this." },
  { source: "savandurga", age: 24 * DAY },
  { source: "radioSynth", age: 27 * DAY },
  { source: "kindKnees", age: 31 * DAY },
  { source: "sameTree", age: 36 * DAY },
  { source: "posterPainters", age: 40 * DAY },
  { source: "focaccia", age: 47 * DAY },
  { source: "quietTram", age: 52 * DAY },
  { source: "halfFrame", age: 60 * DAY },
  { source: "smallLibraries", age: 66 * DAY },
  { source: "squeakyCrank", age: 75 * DAY },
  { source: "gokarna", age: 90 * DAY },
  { text: "Paint the studio door. Green? Green.", age: 110 * DAY },
  // The app's sample screens open this one.
  { id: "f-monsoon-reel", source: "monsoonWalk", age: 200 * DAY, shelf: "Other" },
];

const ZOYAS_FINDS: SeededFind[] = [
  { source: "falseFriends", age: 4 * HOUR, note: "For Samira, before the Portuguese panel." },
  { source: "quietTram", age: 3 * DAY },
  { source: "pepperRasam", age: 6 * DAY, note: "Voice gone again." },
  { source: "smallLibraries", age: 12 * DAY, shelf: "Between two flights" },
  { source: "tomatoRice", age: 19 * DAY },
];

/** What others have saved, the latest first. They show some of it in rooms. */
const SAVED_BY_OTHERS: Record<string, SourceName[]> = {
  anita: ["posterPainters"],
  arjun: ["kindKnees"],
  dev: ["halfFrame", "eclipse"],
  diya: ["tiramisu", "paperTheatre", "nightMarket", "mangoCake"],
  farhan: ["tomatoRice", "ragiDosa", "pepperRasam"],
  hana: ["repotFern", "fernsNoFlowers"],
  imran: ["squeakyCrank"],
  ishita: ["eclipse", "savandurga"],
  jonas: ["radioSynth"],
  kabir: ["hampiOnFoot", "coracle", "savandurga", "gokarna"],
  leena: ["redPen", "pictureBooksMove"],
  lucia: ["focaccia", "tiramisu"],
  meher: ["thumbMug"],
  noor: ["smallLibraries", "falseFriends"],
  priya: ["gokarna", "kindKnees"],
  samuel: ["nightMarket"],
  sofia: ["drawingCafe"],
  tomas: ["quietTram"],
  yuki: ["posterPainters", "sameTree"],
};

/**
 * Ages for the short lists grow by a day per place: dev's halfFrame is 1 day and 20 minutes old,
 * his eclipse 2 days and 20 minutes.
 */
export const FINDS: Record<string, SeededFind[]> = {
  [ASHA]: ASHAS_FINDS,
  [ZOYA]: ZOYAS_FINDS,
  ...Object.fromEntries(
    Object.entries(SAVED_BY_OTHERS).map(([owner, sources]) => [
      owner,
      sources.map((source, index) => ({ source, age: (index + 1) * DAY + 20 * MINUTE })),
    ]),
  ),
};
