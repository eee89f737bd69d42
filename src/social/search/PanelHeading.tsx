import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

interface PanelHeadingProps {
  title: string;
  /** How much there is of it, in words. */
  amount?: string;
  icon?: string;
}

/** Names a part of what the search offers before anything is typed. */
export const PanelHeading = ({ title, amount, icon }: PanelHeadingProps) => (
  <View style={styles.line}>
    <View style={styles.heading}>
      {icon && <LineIcon path={icon} size={16} color={homeOnGlow.muted} />}
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {amount && <Text style={glowText.caption}>{amount}</Text>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexShrink: 1 },
  heading: { ...glowLook.row, ...glowLook.tag, flexShrink: 1 },
  title: { ...glowText.label, flexShrink: 1, letterSpacing: 0.6 },
});
