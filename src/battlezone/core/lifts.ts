import { LIFTS, type Lift } from "./lift-table";

/** In the order in which they are offered. */
export const ALL_LIFTS = Object.keys(LIFTS) as Lift[];

/** In the order in which home shows them; those that it doesn't show come last. */
export const LIFTS_BY_PLACE = [...ALL_LIFTS].sort((a, b) => placeOf(a) - placeOf(b));

/** Whether the app knows what the server calls a fight. */
export const isLift = (fightType: string): fightType is Lift => Object.hasOwn(LIFTS, fightType);

/** A kind that is new to the app goes by its own name. */
const named = (name: "label" | "word" | "one") => (fightType: string) =>
  isLift(fightType) ? LIFTS[fightType][name] : fightType;

/** "Jumping jacks" */
export const fightLabel = named("label");
/** "jumping jacks" */
export const liftWord = named("word");
/** "jumping jack" */
export const oneLift = named("one");

function placeOf(lift: Lift): number {
  return LIFTS[lift].home?.place ?? ALL_LIFTS.length;
}
