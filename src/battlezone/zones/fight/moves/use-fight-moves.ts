import { useRef, useState } from "react";
import { useSteady } from "../../../../platform/steady";
import { isRefusal } from "../../../../services/http/api-error";
import { failureText } from "../../../../services/http/failure-text";
import type { FrameReport, ZoneMatch } from "../../../core/clients/zone-fights-client";
import { useFightMedia } from "../../../core/fight-media";
import type { ZoneGame } from "../../../core/zone-game-table";
import {
  cameraFault,
  type DetectNote,
  freshGaugeHold,
  gaugeOf,
  NO_GRANT,
  useHeldLevels,
} from "../../../detect/detection";
import type { Seen } from "./FightReader";
import { faceEvents } from "./face-moves";
import { gameReader, startingCue } from "./game-reader";
import { createMoveSender } from "./move-sender";

const MIDDLE = freshGaugeHold().shown;

/** A fighter's own part in a fight: what their camera shows, and what of it goes to the server. */
export function useFightMoves(
  match: ZoneMatch,
  game: ZoneGame,
  send: (move: FrameReport) => Promise<unknown>,
) {
  const reader = gameReader(game, match.called_shape);
  const kind = reader?.kind ?? null;
  const [shown, setShown] = useState({ kind, cue: startingCue(reader) });
  if (shown.kind !== kind) setShown({ kind, cue: startingCue(reader) });
  const [isFaceIn, setFaceIn] = useState(false);
  const levels = useHeldLevels();
  const { grants } = useFightMedia();
  const [error, setError] = useState("");
  const thrownAt = useRef("");

  const latest = useSteady({ send });
  const [sendInTurn] = useState(() =>
    createMoveSender(async (move) => {
      try {
        await latest.send(move);
        setError("");
        return "arrived";
      } catch (failure) {
        // The same throw may go out again.
        thrownAt.current = "";
        setError(failureText(failure, "Could not send the move"));
        // A blink is over by then. All other moves are still seen, or mustn't count for a later moment.
        return kind === "face" && !isRefusal(failure) ? "lost" : "refused";
      }
    }),
  );

  const showCue = (cue: string) =>
    setShown((before) => (before.cue === cue ? before : { ...before, cue }));

  function onSeen({ cue, move, face }: Seen) {
    showCue(cue);
    if (face) {
      setFaceIn(face.inFrame);
      if (face.meters) levels.take(face.meters);
    }
    if (!move || match.status !== "live") return;
    if (game === "rps") {
      if (thrownAt.current === match.reveal_at) return;
      thrownAt.current = match.reveal_at;
    }
    sendInTurn(move);
  }

  /** What was seen last holds no longer. The server is told nothing: who isn't seen hasn't moved. */
  function onNote({ text }: DetectNote) {
    showCue(text);
    setFaceIn(false);
    levels.take(null);
  }

  // Where dials show how good the picture is, the cue line tells only what decides.
  const isGauged = gaugeOf(game) !== null;
  const isTold = !isGauged || faceEvents.includes(shown.cue) || cameraFault(shown.cue);
  return {
    reader,
    onSeen,
    onNote,
    /** Why the last move didn't arrive. */
    error,
    cue: grants.camera ? (isTold ? shown.cue : "") : NO_GRANT,
    levels: isGauged ? (levels.shown ?? MIDDLE) : null,
    /** Nobody can fight unseen. */
    canStart: grants.camera && (kind !== "face" || isFaceIn),
  };
}
