/** What decides whether the picture of a page moves. */
export interface MediaMotion {
  /** Whether its page is the current one. */
  active: boolean;
  reduceMotion: boolean;
}
