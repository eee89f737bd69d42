import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useStore } from "../../../platform/store";
import { useSeen } from "../../../ui/user-here";
import { createLiveRecord, type LiveRecord } from "./live-record";

/** A live record for as long as its screen shows. */
export function useLiveRecord<Value, Read extends Value = Value>(
  first: Value,
  read: () => Promise<Read>,
  every: (record: Value) => number | null,
): LiveRecord<Value, Read> & { value: Value } {
  const latestRead = useEffectEvent(read);
  const [live] = useState(() => createLiveRecord(first, () => latestRead()));
  return { ...live, value: useLiveValue(live, every) };
}

/** A server that fails is asked less and less, down to as seldom as that. */
const LONGEST_REST_MS = 5000;

/**
 * What a live record tells while a screen shows it: it is read at once, then again and again, `every` so
 * many milliseconds by what it says; null for never. Out of sight, and while the app is away, nothing is
 * asked.
 */
export function useLiveValue<Value>(
  live: LiveRecord<Value>,
  every: (record: Value) => number | null,
): Value {
  const value = useStore(live.record);
  const isSeen = useSeen();
  const pause = every(value);

  /** An answer that only changes the pause asks for no other one. */
  const isRead = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: who comes to another record, or back, reads at once
  useEffect(
    () => () => {
      isRead.current = false;
    },
    [live, isSeen],
  );
  useEffect(() => {
    if (!isSeen || pause === null) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let rest = pause;
    let isOver = false;
    const poll = async () => {
      await live.refresh();
      const hasFailed = live.failure.get() !== null;
      if (!isOver) timer = setTimeout(poll, hasFailed ? rest : pause);
      rest = hasFailed ? Math.max(pause, Math.min(2 * rest, LONGEST_REST_MS)) : pause;
    };
    if (isRead.current) timer = setTimeout(poll, pause);
    else void poll();
    isRead.current = true;
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [live, isSeen, pause]);

  return value;
}
