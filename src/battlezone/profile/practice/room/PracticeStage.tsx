import { type ReactNode, useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { ErrorNote } from "../../../../ui/glow/ErrorNote";
import { GlowButton } from "../../../../ui/glow/GlowButton";
import { useHardwareBack } from "../../../../ui/hardware-back";
import { useLivePage } from "../../../../ui/live-pages";
import { useFightMedia } from "../../../core/fight-media";
import { RoomMark } from "../../../core/look/RoomMark";
import { useLiveRoom } from "../../../live-video/use-live-room";
import { ZoneRoom } from "../../../live-video/ZoneRoom";
import { SoloStage } from "../../../stages/SoloStage";
import { StageDock } from "../../../stages/StageDock";
import { StageTools } from "../../../stages/StageTools";
import { StageTop, stageTopRoom } from "../../../stages/StageTop";
import { StageArea } from "../../../stages/stage-measures";
import { type StageSeat, seatOf } from "../../../stages/stage-seat";
import { practiceToken } from "../practice-client";
import { practiceTitle } from "../practice-rules";
import type { Run } from "./use-run";

interface PracticeStageProps {
  run: Run;
  /** What the header shows of the run's clock. */
  clock: string;
  /** Stands beside the camera's button. */
  lamp?: ReactNode;
  /** Lies over the picture of the user. */
  overlayOf?: (seat: StageSeat) => ReactNode;
  /** The coach's word. */
  call?: ReactNode;
  score: ReactNode;
  /** The game's own lines, under the score. */
  children: ReactNode;
  /** Called once, as the user begins. */
  onBegin: () => void;
}

/** Somebody alone before their camera, with what a game shows of them. */
export function PracticeStage({
  run: opened,
  clock,
  score,
  children,
  ...game
}: PracticeStageProps) {
  const { session, run, isPlaying, isLeaving, leave } = opened;
  const { grants } = useFightMedia();
  const room = useLiveRoom(() => practiceToken(session, run.id));
  const seat = seatOf("You", { identity: "", is_you: true }, room.tiles);
  const hasEnded = run.phase === "ended";
  const hasBegun = useRef(false);
  const begin = useEffectEvent(() => {
    if (!hasBegun.current) game.onBegin();
    hasBegun.current = true;
  });
  useEffect(() => {
    if (isPlaying) begin();
  }, [isPlaying]);
  useHardwareBack(leave);
  useLivePage(!hasEnded);

  return (
    <ZoneRoom
      room={room}
      isActive={grants.camera && !isLeaving && !hasEnded}
      isBack={opened.isBack}
      mic={false}
      camera={grants.camera}
    >
      <StageArea>
        <View style={styles.page}>
          <SoloStage isPlain seat={seat} overlay={seat.track && game.overlayOf?.(seat)}>
            <StageTools camera={isLeaving ? undefined : room.camera}>{game.lamp}</StageTools>
          </SoloStage>
          <StageTop
            title={practiceTitle(run.fight_type)}
            leaveLabel="Leave practice"
            isLeaving={isLeaving}
            isHeld={isLeaving}
            onLeave={leave}
            mark={<RoomMark label={clock} tone="live" />}
            style={stageTopRoom}
          />
          <StageDock call={game.call} score={score}>
            <ErrorNote error={room.error} />
            {room.status.connecting && !isLeaving && <RoomMark label="Opening" tone="quiet" />}
            {opened.needsGoOn ? (
              <GlowButton large tone="bright" label="Go on" onPress={opened.goOn} />
            ) : (
              children
            )}
          </StageDock>
        </View>
      </StageArea>
    </ZoneRoom>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
