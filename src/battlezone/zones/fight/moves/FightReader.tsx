/*
 * Runs the detector that a game needs and turns its frames into what the fighter reads and what
 * the server may hear. The reader's `kind` picks one of three components, and each passes its
 * frames through a move function that it keeps for as long as it is mounted. Lengths of time are
 * measured by the steady clock, while the match's own moments are compared with the server's.
 * Notes skip the move function and go straight to `onNote`.
 */
import { useState } from "react";
import { serverNow } from "../../../../platform/server-clock";
import { steadyNow } from "../../../../platform/steady-clock";
import type { FrameReport, ZoneMatch } from "../../../core/clients/zone-fights-client";
import {
  type DetectNote,
  type FaceSignal,
  ZoneFaceLandmarker,
  ZoneHandGesture,
  ZonePoseLandmarker,
} from "../../../detect/detection";
import { BODY_GAMES } from "./body-moves";
import { createFaceMoves } from "./face-moves";
import type { GameReader } from "./game-reader";
import { HAND_GAMES } from "./hand-moves";
import type { ShapeMove } from "./statue-move";

/** What one frame of a fighter's camera means. */
export interface Seen {
  cue: string;
  /** For the server, while the fight is live. */
  move: FrameReport | null;
  /** Of face games. */
  face?: FaceSignal;
}

interface ReaderProps<Reader extends GameReader = GameReader> {
  reader: Reader;
  match: ZoneMatch;
  onSeen: (seen: Seen) => void;
  /** Hears why the camera sees nothing. */
  onNote: (note: DetectNote) => void;
}

type Of<Kind> = ReaderProps<Extract<GameReader, { kind: Kind }>>;

/** Watches a fighter through the camera, as their game needs it. It draws nothing. */
export function FightReader({ reader, ...rest }: ReaderProps) {
  // Each kind is a component of its own, so a statue fight that goes from "up" to "rock" starts a
  // new reader with fresh state.
  if (reader.kind === "face") return <FaceReader reader={reader} {...rest} />;
  if (reader.kind === "hand") return <HandReader reader={reader} {...rest} />;
  return <BodyReader reader={reader} {...rest} />;
}

function FaceReader({ reader: { game }, onSeen, onNote }: Of<"face">) {
  // Made once, because the function remembers what it told last; a new one at each draw would
  // forget that and report too often.
  const [movesOf] = useState(() => createFaceMoves(game));
  return (
    <ZoneFaceLandmarker
      isActive
      mode={game}
      onNote={onNote}
      onFrame={(face) => onSeen({ ...movesOf(face, steadyNow()), face })}
    />
  );
}

/**
 * Null sends nothing, but "" is still a move: a round of rps that closes without a clear shape is
 * thrown that way.
 */
const seenShape = ({ cue, shape }: ShapeMove): Seen => ({
  cue,
  move: shape === null ? null : { blink: false, in_frame: true, shape },
});

function HandReader({ reader: { game }, match, onSeen, onNote }: Of<"hand">) {
  const [movesOf] = useState(() => HAND_GAMES[game]());
  return (
    <ZoneHandGesture
      isActive
      onNote={onNote}
      onFrame={(hand) => {
        // Built anew for each frame, so that the kept move function learns of a newly called shape
        // or a new round.
        const task = { ...match, serverNow: serverNow() };
        onSeen(seenShape(movesOf(hand, steadyNow(), task)));
      }}
    />
  );
}

function BodyReader({ reader: { game }, match, onSeen, onNote }: Of<"body">) {
  const [movesOf] = useState(() => BODY_GAMES[game]());
  return (
    <ZonePoseLandmarker
      isActive
      onNote={onNote}
      onFrame={(body) => {
        // A `go_at` that can't be parsed gives NaN, and the comparison is then false: no "Go" yet.
        const isGo = serverNow() >= Date.parse(match.go_at);
        onSeen(seenShape(movesOf(body, steadyNow(), isGo)));
      }}
    />
  );
}
