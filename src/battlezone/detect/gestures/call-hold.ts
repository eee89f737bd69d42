import { type HoldState, takeHold } from "../take-hold";

/** The called shape, rock or paper, shown and held. Scissors cannot be called. */
export function runCallHold(
  state: HoldState | null,
  { now, shape, wanted }: { now: number; shape: string; wanted: string },
): { state: HoldState; held: boolean; shape: string } {
  const on = (wanted === "rock" || wanted === "paper") && shape === wanted;
  const hold = takeHold(state, now, on);
  return { state: hold.state, held: hold.held, shape: on ? wanted : "" };
}
