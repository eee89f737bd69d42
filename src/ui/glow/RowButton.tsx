import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { endRow, useEnding } from "../settled-rows";
import { Text } from "../text";
import { GlowButton } from "./GlowButton";
import { glowText } from "./glow-look";

type RowButtonProps = Omit<ComponentProps<typeof GlowButton>, "onPress"> & {
  /** What the row is about, as its list has it. */
  row: object;
} & (Ending | { done?: undefined; onPress: () => void });

interface Ending {
  /** Stands in place of the row's buttons once this one has done its work; missing where the row goes on. */
  done: string | undefined;
  /** Tells whether it was done, as `save` does. */
  onPress: () => Promise<boolean>;
}

/** A button of a row that the user can be done with, like an invitation. */
export function RowButton({ row, ...button }: RowButtonProps) {
  const ending = useEnding(row);
  const { done, onPress, ...props } = button;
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
      onPress={() => {
        if (done) void endRow(row, done, onPress());
        else void onPress();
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
