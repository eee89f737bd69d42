import { StyleSheet, View } from "react-native";
import { Dot } from "../../../ui/Dot";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { LineIcon } from "../../../ui/LineIcon";
import { Text } from "../../../ui/text";
import { stan } from "./stan";

interface RoomMarkProps {
  label: string;
  tone: "live" | "failed" | "quiet";
  /** The path of a `LineIcon`. */
  icon?: string;
}

const DOTS = { live: stan.lime, failed: stan.danger, quiet: stan.ink };

/** How a live room stands, in a word. */
export const RoomMark = ({ label, tone, icon }: RoomMarkProps) => (
  <View
    accessible
    aria-label={label}
    style={[glowLook.badge, styles.mark, tone === "failed" && styles.failedMark]}
  >
    <Dot size={7} color={DOTS[tone]} />
    {icon && <LineIcon path={icon} size={16} color={stan.ink} />}
    <Text numberOfLines={2} style={[styles.label, tone === "failed" && styles.failed]}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  // On a narrow phone large letters take two lines, and no more room from what stands below.
  mark: {
    alignSelf: "flex-start",
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 32,
    paddingVertical: 1,
  },
  failedMark: { borderColor: `${stan.danger}9E` },
  label: { ...glowText.label, flexShrink: 1 },
  failed: { color: stan.danger },
});
