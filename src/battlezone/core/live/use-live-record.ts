import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useStore } from "../../../platform/store";
import { useOnScreen } from "../../../ui/on-screen";
import { useHere } from "../../../ui/user-here";
import { createLiveRecord, type LiveRecord } from "./live-record";

/** In how many milliseconds a record is read again, by what it says; null for never. */
type Pause<Value> = (record: Value) => number | null;

/** A live record for as long as its screen shows. */
export function useLiveRecord<Value, Read extends Value = Value>(
  first: Value,
  read: () => Promise<Read>,
  every: Pause<Value>,
  beneath?: Pause<Value>,
): LiveRecord<Value, Read> & { value: Value } {
  const latestRead = useEffectEvent(read);
  const [live] = useState(() => createLiveRecord(first, () => latestRead()));
  return { ...live, value: useLiveValue(live, every, beneath) };
}

/** A server that fails is asked less and less, down to as seldom as that. */
const LONGEST_REST_MS = 5000;

/**
 * What a live record tells while a screen shows it: it is read at once, then again and again. Out of sight nothing is
 * asked, but for what `beneath` asks while the user is on other pages of the app.
 */
export function useLiveValue<Value>(
  live: LiveRecord<Value>,
  every: Pause<Value>,
  beneath?: Pause<Value>,
): Value {
  const value = useStore(live.record);
  const isOnScreen = useOnScreen();
  const isHere = useHere();
  const pause = (isHere && (isOnScreen ? every : beneath)?.(value)) || null;

  /** The record that is being read: an answer that only changes the pause asks for no other one. */
  const followed = useRef<LiveRecord<Value>>(null);
  useEffect(() => {
    const isFollowed = followed.current === live;
    followed.current = pause === null ? null : live;
    if (pause === null) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let rest = pause;
    let isOver = false;
    const poll = async () => {
      await live.refresh();
      const hasFailed = live.failure.get() !== null;
      if (!isOver) timer = setTimeout(poll, hasFailed ? rest : pause);
      rest = hasFailed ? Math.max(pause, Math.min(2 * rest, LONGEST_REST_MS)) : pause;
    };
    if (isFollowed) timer = setTimeout(poll, pause);
    else void poll();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [live, pause]);

  return value;
}
