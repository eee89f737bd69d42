import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { icons } from "../../../ui/icons";
import { LineIcon } from "../../../ui/LineIcon";
import { NewsText } from "../../../ui/NewsText";
import { stan } from "../../core/look/stan";

/** Why the last host can't leave, for as long as the way out rests. */
export const HostCue = () => (
  <View style={[glowLook.badge, glowLook.row, styles.cue]}>
    <LineIcon path={icons.person} size={18} color={stan.danger} />
    <NewsText role="status" style={[glowText.label, styles.words]}>
      Name a host, then you can leave.
    </NewsText>
  </View>
);

const styles = StyleSheet.create({
  cue: { alignSelf: "flex-start" },
  words: { flexShrink: 1 },
});
