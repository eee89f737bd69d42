import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Beneath } from "../../../platform/drawing/beneath";
import type { Store } from "../../../platform/store";
import { useArrivalAnnounced } from "../../../ui/use-announced";
import { bannerCopy } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import { liftGauge, PoseCall, PoseMarks, type PoseSight, ReadyLamp } from "../../detect/detection";
import type { CameraControl, VideoTile } from "../../live-video/live-room.types";
import { CameraStage } from "../../stages/CameraStage";
import { StageTools } from "../../stages/StageTools";
import { isFighter, isPublisher } from "./fight-facts";
import { ResultBlock } from "./ResultBlock";
import { stageSeats } from "./stage-seats";

interface FightPicturesProps {
  battle: Battle;
  tiles: readonly VideoTile[];
  sight: Store<PoseSight>;
  mic: { isOn: boolean; toggle: () => void };
  /** Left out for who isn't seen. */
  camera?: CameraControl;
}

/** Both fighters, with what the coach sees in the user; in the end the result over them. */
export function FightPictures({ battle, tiles, sight, mic, camera }: FightPicturesProps) {
  const [isSwapped, setSwapped] = useState(false);
  const fights = isFighter(battle);
  const isOver = battle.fight.phase === "settled";
  useArrivalAnnounced(isOver ? bannerCopy(battle) : "");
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
          {...stageSeats(battle, tiles, isSwapped)}
          onSwap={() => setSwapped(!isSwapped)}
          overlayOf={({ isYou, track, isMirrored }) =>
            fights && isYou && track && <PoseMarks sight={sight} isMirrored={isMirrored} />
          }
        >
          {!isOver && tools}
        </CameraStage>
      </Beneath>
      {fights && <PoseCall sight={sight} fightType={battle.fight_type} top={BELOW_INSET} />}
      {isOver && (
        <View style={styles.result}>
          {/* The user is still seen and heard. */}
          {tools}
          <View style={styles.card}>
            <ResultBlock battle={battle} />
          </View>
        </View>
      )}
    </View>
  );
}

const BELOW_INSET = 272;

const styles = StyleSheet.create({
  result: {
    ...StyleSheet.absoluteFill,
    // Where the tools were before.
    paddingTop: 103,
    paddingHorizontal: 12,
    backgroundColor: "rgba(0,0,0,0.6)",
  },
  card: { flex: 1, justifyContent: "center", paddingHorizontal: 8, paddingVertical: 12 },
});
