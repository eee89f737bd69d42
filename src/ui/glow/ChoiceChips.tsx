import { StyleSheet, View } from "react-native";
import { SideScroll } from "../SideScroll";
import { GlowButton } from "./GlowButton";

interface ChipChoice<Id> {
  id: Id;
  label: string;
  /** How many there are of it. */
  count?: number;
  emoji?: string;
  /** The path of a `LineIcon`. */
  icon?: string;
}

interface ChoiceChipsProps<Id> {
  choices: readonly ChipChoice<Id>[];
  chosen: Id;
  onChoose: (id: Id) => void;
  /** Keeps every chip in sight, where the others scroll sideways. */
  wraps?: boolean;
  pressScale?: number;
}

/** Chips of which one is chosen. */
export function ChoiceChips<Id extends string>({
  choices,
  chosen,
  onChoose,
  wraps,
  pressScale,
}: ChoiceChipsProps<Id>) {
  const chips = choices.map(({ id, label, count, emoji, icon }) => (
    <GlowButton
      key={id}
      label={[emoji, label, count].filter((part) => part !== undefined).join(" ")}
      aria-label={label}
      aria-valuetext={count === undefined ? undefined : `${count}`}
      aria-selected={id === chosen}
      tone={id === chosen ? "bright" : "quiet"}
      icon={icon}
      pressScale={pressScale}
      onPress={() => onChoose(id)}
    />
  ));
  if (wraps) return <View style={styles.wrapping}>{chips}</View>;
  return <SideScroll edge={PAGE_MARGIN}>{chips}</SideScroll>;
}

const PAGE_MARGIN = 20;

const styles = StyleSheet.create({
  wrapping: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
