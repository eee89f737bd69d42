import blink from "../../assets/games/cards/blink.jpg";
import laugh from "../../assets/games/cards/laugh.jpg";
import look from "../../assets/games/cards/look.jpg";
import { LIFTS } from "../../battlezone/core/lift-records";
import { LIFTS_BY_PLACE } from "../../battlezone/core/lifts";

/** What can be tried alone, and where it is played against others. */
export const PRACTICE_GAMES = [
  ...LIFTS_BY_PLACE.flatMap((lift) => {
    const { label, home } = LIFTS[lift];
    return home ? [{ ...home, label, tag: "Public" }] : [];
  }),
  { id: "blink", label: "Blink Me", line: "First blink loses", tag: "Private", image: blink },
  { id: "laugh", label: "Make Me Smile", line: "A real smile loses", tag: "Private", image: laugh },
  {
    id: "look",
    label: "Turn Me Off",
    line: "A turn of the head loses",
    tag: "Private",
    image: look,
  },
];
