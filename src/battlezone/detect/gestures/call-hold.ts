import { rulesFrom } from "../rule-text";
import { HOLD_TEXT, type HoldState } from "../take-hold";

interface CallRules {
  /** The called shape, rock or paper, shown and held. Scissors cannot be called. */
  runCallHold(
    state: HoldState | null,
    sample: { now: number; shape: string; wanted: string },
  ): { state: HoldState; held: boolean; shape: string };
}

export const CALL_LIB = `${HOLD_TEXT}
function runCallHold(state, sample) {
  var callable = sample.wanted === "rock" || sample.wanted === "paper";
  var on = callable && sample.shape === sample.wanted;
  var hold = takeHold(state, sample.now, on);
  return { state: hold.state, held: hold.held, shape: on ? sample.wanted : "" };
}
`;

export const { runCallHold } = rulesFrom<CallRules>(CALL_LIB, ["runCallHold"]);
