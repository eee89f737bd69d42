import { isAppActive, onAppActive } from "../platform/app-life/app-state";
import { parseJsonList } from "../platform/parse-json";
import { createQueue } from "../platform/queue";
import { type Stop, together } from "../platform/stop";
import { drafts } from "./drafts";
import { hasEnded, onSessionEnd } from "./http/ended-sessions";
import { fieldsOf } from "./http/json-record";
import { type Session, sessionMark } from "./http/session";
import { readEdit } from "./saved-texts/edit";
import { bringBack, edits, onEditBack } from "./saved-texts/saved-texts";
import { OWN_KEYS } from "./shared-store/own-keys";
import { storeFor } from "./shared-store/store-for";
import { readText } from "./shared-store/texts";
import { keepForReturn } from "./waiting-texts";

/** What an account has typed to be sent, or edited, by the rest of their keys; "" for nothing. */
export function writeFields(session: Session): string {
  const of = sessionMark(session);
  const typed = [...Object.entries(drafts.get()), ...Object.entries(edits.get())];
  const own = typed.flatMap(([name, what = ""]): object[] => {
    const [owner, ...key] = JSON.parse(name);
    if (owner !== session.deviceKey) return [];
    if (typeof what === "string") return what.trim() ? [{ of, key, text: what }] : [];
    return Object.values(what).some(Boolean) ? [{ of, key, record: what }] : [];
  });
  return own.length > 0 ? JSON.stringify(own) : "";
}

/** The same by its name, as it was typed with this session. */
const fieldsIn = (session: Session, stored: string): [name: string, what: unknown][] =>
  parseJsonList(stored)
    .map(fieldsOf)
    // A full store can keep what somebody has left there who has signed out.
    .filter(({ of }) => of === sessionMark(session))
    .map(({ key, text, record }) => [
      JSON.stringify([session.deviceKey, ...(Array.isArray(key) ? key : [])]),
      text ?? record,
    ]);

/** The script can outlive the app's screen, and has gone on with what is there then. */
function bringFieldBack(name: string, what: unknown): void {
  if (typeof what === "string") {
    if (!(name in drafts.get())) drafts.change({ [name]: what });
  } else if (!edits.get()[name]) {
    const fields = Object.entries(fieldsOf(what));
    bringBack(name, Object.fromEntries(fields.map(([field, edit]) => [field, readEdit(edit)])));
  }
}

/** What isn't back yet, as the server may put its user out at the start: then it comes back with them. */
let waiting: ReturnType<typeof fieldsIn> = [];
const forgetWaiting = () => {
  waiting = [];
};
keepForReturn(() => waiting, bringFieldBack);
onSessionEnd(forgetWaiting);

/** For a start, before the server is asked: once it has put the user out, the store forgets what they typed. */
export async function recallFields(session: Session): Promise<void> {
  const stored = await readText(OWN_KEYS.editedTexts).catch(() => "");
  if (!hasEnded(session)) waiting = fieldsIn(session, stored);
}

/**
 * Behind other apps the phone may end this one, which hears no answer there. So what was typed waits in the
 * phone's store meanwhile, and comes back with the next start.
 *
 * @param goOn hears the keys within the account of all edits that are back, as no page may show them
 */
export function keepFields(session: Session, goOn: (key: string[]) => void): Stop {
  const inTurn = createQueue();
  let stored = "";
  /** In front nothing waits there: what is sent meanwhile must not come back. */
  const store = (isInFront: boolean) =>
    void inTurn(async () => {
      // In turn: by now whoever types at this moment has done so.
      const text = isInFront ? "" : writeFields(session);
      if (text !== stored && (await storeFor(session, OWN_KEYS.editedTexts, text))) stored = text;
    }).catch(() => {});

  const stop = together([
    onEditBack(([owner, ...key]) => {
      if (owner === session.deviceKey) goOn(key);
    }),
    onAppActive(store),
  ]);
  inTurn(async () => {
    stored = await readText(OWN_KEYS.editedTexts);
    for (const field of fieldsIn(session, stored)) bringFieldBack(...field);
    forgetWaiting();
  }).catch(() => {});
  // Whoever is quick has left the app again before it has started.
  store(isAppActive());
  return stop;
}
