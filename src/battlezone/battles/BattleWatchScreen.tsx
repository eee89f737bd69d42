import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { answerOrAgain } from "../../services/answer-or-look";
import type { Session } from "../../services/http/session";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { useLivePage } from "../../ui/live-pages";
import { useOnScreen } from "../../ui/on-screen";
import { isolated } from "../../words/isolated";
import { battleToken, reportBattle } from "../core/clients/battles-client";
import { fightLabel } from "../core/lifts";
import { SlideCover } from "../core/look/SlideCover";
import { ZoneReport } from "../core/look/ZoneReport";
import { GameStartTutorial } from "../core/tutorials/GameStartTutorial";
import { createSight } from "../detect/detection";
import { useLiveRoom } from "../live-video/use-live-room";
import { ZoneRoom } from "../live-video/ZoneRoom";
import { RoomSound } from "../stages/RoomSound";
import { StageDock } from "../stages/StageDock";
import { StageArea } from "../stages/stage-measures";
import { useOwnCount } from "../stages/use-own-count";
import { BattleChat } from "./chat/BattleChat";
import type { LiveFight } from "./live-fight";
import { BattleHereScreen } from "./people/BattleHereScreen";
import { RaiseSheet } from "./raise/RaiseSheet";
import { CueLine } from "./stage/CueLine";
import { EndedFight } from "./stage/EndedFight";
import { FightCall } from "./stage/FightCall";
import { FightHeader } from "./stage/FightHeader";
import { FightPictures } from "./stage/FightPictures";
import { FightScore } from "./stage/FightScore";
import { FightWatch } from "./stage/FightWatch";
import { countOfYou, isFighter } from "./stage/fight-facts";
import { LeftNote } from "./stage/LeftNote";
import { RejectButton } from "./stage/RejectButton";
import { useEntry } from "./stage/use-entry";
import { useFight } from "./stage/use-fight";
import { useFightActs } from "./stage/use-fight-acts";
import { useStageMedia } from "./stage/use-stage-media";
import { WatchHeader } from "./stage/WatchHeader";

interface BattleWatchScreenProps {
  session: Session;
  live: LiveFight;
  onBack: () => void;
  /** The server shows the fight no more: somebody else has called it off, mostly. */
  onRefused: (refusal: unknown) => void;
}

/** A fight: who fights is seen, heard and counted, and everybody else watches. */
export function BattleWatchScreen({ session, live, onBack, onRefused }: BattleWatchScreenProps) {
  const { grants, isRejecting, reject } = useFightActs(session, live, onBack);
  const battle = useFight(live, isRejecting ? onBack : onRefused);
  const { id, fight } = battle;
  const hasEnded = battle.status === "ended";
  const isSettled = hasEnded || fight.phase === "settled";
  useLivePage(!hasEnded);

  const entryError = useEntry(session, live, battle);
  const room = useLiveRoom(() => battleToken(session, id));
  const media = useStageMedia(battle);
  const { count, addRep } = useOwnCount(countOfYou(battle));
  const [sight] = useState(createSight);

  const isOnScreen = useOnScreen();
  // Nothing counts before the guide to the lift is closed.
  const [isExplained, setExplained] = useState(false);
  const [cover, setCover] = useState<"people" | "raise" | null>(null);
  const closeCover = () => setCover(null);

  return (
    <ZoneRoom
      room={room}
      isActive={!hasEnded && battle.you_are_inside && !isRejecting}
      isBack={media.isBack}
      mic={media.mic.isOn}
      camera={media.hasCamera}
      onMicFailed={media.mic.close}
    >
      <SlideCover
        cover={
          cover === "people" ? (
            <BattleHereScreen battle={battle} grants={grants} onClose={closeCover} />
          ) : null
        }
      >
        <StageArea>
          {hasEnded ? (
            <WatchHeader
              title={`${isolated(battle.challenger_name)} · ${isolated(battle.opponent_name)}`}
              section={fightLabel(battle.fight_type)}
              onBack={onBack}
            />
          ) : (
            <>
              <FightPictures
                battle={battle}
                tiles={room.tiles}
                sight={sight}
                mic={media.isResting ? undefined : media.mic}
                camera={media.hasCamera ? room.camera : undefined}
              />
              <FightHeader battle={battle} onLeave={onBack} onPeople={() => setCover("people")} />
            </>
          )}
          {/* One for both views: what was written in it survives the fight's end. */}
          <View style={styles.report}>
            <ZoneReport
              onSend={(reason, note) =>
                answerOrAgain(() => reportBattle(session, id, reason, note))
              }
            />
          </View>
          {hasEnded && <EndedFight battle={battle} />}
          {!isSettled && (
            <StageDock
              call={isFighter(battle) && <FightCall sight={sight} fightType={battle.fight_type} />}
              score={<FightScore battle={battle} count={count} sight={sight} />}
            >
              {/* What comes and goes by itself stands above what mustn't move: a finger may be on its way there. */}
              {isExplained && !isRejecting && (
                <FightWatch
                  {...{ session, battle, live, sight }}
                  isFilmed={!media.isResting}
                  onCounted={addRep}
                />
              )}
              <ErrorNote error={entryError} />
              <ErrorNote error={room.error} />
              <ErrorNote error={grants.error} />
              <RoomSound status={room.status} onHear={room.visit.hear} />
              <LeftNote battle={battle} />
              {media.isResting ? (
                <GlowButton large tone="bright" label="Go on" onPress={media.goOn} />
              ) : (
                <CueLine battle={battle} sight={sight} />
              )}
              <RejectButton
                battle={battle}
                isBusy={isRejecting}
                disabled={grants.busyKey !== ""}
                onPress={reject}
              />
              {battle.you_are_inside && (
                <BattleChat
                  {...{ session, battle, grants }}
                  onRaise={fight.phase === "live" ? () => setCover("raise") : undefined}
                />
              )}
            </StageDock>
          )}
          {isOnScreen && !isSettled && !isExplained && (
            <GameStartTutorial gameId={battle.fight_type} onDone={() => setExplained(true)} />
          )}
          {!isSettled && (
            <RaiseSheet {...{ session, live }} isOpen={cover === "raise"} onClose={closeCover} />
          )}
        </StageArea>
      </SlideCover>
    </ZoneRoom>
  );
}

const styles = StyleSheet.create({
  report: { alignItems: "flex-end", paddingHorizontal: 12 },
});
