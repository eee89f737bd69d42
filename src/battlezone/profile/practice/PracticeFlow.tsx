/*
 * Shows one page of practice at a time: the room of an open run, a loading wheel, an error page or
 * the picker. The state and the actions come from usePractice; this code chooses the page and
 * hands the actions down. A start from the picker leads through the hook to a run, which puts the
 * room in the picker's place, and leaving the room goes back through the hook.
 */
import { StyleSheet, View } from "react-native";
import type { Session } from "../../../services/http/session";
import { DsLoadingWheel } from "../../../ui/ds/DsLoadingWheel";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { glowLook } from "../../../ui/glow/glow-look";
import { useHardwareBack } from "../../../ui/hardware-back";
import { useOnScreen } from "../../../ui/on-screen";
import { useAnnounced } from "../../../ui/use-announced";
import { useAsking } from "../../../ui/use-asking";
import { ScreenSlide } from "../../core/look/ScreenSlide";
import { GameStartTutorial } from "../../core/tutorials/GameStartTutorial";
import { isPractisedGame } from "../../core/zone-games";
import { bestOf } from "./best-runs";
import { PracticePicker } from "./PracticePicker";
import type { PracticeKind } from "./practice-kinds";
import { FaceRoom } from "./room/FaceRoom";
import { LiftRoom } from "./room/LiftRoom";
import type { OpenedRun } from "./room/use-run";
import { usePractice } from "./use-practice";

interface PracticeFlowProps {
  session: Session;
  /** Begins at once; without it the user picks a lift. */
  kind?: PracticeKind;
  /**
   * Reached from the Back buttons and the phone's own back, and also handed to the hook, which can
   * end the visit by itself.
   */
  onClose: () => void;
}

/** Games before the camera, played alone. */
export function PracticeFlow({ session, kind, onClose }: PracticeFlowProps) {
  const practice = usePractice(session, kind, onClose);
  const { desk, run, isOpening, guide, error } = practice;
  const { isAsking, ask } = useAsking();
  // Empty while a retry is under way, so an error that comes back is a new text and not the old
  // one still standing.
  useAnnounced(isAsking ? "" : error && `Practice did not load. ${error}`);
  useHardwareBack(onClose);

  const isOnScreen = useOnScreen();
  // The order of the cases decides: an open run wins over loading and over an error, so a failed
  // read doesn't throw anybody out of a game. The run's id is the room's key, so another run gets
  // a fresh room and no count is carried over. That id is also left out of the best to beat, or
  // the run would compete with itself. The guide lies outside the slide, and so over whichever
  // page is there.
  return (
    <>
      <ScreenSlide routeKey={String(practice.moves)} direction={run ? "forward" : "back"}>
        {desk && run ? (
          <PracticeRoom
            key={run.id}
            session={session}
            run={run}
            toBeat={bestOf(session, desk, run.fight_type, run.id)}
            onLeave={practice.leave}
          />
        ) : isOpening ? (
          <DsLoadingWheel onGlow label="Loading practice" style={styles.middle} />
        ) : error || !desk ? (
          <View style={styles.middle}>
            <EmptyNote title="Practice did not load" text={error}>
              <View style={glowLook.row}>
                <GlowButton
                  tone="bright"
                  label="Try again"
                  busy={isAsking}
                  onPress={() => ask(practice.tryAgain)}
                />
                <GlowButton label="Back" onPress={onClose} />
              </View>
            </EmptyNote>
          </View>
        ) : (
          <PracticePicker
            desk={desk}
            errorBelow={practice.errorBelow}
            onReload={practice.reload}
            isStarting={practice.isStarting}
            error={practice.startError}
            onStart={practice.start}
            onBack={onClose}
          />
        )}
      </ScreenSlide>
      {isOnScreen && guide && <GameStartTutorial {...guide} />}
    </>
  );
}

/** One run of a game, alone before the camera. */
function PracticeRoom(props: OpenedRun) {
  // Taken out first so that the check narrows its type: FaceRoom gets a kind that is surely a face
  // game, and the lifts go to LiftRoom.
  const kind = props.run.fight_type;
  return isPractisedGame(kind) ? <FaceRoom {...props} kind={kind} /> : <LiftRoom {...props} />;
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: "center", padding: 20 },
});
