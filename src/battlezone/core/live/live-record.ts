import { createQueue } from "../../../platform/queue";
import { createStore, type Store } from "../../../platform/store";

/** A record that changes on the server all the time, while the user changes it too. */
export interface LiveRecord<Value> {
  record: Store<Value>;
  /** Of the last read, until one works. */
  failure: Store<unknown>;
  /** Asks the server. What was asked before a write never takes the place of what was written. */
  refresh: () => Promise<void>;
  /** Shows what else has told of it. */
  show: (value: Value) => void;
  /** Changes the record. Writes take turns, in the order in which they were asked for. */
  save: (write: () => Promise<Value>) => Promise<Value>;
  /** Asks or tells something beside all others, at once. Only the newest of their answers shows. */
  call: (send: () => Promise<Value>) => Promise<Value>;
}

export function createLiveRecord<Value>(
  first: Value,
  read: () => Promise<Value>,
): LiveRecord<Value> {
  const record = createStore(first);
  const failure = createStore<unknown>(null);
  const inTurn = createQueue();
  let writes = 0;
  /** Each call has its number. */
  let latest = 0;
  /** What was asked before this one never shows any more. */
  let oldest = 0;

  /** One and the same for as long as nothing has changed: then nothing is drawn. */
  const show = (value: Value) => {
    if (value === record.get()) return;
    if (JSON.stringify(value) !== JSON.stringify(record.get())) record.set(value);
  };

  const call = async (send: () => Promise<Value>) => {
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
      if (writes > 0) return;
      const mine = latest + 1;
      try {
        await call(read);
        if (mine >= oldest) failure.set(null);
      } catch (error) {
        if (mine >= oldest) failure.set(error);
      }
    },
    save(write) {
      writes += 1;
      oldest = latest + 1;
      return inTurn(async () => {
        try {
          const value = await write();
          oldest = latest + 1;
          show(value);
          return value;
        } finally {
          writes -= 1;
        }
      });
    },
  };
}
