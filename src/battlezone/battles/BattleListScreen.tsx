import { useState } from "react";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { RadioChips } from "../../ui/glow/RadioChips";
import { useNow } from "../../ui/use-now";
import type { Battle } from "../core/clients/battles-client";
import { RoomMark } from "../core/look/RoomMark";
import { StageBlank } from "../core/look/StageBlank";
import { StageFailed } from "../core/look/StageFailed";
import { ZoneGuide } from "../core/tutorials/ZoneGuide";
import { BattleCard } from "./BattleCard";
import { fightTabs } from "./fight-tabs";
import { isInFightWindow } from "./fight-window";
import { isFighter } from "./stage/fight-facts";

interface BattleListScreenProps {
  /** Missing until they have come once. */
  battles?: readonly Battle[];
  /** Why they didn't come the last time, if who sees these is to know; else "". */
  errorBelow: (shown: readonly Battle[]) => string;
  onReload: () => Promise<unknown>;
  /** The fight that is being opened; "" for none. */
  busyId: string;
  /** Why one couldn't be opened. */
  openError: string;
  onWatch: (battle: Battle) => void;
}

/** The public fights: what is on, the last hours, and the days to come. */
export function BattleListScreen({ battles, ...props }: BattleListScreenProps) {
  const { errorBelow, openError, onReload } = props;
  if (battles) return <Fights {...props} battles={battles} />;
  const error = errorBelow([]);
  if (error) {
    return (
      <StageFailed title="Fights did not load" error={openError || error} onTryAgain={onReload} />
    );
  }
  return <DsLoadingWheel onGlow label="Loading fights" />;
}

function Fights(props: BattleListScreenProps & { battles: readonly Battle[] }) {
  const { battles, errorBelow, onReload, busyId, openError, onWatch } = props;
  const [chosen, setChosen] = useState("live");
  const now = useNow();
  const tabs = fightTabs(now);
  // The day that was chosen may have passed.
  const tab = tabs.find(({ id }) => id === chosen) ?? tabs[0];
  const shown = battles
    .filter((battle) => isInFightWindow(battle, tab.id, now))
    // Where the user fights they are waited for.
    .sort((one, other) => Number(isFighter(other)) - Number(isFighter(one)));
  return (
    <PagedScroll
      pages={{
        items: shown,
        errorBelow,
        isFirstLoad: false,
        reload: onReload,
      }}
      complaint={openError}
      header={
        <>
          <ZoneGuide>
            <RadioChips
              row="scrolling"
              label="Which fights"
              choices={tabs.map(({ id, label }) => ({ value: id, label }))}
              chosen={tab.id}
              onChoose={setChosen}
            />
          </ZoneGuide>
          {shown.length > 0 && <RoomMark label={`${shown.length} on`} tone="live" />}
        </>
      }
      empty={<StageBlank mark="quiet" {...tab.empty} />}
    >
      {(battle) => (
        <BattleCard
          battle={battle}
          isBusy={battle.id === busyId}
          isClosed={busyId !== ""}
          onWatch={onWatch}
        />
      )}
    </PagedScroll>
  );
}
