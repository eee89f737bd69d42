/** What people have shared who left before it was saved. It comes back with them, and with nobody else. */
import { parseJsonList } from "../../platform/parse-json";
import { hasEnded } from "../http/ended-sessions";
import { fieldsOf, textOf } from "../http/json-record";
import { type Session, sessionMark } from "../http/session";
import { OWN_KEYS } from "../shared-store/own-keys";
import { readText } from "../shared-store/texts";
import {
  changeQueue,
  exceptInHand,
  isSameItem,
  kindOf,
  type PendingFind,
  parseQueue,
  readSentSince,
  sharesInTurn,
  storeShares,
  without,
  writeSentSince,
} from "./share-queue";

/** What somebody had shared who has left. */
interface LeftShares {
  /** The mark of their session. */
  session: string;
  /** Their account's id, "" while it isn't known. */
  account: string;
  /** From when on the server may have got some of it; 0 when it hasn't. */
  sent_since: number;
  items: PendingFind[];
}

const readLeftShares = async (): Promise<LeftShares[]> =>
  parseJsonList(await readText(OWN_KEYS.leftShares)).map((entry) => {
    const { session, account, sent_since, items } = fieldsOf(entry);
    return {
      session: textOf(session),
      account: textOf(account),
      sent_since: Number(sent_since) || 0,
      items: parseQueue(JSON.stringify(items)),
    };
  });

const writeLeftShares = (left: LeftShares[]) =>
  storeShares(OWN_KEYS.leftShares, JSON.stringify(left.filter(({ items }) => items.length > 0)));

/** Takes away what is saved, also when its user has left meanwhile. */
export const dropShares = (session: Session, saved: PendingFind[]): Promise<void> =>
  sharesInTurn(async () => {
    const left = hasEnded(session) ? await readLeftShares() : [];
    const own = left.find((shares) => shares.session === sessionMark(session));
    if (!own) return changeQueue((items) => without(items, saved));
    own.items = without(own.items, saved);
    await writeLeftShares(left);
  });

/** Those that aren't in the other place yet: the app may have ended while it was moving them. */
const notYetIn = (others: PendingFind[], items: PendingFind[]): PendingFind[] =>
  items.filter((item) => !others.some((other) => isSameItem(other, item)));

/** The first of the times that are known, 0 for none. */
function earliest(times: number[]): number {
  const first = Math.min(...times.filter((time) => time > 0));
  return Number.isFinite(first) ? first : 0;
}

/** Sets aside what the user of the session has shared: it is for nobody else. */
export const setSharesAside = (session: Session, account: string): Promise<void> =>
  sharesInTurn(async () => {
    const left = await readLeftShares();
    const sent_since = earliest([await readSentSince("small"), await readSentSince("picture")]);
    await changeQueue(async (items) => {
      const mark = sessionMark(session);
      const before = left.filter((shares) => shares.session === mark);
      const moved = before.flatMap((shares) => shares.items);
      const shares = { session: mark, account, sent_since, items: notYetIn(moved, items) };
      // Only then may they leave the queue: they are in no other place.
      if (items.length > 0) await writeLeftShares([...left, shares]);
      return [];
    });
    if (sent_since === 0) return;
    await writeSentSince("small", 0);
    await writeSentSince("picture", 0);
  });

/** Whether nobody knows yet whose the shares of a session are. */
export const hasNamelessShares = (session: Session): Promise<boolean> =>
  sharesInTurn(async () =>
    (await readLeftShares()).some(
      (shares) => shares.session === sessionMark(session) && shares.account === "",
    ),
  );

/** Says whose the shares of a session are that were set aside. */
export const nameLeftShares = (session: Session, account: string): Promise<void> =>
  sharesInTurn(async () => {
    const left = await readLeftShares();
    for (const shares of left)
      if (shares.session === sessionMark(session)) shares.account = account;
    await writeLeftShares(left);
  });

/** Whether something was set aside, whoever it is for. */
export const hasLeftShares = async (): Promise<boolean> => (await readLeftShares()).length > 0;

/** Puts what the user had shared before they left in front of the others; tells whether there was any. */
export const bringSharesBack = (session: Session, account: string): Promise<boolean> =>
  sharesInTurn(async () => {
    const left = await readLeftShares();
    const own = left.filter((shares) => shares.account === account);
    const back = own.flatMap(({ items }) => exceptInHand(items));
    if (hasEnded(session) || back.length === 0) return false;

    const times = own.map(({ sent_since }) => sent_since);
    for (const kind of new Set(back.map(kindOf))) {
      await writeSentSince(kind, earliest([await readSentSince(kind), ...times]));
    }
    await changeQueue((items) => [...notYetIn(items, back), ...items]);
    for (const shares of own) shares.items = without(shares.items, back);
    await writeLeftShares(left);
    return true;
  });

/** Forgets what was set aside for somebody whose account is gone. */
export const forgetLeftShares = (session: Session): Promise<void> =>
  sharesInTurn(async () => {
    const left = await readLeftShares();
    const own = left.find((shares) => shares.session === sessionMark(session));
    const isTheirs = ({ account }: LeftShares) => account !== "" && account === own?.account;
    await writeLeftShares(left.filter((shares) => shares !== own && !isTheirs(shares)));
  });
