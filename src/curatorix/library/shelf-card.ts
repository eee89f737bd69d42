/** A shelf as pages show it. */
export interface ShelfCard {
  /** The shelf's name, by which it is known. */
  category: string;
  count: number;
  /** Saved within the last three days. */
  fresh: number;
  /** The address of a picture. */
  cover?: string;
  /** The find whose stored picture serves as the cover. */
  coverFindId?: string;
}
