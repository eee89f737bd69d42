import type { ReactElement } from "react";
import { View } from "react-native";
import { HOME_GLOW_CANVAS } from "../../src/ui/glow/glow";

interface CardsProps {
  /** Below each other, and not side by side. */
  list: boolean;
  children: ReactElement[];
}

/** Cards as a page lays them out. */
export const Cards = ({ list, children }: CardsProps) => (
  <View
    style={{
      flexDirection: list ? "column" : "row",
      flexWrap: list ? "nowrap" : "wrap",
      gap: 12,
      padding: 16,
      backgroundColor: HOME_GLOW_CANVAS,
    }}
  >
    {children.map((card) => (
      <View key={card.key} style={{ width: list ? "100%" : 164 }}>
        {card}
      </View>
    ))}
  </View>
);
