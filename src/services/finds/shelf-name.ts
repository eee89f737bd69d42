import { oneSpaced } from "../../words/one-spaced";

/** A shelf's name as the server knows it, whatever blanks were typed. */
export const shelfName = oneSpaced;

/** Whether two names are the same shelf: the server may know it in other letters. */
export const isSameShelf = (one: string, other: string): boolean =>
  shelfName(one).toLowerCase() === shelfName(other).toLowerCase();
