import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { endingOf, pressInRow } from "../settled-rows";
import { Text } from "../text";
import { GlowButton } from "./GlowButton";
import { glowText } from "./glow-look";

interface RowButtonProps extends ComponentProps<typeof GlowButton> {
  /** What the row is about, as its list has it. */
  row: object;
  /** Stands in place of the row's buttons once this one has done its work; missing where the row goes on. */
  done?: string;
}

/** A button of a row that the user can be done with, like an invitation. */
export function RowButton({ row, done, onPress, ...props }: RowButtonProps) {
  const ending = endingOf(row);
  if (ending) {
    return (
      <View style={styles.place}>
        {/* Unseen it still keeps its room: the next row stays where it is. */}
        <GlowButton {...props} aria-hidden disabled style={[props.style, styles.unseen]} />
        {ending === done && (
          <View style={styles.ending}>
            <View style={props.style}>
              <Text style={glowText.label}>{done}</Text>
            </View>
          </View>
        )}
      </View>
    );
  }
  return (
    <GlowButton
      {...props}
      onPress={(event) => {
        if (done) pressInRow(row, done, () => onPress?.(event));
        else onPress?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({
  // In a row of its own the word may get wider than the button was: a phone would break it.
  place: { flexDirection: "row" },
  unseen: { opacity: 0 },
  ending: {
    position: "absolute",
    top: 0,
    bottom: 0,
    start: 0,
    minWidth: "100%",
    alignItems: "center",
    justifyContent: "center",
  },
});
