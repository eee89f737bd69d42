import type { ReactNode } from "react";
import { View } from "react-native";
import { DsLoadingWheel } from "../../src/ui/DsLoadingWheel";

export const dsSpecimens: { title: string; node: ReactNode }[] = [
  {
    title: "Loading: plain, without a label, as a card, over a whole parent",
    node: (
      <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 12 }}>
        <DsLoadingWheel />
        <DsLoadingWheel label="" />
        <DsLoadingWheel overlay label="Saving" />
        <View style={{ width: 180, height: 180 }}>
          <DsLoadingWheel blocking label="Loading app" />
        </View>
      </View>
    ),
  },
];
