import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ChoiceChips } from "../../ui/glow/ChoiceChips";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import type { Pages } from "../../ui/glow/pages";
import type { Battle } from "../core/clients/battles-client";
import { RoomMark } from "../core/look/RoomMark";
import { BattleCard } from "./BattleCard";
import { fightTabs } from "./fight-tabs";
import { isInFightWindow } from "./fight-window";

interface BattleListScreenProps {
  battles: Pages<Battle>;
  /** The fight that is being opened; "" for none. */
  busyId: string;
  /** Why one couldn't be opened. */
  openError: string;
  onWatch: (battle: Battle) => void;
}

/** The public fights: what is on, the last hours, and the days to come. */
export function BattleListScreen({ battles, busyId, openError, onWatch }: BattleListScreenProps) {
  const [chosen, setChosen] = useState("live");
  const tabs = fightTabs();
  // The day that was chosen may have passed.
  const tab = tabs.find(({ id }) => id === chosen) ?? tabs[0];
  const shown = battles.items.filter((battle) => isInFightWindow(battle, tab.id));
  return (
    <>
      <View style={styles.tabs}>
        <ChoiceChips choices={tabs} chosen={tab.id} onChoose={setChosen} />
        <ErrorNote error={openError} />
      </View>
      <PagedScroll
        // Each day is read from its top.
        key={tab.id}
        pages={{ ...battles, items: shown }}
        loadingLabel="Loading fights"
        header={
          shown.length > 0 ? <RoomMark label={`${shown.length} on`} tone="live" /> : undefined
        }
        empty={<EmptyNote {...tab.empty} />}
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
    </>
  );
}

const styles = StyleSheet.create({ tabs: { gap: 12, paddingHorizontal: 20, paddingBottom: 8 } });
