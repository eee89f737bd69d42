import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { LineIcon } from "../../ui/LineIcon";
import { homeUiFace } from "../../ui/look/home-look";
import { geometry } from "../../ui/look/metrics";
import { Text } from "../../ui/text";
import { ACCESS_PRIVACY_BODY, ACCESS_PRIVACY_TITLE } from "./access-copy";

const PADLOCK = "M7 11V8a5 5 0 0 1 10 0v3M6 11h12v9H6zM12 14.5v2";

export function PrivacyBox() {
  return (
    <View style={styles.box}>
      <LineIcon path={PADLOCK} size={22} color={homeOnGlow.ink} />
      <View style={styles.words}>
        <Text style={styles.title}>{ACCESS_PRIVACY_TITLE}</Text>
        <Text style={styles.body}>{ACCESS_PRIVACY_BODY}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: geometry.cardRadius,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.chip,
  },
  words: { flex: 1, gap: 4 },
  title: {
    ...homeUiFace(),
    fontSize: 13,
    lineHeight: 18,
    letterSpacing: 0.6,
    textTransform: "uppercase",
    color: homeOnGlow.ink,
  },
  body: { fontSize: 14, lineHeight: 19, color: homeOnGlow.muted },
});
