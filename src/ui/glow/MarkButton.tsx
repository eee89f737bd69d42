import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { CalmButton } from "../CalmButton";
import { homeLook } from "../look/home-look";
import { homeOnGlow } from "./glow";

interface MarkButtonProps extends Omit<ComponentProps<typeof CalmButton>, "style"> {
  "aria-label": string;
  /** What it stands for is done, or open. */
  isOn: boolean;
}

/** A mark to press under a message, with an outline while it is on. */
export const MarkButton = ({ isOn, ...props }: MarkButtonProps) => (
  <CalmButton
    isSwitch={props["aria-expanded"] === undefined}
    {...props}
    hitSlop={SLOP}
    style={[styles.button, isOn && styles.on]}
  />
);

/** At its sides stand others. */
const SLOP = { top: 6, right: 2, bottom: 6, left: 2 };

const styles = StyleSheet.create({
  button: {
    alignItems: "center",
    justifyContent: "center",
    minWidth: 40,
    minHeight: 32,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: "transparent",
    backgroundColor: homeOnGlow.chip,
  },
  on: { borderColor: homeLook.coral },
});
