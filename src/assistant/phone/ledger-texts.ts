import { count, flag, listOf, recordReader, written } from "../../services/http/record-reader";
import { beginningOf } from "../../words/letters";
import type { LedgerText } from "../types";

const readTexts = listOf(
  recordReader({
    fingerprint: written(),
    sender: written(),
    body: written(),
    received_at: written(),
  }),
);

/** What can be uploaded of the texts that the phone tells, cut to what the server takes. */
export const readLedgerTexts = (told: unknown): LedgerText[] =>
  readTexts(told)
    .filter(({ fingerprint, body }) => fingerprint.trim() && body.trim())
    .map(({ fingerprint, sender, body, received_at }) => ({
      fingerprint: beginningOf(fingerprint, 80),
      sender: beginningOf(sender, 80),
      body: beginningOf(body, 500),
      received_at,
    }));

/** Where a walk through the phone's texts stands: at a time, and at an id among the texts of that time. */
interface LedgerPosition {
  time: number;
  id: number;
}

export const NEWEST: LedgerPosition = {
  time: Number.MAX_SAFE_INTEGER,
  id: Number.MAX_SAFE_INTEGER,
};

const readChunkFields = recordReader({ items: readLedgerTexts, scanned: count, exhausted: flag });

/** Some texts before a position, and where the next older ones begin: null at the end of the walk. */
export function readLedgerChunk(told: unknown, from: LedgerPosition) {
  const { items, scanned, exhausted } = readChunkFields(told ?? {});
  return { items, next: exhausted || scanned === 0 ? null : olderPosition(told, from) };
}

/** A phone that doesn't move back would be walked through for ever. */
function olderPosition(told: unknown, from: LedgerPosition): LedgerPosition | null {
  const { oldest, oldestId } = Object(told);
  const [time, id] = [Number(oldest ?? 0), Number(oldestId ?? 0)];
  const isOlder = time < from.time || (time === from.time && id < from.id);
  return time >= 0 && isOlder ? { time, id: Number.isFinite(id) ? id : 0 } : null;
}
