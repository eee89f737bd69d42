/*
 * Lists the shares that a world starts with, each of a find or a shelf.
 */
import { ASHA, ZOYA } from "../accounts.seeds";
import { HOUR, MINUTE } from "../clock";
import type { SourceName } from "./finds.seeds";

interface SeededShare {
  from: string;
  to: string;
  /**
   * Counted back from the world's start, so a larger age means an older share.
   */
  age: number;
  find?: SourceName;
  shelf?: string;
}

export const FRIEND_SHARES: SeededShare[] = [
  { from: "diya", to: ASHA, age: 35 * MINUTE, find: "paperTheatre" },
  { from: "kabir", to: ASHA, age: 21 * HOUR, shelf: "Places" },
  { from: "noor", to: ZOYA, age: 2 * HOUR, find: "smallLibraries" },
];
