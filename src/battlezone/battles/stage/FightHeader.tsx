import { GlowButton } from "../../../ui/glow/GlowButton";
import { isolated } from "../../../words/isolated";
import type { Battle } from "../../core/clients/battles-client";
import { RoomMark } from "../../core/look/RoomMark";
import { hereLabel } from "../../core/look/zone-words";
import { useSecondsLeft } from "../../core/use-seconds-left";
import { StageTop, stageTopRoom } from "../../stages/StageTop";
import { headline } from "./fight-facts";
import { useStartClock } from "./use-start-clock";

interface FightHeaderProps {
  battle: Battle;
  onLeave: () => void;
  onPeople: () => void;
}

/** Over the pictures of a fight: where it stands, who is here, and the way out. */
export function FightHeader({ battle, onLeave, onPeople }: FightHeaderProps) {
  return (
    <StageTop
      title={`${isolated(battle.challenger_name)} · ${isolated(battle.opponent_name)}`}
      leaveLabel="Leave this battle"
      onLeave={onLeave}
      mark={<FightState battle={battle} />}
      style={stageTopRoom}
    >
      <GlowButton
        label={hereLabel(battle.people.length)}
        onPress={onPeople}
        style={{ paddingHorizontal: 8 }}
      />
    </StageTop>
  );
}

function FightState({ battle }: { battle: Battle }) {
  const { fight } = battle;
  const start = useStartClock(battle);
  const left = useSecondsLeft(fight.clock_ends_at, fight.clock_seconds, fight.phase === "live");
  return <RoomMark tone="live" label={headline(fight.phase, start, left)} />;
}
