import { isPractisedGame } from "../../../core/zone-games";
import { FaceRoom } from "./FaceRoom";
import { LiftRoom } from "./LiftRoom";
import type { OpenedRun } from "./use-run";

/** One run of a game, alone before the camera. */
export function PracticeRoom(props: OpenedRun) {
  const kind = props.run.fight_type;
  return isPractisedGame(kind) ? <FaceRoom {...props} kind={kind} /> : <LiftRoom {...props} />;
}
