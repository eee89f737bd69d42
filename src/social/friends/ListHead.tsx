import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ChoiceChips } from "../../ui/glow/ChoiceChips";
import { Lede } from "../../ui/glow/Lede";
import { type FriendsTab, HEADS } from "./heads";

interface ListHeadProps {
  tab: FriendsTab;
  onChoose: (tab: FriendsTab) => void;
  /** How many requests wait for the user. */
  incoming: number;
  children?: ReactNode;
}

/** Leads from list to list. It scrolls along with them: above a keyboard there is little room. */
export function ListHead({ tab, onChoose, incoming, children }: ListHeadProps) {
  const tabs: { id: FriendsTab; label: string }[] = [
    { id: "friends", label: "Friends" },
    { id: "search", label: "Search" },
    { id: "requests", label: incoming > 0 ? `Requests · ${incoming}` : "Requests" },
  ];
  return (
    <View style={styles.head}>
      <Lede text={HEADS[tab].text} />
      <ChoiceChips wraps choices={tabs} chosen={tab} onChoose={onChoose} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ head: { gap: 12 } });
