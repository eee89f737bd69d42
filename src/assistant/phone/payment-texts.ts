import { isPlayStoreBuild } from "../../platform/keyboard-side/app-config";
import { smsLedger } from "../../platform/keyboard-side/sms-ledger";
import { askPermission } from "../../platform/permissions";
import { steadyNow } from "../../platform/steady-clock";
import { answerOrAgain } from "../../services/answer-or-look";
import { keepConsent, maySend } from "../../services/grants/consents";
import type { Session } from "../../services/http/session";
import { setSms, syncLedger } from "../assistant-client";
import type { LedgerText } from "../types";
import { NEWEST, readLedgerChunk, readLedgerTexts } from "./ledger-texts";
import { createUploads, zoneOffsetMinutes } from "./uploads";

/** How far an errand with the phone's own data has come. */
export type PhoneAnswer = "ready" | "denied" | "unavailable" | "failed" | "off";

const PARCELS = /\b(package|parcel|delivery|deliveries|shipment|tracking|track|orders?)\b/i;
const MONEY = /\b(spend|spent|paid|pay|refund|payments?|transactions?|expenses?)\b/i;

/** Whether a message is about parcels or orders, and not about what they cost. */
export const asksDelivery = (message: string): boolean =>
  PARCELS.test(message) && !MONEY.test(message);

const PAGE = 40;
const MOST_PAGES = 8;
const MOST_CHUNKS = 5000;
const ENOUGH_DELIVERIES = 8;
const SEARCH_MS = 20_000;

/** Texts can't be read in builds from the app store, nor without the keyboard's side. */
const canReadTexts = (): boolean => !isPlayStoreBuild() && smsLedger().readCandidates !== undefined;

/** Whether this phone can send its texts, without asking the user. */
export const canSendTexts = async (): Promise<boolean> => canReadTexts() && maySend("texts");

export const textUploads = createUploads();
type Upload = ReturnType<typeof textUploads.begin>;

/** The errands that are uploading texts, and for whom. */
const running = new Set<{ deviceKey: string; answer: Promise<PhoneAnswer> }>();

/** Runs an errand that uploads texts; a failure of any of its steps is its answer. */
async function run(
  session: Session,
  errand: (upload: Upload) => Promise<PhoneAnswer>,
): Promise<PhoneAnswer> {
  const answer = errand(textUploads.begin(session)).catch((): PhoneAnswer => "failed");
  const current = { deviceKey: session.deviceKey, answer };
  running.add(current);
  await answer;
  running.delete(current);
  return answer;
}

/** Asks the user for their texts, turns them on at the server and uploads the latest. */
export async function connectPaymentTexts(session: Session): Promise<PhoneAnswer> {
  if (!canReadTexts()) return "unavailable";
  textUploads.turn(true, session);
  return run(session, async (upload) => {
    if ((await askPermission("sms")) !== "granted") return "denied";
    await keepConsent(session, "texts", true);
    await answerOrAgain(() => setSms(session, true));
    return uploadCandidates(session, upload);
  });
}

/** Uploads the latest texts, unless some are on their way: then it waits for those. */
export async function refreshPaymentTexts(session: Session): Promise<PhoneAnswer> {
  if (!canReadTexts()) return "unavailable";
  const current = [...running].find(({ deviceKey }) => deviceKey === session.deviceKey);
  if (current) return current.answer;
  return run(session, async (upload) =>
    (await maySend("texts")) ? uploadCandidates(session, upload) : "denied",
  );
}

export async function disablePaymentTexts(session: Session): Promise<PhoneAnswer> {
  textUploads.turn(false, session);
  try {
    await keepConsent(session, "texts", false);
    await setSms(session, false);
    return "off";
  } catch {
    return "failed";
  }
}

/**
 * Uploads older and older texts until the server knows enough deliveries. A message waits for it:
 * nothing more is read once that has taken long, or nobody waits any more.
 */
export async function searchDeliveryTexts(
  session: Session,
  isWanted: () => boolean,
): Promise<PhoneAnswer> {
  if (!canReadTexts()) return "unavailable";
  if (!smsLedger().readChunk) return refreshPaymentTexts(session);
  const end = steadyNow() + SEARCH_MS;
  return run(session, async (upload) => {
    if (!(await maySend("texts"))) return "denied";
    return uploadBackwards(session, upload, () => isWanted() && steadyNow() < end);
  });
}

const uploadTexts = (session: Session, upload: Upload, texts: LedgerText[]): Promise<number> =>
  upload(
    () => texts,
    (items) => syncLedger(session, items, zoneOffsetMinutes()),
  );

async function uploadCandidates(session: Session, upload: Upload): Promise<PhoneAnswer> {
  const told = await smsLedger().readCandidates?.();
  const texts = readLedgerTexts(told).slice(0, PAGE * MOST_PAGES);
  for (let from = 0; from < texts.length; from += PAGE) {
    const page = texts.slice(from, from + PAGE);
    await uploadTexts(session, upload, page);
  }
  return "ready";
}

async function uploadBackwards(
  session: Session,
  upload: Upload,
  goesOn: () => boolean,
): Promise<PhoneAnswer> {
  let deliveries = 0;
  let position = NEWEST;
  for (let chunks = 0; chunks < MOST_CHUNKS && goesOn(); chunks += 1) {
    const told = await smsLedger().readChunk?.(position.time, position.id);
    const { items, next } = readLedgerChunk(told, position);
    if (items.length > 0) deliveries += await uploadTexts(session, upload, items);
    if (deliveries >= ENOUGH_DELIVERIES || !next) break;
    position = next;
  }
  return "ready";
}
