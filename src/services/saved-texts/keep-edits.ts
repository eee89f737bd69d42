import { onAppActive } from "../../platform/app-life/app-state";
import { parseJsonList } from "../../platform/parse-json";
import { createQueue } from "../../platform/queue";
import { type Stop, together } from "../../platform/stop";
import { fieldsOf } from "../http/json-record";
import { type Session, sessionMark } from "../http/session";
import { OWN_KEYS } from "../shared-store/own-keys";
import { storeFor } from "../shared-store/store-for";
import { readText } from "../shared-store/texts";
import { readEdit } from "./edit";
import { edits as allEdits, bringBack, onEditBack } from "./saved-texts";

/** What an account has edited, by the rest of their keys; "" for nothing. */
export function writeEdits(session: Session): string {
  const of = sessionMark(session);
  const own = Object.entries(allEdits.get()).flatMap(([name, record = {}]) => {
    const [owner, ...key] = JSON.parse(name);
    const isOwn = owner === session.deviceKey && Object.values(record).some(Boolean);
    return isOwn ? [{ of, key, record }] : [];
  });
  return own.length > 0 ? JSON.stringify(own) : "";
}

function bringAllBack(session: Session, stored: string): void {
  for (const { of, key, record } of parseJsonList(stored).map(fieldsOf)) {
    // A full store can keep what somebody has left there who has signed out.
    if (of !== sessionMark(session)) continue;
    const name = JSON.stringify([session.deviceKey, ...(Array.isArray(key) ? key : [])]);
    const edits = Object.entries(fieldsOf(record)).map(([field, edit]) => [field, readEdit(edit)]);
    // The script can outlive the app's screen, and has gone on with them then.
    if (!allEdits.get()[name]) bringBack(name, Object.fromEntries(edits));
  }
}

/**
 * Behind other apps the phone may end this one, which hears no answer there. So what was edited waits in the
 * phone's store meanwhile, and comes back with the next start.
 *
 * @param goOn hears the keys within the account of all edits that are back, as no page may show them
 */
export function keepEdits(session: Session, goOn: (key: string[]) => void): Stop {
  const inTurn = createQueue();
  let stored = "";
  const store = (textNow: () => string) =>
    inTurn(async () => {
      const text = textNow();
      if (text !== stored && (await storeFor(session, OWN_KEYS.editedTexts, text))) stored = text;
    }).catch(() => {});

  const stop = together([
    onEditBack(([owner, ...key]) => {
      if (owner === session.deviceKey) goOn(key);
    }),
    // In turn: by then whoever edits something at this moment has done so.
    onAppActive((isActive) => void store(isActive ? () => "" : () => writeEdits(session))),
  ]);
  inTurn(async () => {
    stored = await readText(OWN_KEYS.editedTexts);
    bringAllBack(session, stored);
  }).catch(() => {});
  void store(() => "");
  return stop;
}
