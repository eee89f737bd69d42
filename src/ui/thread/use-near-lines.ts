import { startTransition, useEffect, useLayoutEffect, useMemo, useRef, useState } from "react";
import { useSteady } from "../../platform/steady";
import { type LineId, nearLines, type ThreadLine, threadParts } from "./near-lines";
import type { Thread } from "./use-thread";

/** The parts that a thread is drawn as: its lines near the screen, and space for the others. */
export function useNearLines<Line extends ThreadLine>(
  { place, tell }: Thread,
  lines: readonly Line[],
  gap: number,
  openId: LineId | null,
) {
  const [heights] = useState(() => new Map<LineId, number>());
  const all = { lines, gap, heights };
  const drawn = useRef<ReadonlySet<LineId>>(new Set());
  const near = () => {
    const shown = place.get();
    return nearLines(all, drawn.current, shown, shown.isTyping ? shown.openId : null);
  };
  const [looks, setLooks] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new line shows with the drawing that brings it
  const next = useMemo(near, [lines, looks]);
  useLayoutEffect(() => {
    drawn.current = next;
  }, [next]);

  const { look } = useSteady({
    look() {
      // The phone goes on scrolling meanwhile.
      if (near() !== drawn.current) startTransition(() => setLooks((count) => count + 1));
    },
  });
  const [lookSoon] = useState(() => everyOtherFrame(look));
  useEffect(() => place.subscribe(lookSoon), [place, lookSoon]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: until none is missing
  useEffect(lookSoon, [next]);

  const newest = lines.at(-1);
  const isSending = newest?.onItsWay !== undefined;
  useLayoutEffect(() => {
    // Who writes wants to see it, wherever the thread stands.
    if (isSending) tell({ kind: "sent" });
  }, [tell, isSending]);
  const before = useRef(lines);
  useLayoutEffect(() => {
    const last = before.current.at(-1);
    const hasArrived = last?.onItsWay !== undefined && lines.length === before.current.length;
    before.current = lines;
    // One that was drawn before is the newest because others have gone.
    if (!newest || heights.has(newest.id)) return;
    // What has arrived takes the room that it had on its way.
    const height = hasArrived ? heights.get(last.id) : undefined;
    if (height === undefined) tell({ kind: "newer lines" });
    else heights.set(newest.id, height);
  }, [tell, heights, lines, newest]);
  useLayoutEffect(() => {
    if (openId === place.get().openId) return;
    tell({ kind: "opened", id: openId, height: heights.get(openId ?? "") ?? 0 });
  }, [place, tell, heights, openId]);

  const { measure } = useSteady({
    measure(id: LineId, top: number, height: number) {
      if (heights.get(id) === height) return;
      heights.set(id, height);
      lookSoon();
      tell({ kind: "line laid out", id, top, height });
    },
  });
  return { parts: threadParts(all, next), measure };
}

/** Leaves every other frame to showing what the one before has drawn. */
function everyOtherFrame(job: () => void): () => void {
  let isAsking = false;
  return () => {
    if (isAsking) return;
    isAsking = true;
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        isAsking = false;
        job();
      }),
    );
  };
}
