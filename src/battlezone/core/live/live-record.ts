import { createStore, type Store } from "../../../platform/store";
import { createQueue } from "../../../services/queue";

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
}

export function createLiveRecord<Value>(
  first: Value,
  read: () => Promise<Value>,
): LiveRecord<Value> {
  const record = createStore(first);
  const failure = createStore<unknown>(null);
  const inTurn = createQueue();
  let writes = 0;
  let turn = 0;

  /** One and the same for as long as nothing has changed: then nothing is drawn. */
  const show = (value: Value) => {
    if (value === record.get()) return;
    if (JSON.stringify(value) !== JSON.stringify(record.get())) record.set(value);
  };

  return {
    record,
    failure,
    show,
    async refresh() {
      if (writes > 0) return;
      turn += 1;
      const mine = turn;
      const isLate = () => mine !== turn;
      try {
        const value = await read();
        if (isLate()) return;
        failure.set(null);
        show(value);
      } catch (error) {
        if (!isLate()) failure.set(error);
      }
    },
    save(write) {
      writes += 1;
      turn += 1;
      return inTurn(async () => {
        try {
          const value = await write();
          show(value);
          return value;
        } finally {
          writes -= 1;
        }
      });
    },
  };
}
