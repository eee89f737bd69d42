/** What the keyboard's side tells of the phone's texts. Older host apps lack some of it. */
export interface SmsLedger {
  /** The latest texts that may be about payments or deliveries. */
  readCandidates?: () => Promise<unknown>;
  /** Such texts among the next older ones than that time and id, and how far it has looked. */
  readChunk?: (before: number, beforeId: number) => Promise<unknown>;
}
