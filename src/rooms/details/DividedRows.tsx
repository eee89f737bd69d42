import { Children, isValidElement, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";

/** Rows of a card, with a thin rule between them. */
export const DividedRows = ({ children }: { children: ReactNode }) => (
  <View>
    {Children.toArray(children).map((row, place) => (
      <View key={isValidElement(row) ? row.key : place} style={place > 0 && styles.ruled}>
        {row}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: homeOnGlow.line },
});
