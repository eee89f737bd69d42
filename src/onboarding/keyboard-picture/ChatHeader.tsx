import { Image, StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { LineIcon } from "../../ui/LineIcon";
import { geometry } from "../../ui/look/metrics";
import { KEYBOARD_DEMO } from "./keyboard-demo";
import { keyboardLook } from "./keyboard-look";
import { PictureText } from "./PictureText";
import { pictureIcons } from "./picture-icons";

const { ink, muted } = homeOnGlow;

export function ChatHeader() {
  return (
    <View style={styles.header}>
      <LineIcon path={pictureIcons.back} size={20} color={ink} />
      <PictureText text={KEYBOARD_DEMO.backCount} size={14} color={ink} />
      <View style={styles.ring}>
        <Image source={KEYBOARD_DEMO.avatar} style={styles.avatar} />
      </View>
      <View style={styles.peer}>
        <PictureText text={KEYBOARD_DEMO.peer} size={15} color={ink} />
        <View style={styles.status}>
          <View style={styles.dot} />
          <PictureText text={KEYBOARD_DEMO.peerStatus} size={11} color={muted} weight="400" />
        </View>
      </View>
      <LineIcon path={pictureIcons.video} size={22} color={ink} />
      <LineIcon path={pictureIcons.call} size={20} color={ink} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: homeOnGlow.line,
  },
  ring: {
    width: 36,
    height: 36,
    padding: 2,
    borderWidth: 1,
    borderRadius: geometry.roundRadius,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  avatar: { width: "100%", height: "100%", borderRadius: geometry.roundRadius },
  peer: { flex: 1 },
  status: { flexDirection: "row", alignItems: "center", gap: 4 },
  dot: {
    width: 5,
    height: 5,
    borderRadius: geometry.roundRadius,
    backgroundColor: keyboardLook.onDevice,
  },
});
