import { LIFTS } from "../../battlezone/core/lift-table";
import { LIFTS_BY_PLACE } from "../../battlezone/core/lifts";
import { ZONE_GAMES } from "../../battlezone/core/zone-game-table";
import { PRACTISED_GAMES } from "../../battlezone/core/zone-games";

/** What can be tried alone, and where it is played against others. */
export const PRACTICE_GAMES = [
  ...LIFTS_BY_PLACE.flatMap((lift) => {
    const { label, home } = LIFTS[lift];
    return home ? [{ ...home, label, tag: "Public" }] : [];
  }),
  ...PRACTISED_GAMES.map((id) => {
    const { label, practice } = ZONE_GAMES[id];
    return { ...practice.home, id, label, tag: "Private" };
  }),
];
