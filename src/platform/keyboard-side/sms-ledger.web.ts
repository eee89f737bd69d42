import { hasPermission } from "../permissions";
import { createRemembered } from "../remembered";
import { newestFirst, type StoredText, textsUntil } from "./sms-ledger.seeds";
import type { SmsLedger } from "./sms-ledger.types";

/** The texts that came in by hand, and whether the host app can read any. */
export const phoneTexts = createRemembered("texts", {
  readable: true,
  received: [] as StoredText[],
});

/** Above all ids of the texts that were there before. */
const FIRST_RECEIVED_ID = 1_000_000;

export function receiveText(sender: string, body: string): void {
  const { received } = phoneTexts.get();
  const text = { id: FIRST_RECEIVED_ID + received.length, time: Date.now(), sender, body };
  phoneTexts.change({ received: [...received, text] });
}

export const smsLedger = (): SmsLedger =>
  phoneTexts.get().readable ? { readCandidates, readChunk } : {};

async function allTexts(): Promise<StoredText[]> {
  if (!(await hasPermission("sms"))) throw new Error("No permission to read texts");
  return [...phoneTexts.get().received, ...textsUntil(new Date())].sort(newestFirst);
}

/** What else is on the phone is nobody's business. */
const MAY_MATTER = /\b(debited|credited|spent|paid|refund|order|parcel|package|delivery)\b/i;

const toldOf = (texts: StoredText[]) =>
  texts
    .filter(({ body }) => MAY_MATTER.test(body))
    .map(({ id, time, sender, body }) => ({
      fingerprint: `sms:${id}`,
      sender,
      body,
      received_at: new Date(time).toISOString(),
    }));

const readCandidates = async () => toldOf(await allTexts());

const CHUNK = 30;

async function readChunk(before: number, beforeId: number) {
  const older = (await allTexts()).filter(
    ({ id, time }) => time < before || (time === before && id < beforeId),
  );
  const looked = older.slice(0, CHUNK);
  const last = looked.at(-1);
  return {
    items: toldOf(looked),
    scanned: looked.length,
    exhausted: older.length <= CHUNK,
    oldest: last?.time ?? 0,
    oldestId: last?.id ?? 0,
  };
}
