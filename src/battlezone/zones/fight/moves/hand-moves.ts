import type { ZoneMatch } from "../../../core/clients/zone-fights-client";
import type { ZoneGame } from "../../../core/zone-game-table";
import {
  type HandFrame,
  runCallHold,
  runStatueStep,
  statuePoseOn,
} from "../../../detect/detection";
import { type ShapeMove, statueMove } from "./statue-move";

const SEEN: Record<string, string> = {
  rock: "Rock seen.",
  paper: "Paper seen.",
  scissors: "Scissors seen.",
};

const cueOf = ({ shape, issue }: HandFrame) => issue || (shape in SEEN ? "Hand locked." : "");

/** What a hand is to do, and when. */
interface HandTask extends Pick<ZoneMatch, "called_shape" | "reveal_at" | "closes_at"> {
  /** By the clock that the times above are of. */
  serverNow: number;
}

type HandMoves = (hand: HandFrame, now: number, task: HandTask) => ShapeMove;

/** What turns the frames of each hand game into its cue and its moves: a fresh one for each fight. */
export const HAND_GAMES = {
  draw: () => (hand) =>
    hand.shape === "paper"
      ? { cue: "Open palm seen.", shape: "palm" }
      : { cue: cueOf(hand), shape: null },
  rps: () => (hand, _, task) => ({
    cue: SEEN[hand.shape] ?? cueOf(hand),
    shape: dueThrow(hand, task),
  }),
  call() {
    let state: Parameters<typeof runCallHold>[0] = null;
    return (hand, now, { called_shape: wanted }) => {
      const call = runCallHold(state, { now, shape: hand.shape, wanted });
      state = call.state;
      const cue = (call.shape && SEEN[call.shape]) || cueOf(hand);
      return { cue, shape: call.held ? wanted : null };
    };
  },
  statue() {
    let state: Parameters<typeof runStatueStep>[0] = null;
    return (hand, now, { called_shape: called }) => {
      const pose = statuePoseOn(called, hand.shape, false);
      const statue = runStatueStep(state, { now, pose });
      state = statue.state;
      return statueMove(statue, called, pose ? "Hold the pose." : cueOf(hand));
    };
  },
} satisfies Partial<Record<ZoneGame, () => HandMoves>>;

/** Before a round closes, so that an empty throw still arrives. */
const LAST_CHANCE_MS = 250;

/** A round is thrown with the first clear shape after the count, and else with none. */
function dueThrow({ shape }: HandFrame, task: HandTask): string | null {
  const { reveal_at, closes_at, serverNow } = task;
  if (!(serverNow >= Date.parse(reveal_at))) return null;
  if (shape in SEEN) return shape;
  return serverNow >= Date.parse(closes_at) - LAST_CHANCE_MS ? "" : null;
}
