import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Beneath } from "../../../platform/drawing/beneath";
import type { Store } from "../../../platform/store";
import { useArrivalAnnounced } from "../../../ui/use-announced";
import { bannerCopy } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import { liftGauge, PoseMarks, type PoseSight, ReadyLamp } from "../../detect/detection";
import type { CameraControl, VideoTile } from "../../live-video/live-room.types";
import { CameraStage } from "../../stages/CameraStage";
import { NameTag } from "../../stages/NameTag";
import { type StageMic, StageTools } from "../../stages/StageTools";
import { BESIDE_INSET, STAGE_EDGE, useStageTops } from "../../stages/stage-measures";
import { isFighter, isPublisher } from "./fight-facts";
import { ResultBlock } from "./ResultBlock";
import { stageSeats } from "./stage-seats";

interface FightPicturesProps {
  battle: Battle;
  tiles: readonly VideoTile[];
  sight: Store<PoseSight>;
  /** Left out for who can't be heard. */
  mic?: StageMic;
  /** Left out for who isn't seen. */
  camera?: CameraControl;
}

/** Both fighters, with what the coach sees in the user; in the end the result over them. */
export function FightPictures({ battle, tiles, sight, mic, camera }: FightPicturesProps) {
  const [isSwapped, setSwapped] = useState(false);
  const tops = useStageTops();
  const fights = isFighter(battle);
  const isOver = battle.fight.phase === "settled";
  useArrivalAnnounced(isOver ? bannerCopy(battle) : "");
  const seats = stageSeats(battle, tiles, isSwapped);
  const hasLamp = fights && liftGauge(battle.fight_type) && !isOver;
  const tools = (
    <StageTools mic={isPublisher(battle) ? mic : undefined} camera={camera}>
      {hasLamp && <ReadyLamp sight={sight} />}
    </StageTools>
  );
  return (
    <View style={StyleSheet.absoluteFill}>
      <Beneath isCovered={isOver}>
        <CameraStage
          {...seats}
          onSwap={isOver ? undefined : () => setSwapped(!isSwapped)}
          overlayOf={({ isYou, track, isMirrored }) =>
            fights && isYou && track && <PoseMarks sight={sight} isMirrored={isMirrored} />
          }
        >
          {!isOver && tools}
        </CameraStage>
      </Beneath>
      {isOver && (
        <View style={[styles.result, { paddingTop: tops.corner }]}>
          {/* The user is still seen and heard: their tools stay where they were. */}
          <View style={styles.corner}>
            <NameTag seat={seats.main} />
            {tools}
          </View>
          <ScrollView contentContainerStyle={styles.card}>
            <ResultBlock battle={battle} />
          </ScrollView>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  result: {
    ...StyleSheet.absoluteFill,
    paddingHorizontal: STAGE_EDGE,
    backgroundColor: "rgba(0,0,0,0.6)",
  },
  corner: { alignItems: "flex-start", gap: 8, marginRight: BESIDE_INSET - STAGE_EDGE },
  card: { flexGrow: 1, justifyContent: "center", paddingHorizontal: 8, paddingVertical: 12 },
});
