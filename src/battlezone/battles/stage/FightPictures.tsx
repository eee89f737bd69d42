import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Store } from "../../../platform/store";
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
  const hasLamp = fights && liftGauge(battle.fight_type);
  return (
    <View style={StyleSheet.absoluteFill}>
      <CameraStage
        {...stageSeats(battle, tiles, isSwapped)}
        onSwap={() => setSwapped(!isSwapped)}
        overlayOf={({ isYou, track, isMirrored }) =>
          fights && isYou && track && <PoseMarks sight={sight} isMirrored={isMirrored} />
        }
      >
        <StageTools mic={isPublisher(battle) ? mic : undefined} camera={camera}>
          {hasLamp && <ReadyLamp sight={sight} />}
        </StageTools>
      </CameraStage>
      {fights && <PoseCall sight={sight} top={BELOW_INSET} hasLamp={hasLamp} />}
      {battle.fight.phase === "settled" && (
        <View style={styles.result}>
          <ResultBlock battle={battle} />
        </View>
      )}
    </View>
  );
}

const BELOW_INSET = 272;

const styles = StyleSheet.create({
  result: {
    ...StyleSheet.absoluteFill,
    justifyContent: "center",
    padding: 20,
    backgroundColor: "rgba(0,0,0,0.6)",
  },
});
