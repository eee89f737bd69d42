import { Children, isValidElement, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { Rows } from "../../ui/Rows";

/** Rows of a card, with a thin rule between them. */
export const DividedRows = ({ children }: { children: ReactNode }) => (
  <Rows>
    {Children.toArray(children).map((row, place) => (
      <View key={isValidElement(row) ? row.key : place} style={place > 0 && styles.ruled}>
        {row}
      </View>
    ))}
  </Rows>
);

const styles = StyleSheet.create({
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: homeOnGlow.line },
});
