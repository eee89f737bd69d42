import { createQueue } from "../../../platform/queue";
import { createStore, type Store } from "../../../platform/store";
import { answerOrLook } from "../../../services/answer-or-look";

/** A record that changes on the server all the time, while the user changes it too. */
export interface LiveRecord<Value> {
  record: Store<Value>;
  /** Of the last read, until one works. */
  failure: Store<unknown>;
  /** Asks the server. What was asked before a change never takes its place. */
  refresh: () => Promise<void>;
  /** Shows what else has told of it. */
  show: (value: Value) => void;
  /**
   * Changes the record, and shows the answer. Changes take turns, in the order in which they were asked for.
   *
   * @param isDone tells by the record itself, when no answer says whether the change was made
   */
  change: (make: () => Promise<Value>, isDone?: (now: Value) => boolean) => Promise<Value>;
  /** Asks or tells something beside all others, at once. Only the newest of their answers shows. */
  call: <Told extends Value>(send: () => Promise<Told>) => Promise<Told>;
}

export function createLiveRecord<Value>(
  first: Value,
  read: () => Promise<Value>,
): LiveRecord<Value> {
  const record = createStore(first);
  const failure = createStore<unknown>(null);
  const inTurn = createQueue();
  let changes = 0;
  /** Each call has its number. */
  let latest = 0;
  /** What was asked before this one never shows any more. */
  let oldest = 0;

  /** One and the same for as long as nothing has changed: then nothing is drawn. */
  const show = (value: Value) => {
    if (value === record.get()) return;
    if (JSON.stringify(value) !== JSON.stringify(record.get())) record.set(value);
  };

  const call = async <Told extends Value>(send: () => Promise<Told>): Promise<Told> => {
    latest += 1;
    const mine = latest;
    const value = await send();
    if (mine >= oldest) {
      oldest = mine;
      show(value);
    }
    return value;
  };

  return {
    record,
    failure,
    show,
    call,
    async refresh() {
      if (changes > 0) return;
      const mine = latest + 1;
      try {
        await call(read);
        if (mine >= oldest) failure.set(null);
      } catch (error) {
        if (mine >= oldest) failure.set(error);
      }
    },
    change(make, isDone) {
      changes += 1;
      oldest = latest + 1;
      const look = async () => {
        const now = await read();
        return isDone?.(now) ? now : null;
      };
      return inTurn(async () => {
        try {
          const value = await (isDone ? answerOrLook(make, look) : make());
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
