import { replaceEqualDeep } from "@tanstack/react-query";
import { createQueue } from "../../../platform/queue";
import { steadyNow } from "../../../platform/steady-clock";
import { createStore, type Store } from "../../../platform/store";
import { answerOrLook } from "../../../services/answer-or-look";
import { LONGEST_LAG_MS, LONGEST_PAST_MS } from "../../../services/http/just-told";
import { carryOver } from "../../../services/server-data/carry-over";
import { tellsNews } from "./tells-news";

/**
 * A record that changes on the server all the time, while the user changes it too. What the server has
 * answered to a change isn't undone by a read that is some seconds behind.
 */
export interface LiveRecord<Value, Read extends Value = Value> {
  record: Store<Value>;
  /** Of the last read, until one works. */
  failure: Store<unknown>;
  /** Asks the server. What was asked before a change never takes its place. */
  refresh: () => Promise<void>;
  /** Asks beside all others, at once, and fails as the server does. */
  look: () => Promise<Read>;
  /** Shows what the server has answered to something else that was done. */
  show: (value: Value) => void;
  /**
   * Changes the record, and shows the answer. Changes take turns, in the order in which they were asked for.
   *
   * @param isDone tells by the record itself, when no answer says whether the change was made
   */
  change: (make: () => Promise<Value>, isDone?: (now: Value) => boolean) => Promise<Value>;
  /** Tells the server something beside all others, at once. Only the newest of their answers shows. */
  call: <Told extends Value>(send: () => Promise<Told>) => Promise<Told>;
}

export function createLiveRecord<Value, Read extends Value = Value>(
  first: Value,
  read: () => Promise<Read>,
): LiveRecord<Value, Read> {
  const record = createStore(first);
  const failure = createStore<unknown>(null);
  const inTurn = createQueue();
  let changes = 0;
  /** Each call has its number. */
  let latest = 0;
  /** What was asked before this one never shows any more. */
  let oldest = 0;
  let newestRead = 0;

  const isRecent = (at: number, ms = LONGEST_LAG_MS) => steadyNow() - at < ms;
  /** What has shown, and when it gave way. */
  let past: { value: Value; at: number }[] = [];
  /** When the server has last answered to something that was done: reads may not know of that yet. */
  let toldAt = Number.NEGATIVE_INFINITY;
  /** What such answers have changed, until a read knows of it all. */
  let untold: { before: Value; after: Value; at: number }[] = [];

  /** What hasn't changed stays one and the same: then nothing is drawn for it. */
  const set = (value: Value) => {
    const before = record.get();
    record.set(replaceEqualDeep(before, value));
    if (record.get() === before) return;
    past = [...past.filter(({ at }) => isRecent(at)), { value: before, at: steadyNow() }];
  };
  const show = (value: Value) => {
    toldAt = steadyNow();
    untold.push({ before: record.get(), after: value, at: toldAt });
    set(value);
  };
  const withUntold = (value: Value): Value => {
    untold = untold.filter(({ at }) => isRecent(at, LONGEST_PAST_MS));
    const known = untold.reduce((now, { before, after }) => carryOver(now, before, after), value);
    if (replaceEqualDeep(value, known) === value) untold = [];
    return known;
  };
  const isNews = (value: Value) => {
    const lately = past.filter(({ at }) => isRecent(at)).map((one) => one.value);
    return tellsNews(value, [record.get(), ...lately]);
  };

  /** `take` hears the answer, unless something has changed since. */
  const ask = async <Told extends Value>(
    send: () => Promise<Told>,
    take: (value: Value, mine: number) => void,
  ): Promise<Told> => {
    latest += 1;
    const mine = latest;
    const value = await send();
    if (mine >= oldest) take(value, mine);
    return value;
  };
  const look = () =>
    ask(read, (value, mine) => {
      if (mine < newestRead) return;
      newestRead = mine;
      const known = withUntold(value);
      if (!isRecent(toldAt) || isNews(known)) set(known);
    });

  return {
    record,
    failure,
    look,
    show,
    call: (send) => ask(send, (value) => isNews(value) && show(value)),
    async refresh() {
      if (changes > 0) return;
      const mine = latest + 1;
      try {
        await look();
        if (mine >= oldest) failure.set(null);
      } catch (error) {
        if (mine >= oldest) failure.set(error);
      }
    },
    change(make, isDone) {
      changes += 1;
      oldest = latest + 1;
      const lookDone = async () => {
        const now = await read();
        return isDone?.(now) ? now : null;
      };
      return inTurn(async () => {
        try {
          const value = await (isDone ? answerOrLook(make, lookDone) : make());
          oldest = latest + 1;
          show(value);
          return value;
        } finally {
          changes -= 1;
        }
      });
    },
  };
}
