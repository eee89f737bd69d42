import { StyleSheet, View } from "react-native";
import { Dot } from "../Dot";
import { LineIcon } from "../LineIcon";
import { homeLook } from "../look/home-look";
import { Text } from "../text";
import { homeOnGlow } from "./glow";
import { glowLook, glowText } from "./glow-look";

interface CountedHeadingProps {
  title: string;
  /** How much there is, as a number or in words; 0 isn't told. */
  count?: number | string;
  icon?: string;
}

/** Names a list on the glow, and tells how long it is unless it is empty. */
export function CountedHeading({ title, count = 0, icon }: CountedHeadingProps) {
  return (
    <View style={styles.line}>
      <View style={styles.heading}>
        {icon && <LineIcon path={icon} size={16} color={homeOnGlow.muted} />}
        <Text role="heading" style={[glowText.label, glowText.capitals, styles.title]}>
          {title}
        </Text>
        {count !== 0 && (
          <>
            <Dot color={homeLook.emerald} />
            <Text style={glowText.caption}>{count}</Text>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexShrink: 1 },
  heading: { ...glowLook.row, ...glowLook.tag, flexShrink: 1 },
  title: { flexShrink: 1 },
});
