/*
 * Answers a question about cafes, hotels or restaurants with up to two saved places, followed by
 * four invented ones. The kind comes from the first pattern that fits, the place from the text or
 * else from the question's `place`; with neither, it asks. Prices and distances are rolled with
 * dice that are made from the kind and the place.
 */
import { createDice } from "../dice";
import type { Find } from "../finds/find";
import { libraryOf } from "../finds/library";
import type { Answerer } from "./answer";
import { type Card, withCards } from "./cards";
import { askFor } from "./missing";
import { INVENTED_PLACES } from "./nearby.seeds";
import { phoneTime } from "./phone-time";
import { placeIn } from "./place-words";
import { findsAbout, saveCard } from "./saves";
import { readWhen } from "./when-words";

/** What is looked for, how saves speak of it, and what it costs, in hundreds of rupees. */
const KINDS = [
  {
    kind: "cafes",
    asked: /\bcaf[eé]s?(?!\p{L})|\bcoffee shops?\b/iu,
    from: 2,
    to: 7,
    unit: "for two",
  },
  { kind: "hotels", asked: /\bhotels?\b|\bto stay\b/i, from: 14, to: 62, unit: "a night" },
  {
    kind: "restaurants",
    asked: /\brestaurants?\b|\brestos?\b|\bto eat\b|\bnear me\b|\bnearby\b|\baround here\b/i,
    from: 5,
    to: 18,
    unit: "for two",
  },
] as const;

const INVENTED = 4;
const SAVED = 2;

/** Suggests where to go: what the user has saved about it, and places that it invents. */
export const answerNearby: Answerer = ({ text, place, world, account }) => {
  // Hotels stand before restaurants in `KINDS`, since "hotels near me" fits both patterns.
  const wanted = KINDS.find(({ asked }) => asked.test(text));
  if (!wanted) return null;
  const { kind, asked, from, to, unit } = wanted;
  const name = kind.charAt(0).toUpperCase() + kind.slice(1);
  // The words for a time go first, so that they aren't read as part of the place.
  const named = placeIn(readWhen(text, phoneTime(world, account)).rest);
  const where = named || place;
  if (!where) return askFor("Near which place?", name, `${kind} in `);

  const isMeant = ({ category, title, summary, tags }: Find) =>
    category === "Places" && asked.test([title, summary, ...tags].join(" "));
  const saved = libraryOf(world, account).filter(isMeant);
  // Only a place that the text names narrows the saves; with the fallback `place`, saves from
  // anywhere may show.
  const fitting = named ? findsAbout(saved, named) : saved;

  // Lower case makes "Goa" and "goa" the same seed. The rolls below follow in a fixed order, so
  // one more roll in between would shift the later ones.
  const dice = createDice(`${kind} ${where.toLowerCase()}`);
  const first = dice(0, INVENTED_PLACES[kind].length - 1);
  // Doubled so that the cut can run past the end: from index 4 of six places it takes the fifth,
  // sixth, first and second. None repeats as long as `INVENTED` isn't more than a kind has.
  const invented = [...INVENTED_PLACES[kind], ...INVENTED_PLACES[kind]]
    .slice(first, first + INVENTED)
    .map(([title, about]): Card => {
      const price = (dice(from, to) * 100).toLocaleString("en-GB");
      // Rolled in tenths: 23 becomes 2.3 km.
      const distance = `${dice(2, 38) / 10} km away`;
      return { title, detail: `₹${price} ${unit}, ${distance}: ${about}` };
    });
  const cards = [...fitting.slice(0, SAVED).map(saveCard), ...invented];
  return { body: withCards(`${name} near **${where}**:`, cards) };
};
