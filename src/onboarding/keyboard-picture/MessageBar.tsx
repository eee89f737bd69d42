/*
 * Draws the chat's message bar with a half-typed draft in it. The field is a plain View around a
 * text and not an input, so it can't be focused or typed in; the draft is the fixed one of
 * KEYBOARD_DEMO.
 */
import { StyleSheet, View } from "react-native";
import { fromLeft } from "../../platform/drawing/from-left";
import { homeOnGlow } from "../../ui/glow/glow";
import { LineIcon } from "../../ui/LineIcon";
import { geometry } from "../../ui/look/metrics";
import { KEYBOARD_DEMO } from "./keyboard-demo";
import { keyboardLook } from "./keyboard-look";
import { PictureText } from "./PictureText";
import { pictureIcons } from "./picture-icons";

export function MessageBar() {
  // One ink serves the three icons and the draft alike.
  const { ink } = homeOnGlow;
  return (
    <View style={styles.bar}>
      <LineIcon path={pictureIcons.plus} size={22} color={ink} />
      <View style={[styles.field, fromLeft()]}>
        <PictureText text={KEYBOARD_DEMO.draft} size={14} color={ink} weight="400" />
        <View style={styles.caret} />
      </View>
      <LineIcon path={pictureIcons.camera} size={22} color={ink} />
      <LineIcon path={pictureIcons.mic} size={22} color={ink} />
    </View>
  );
}

/**
 * The caret is a narrow view placed after the draft, so it stands where the text ends. The field
 * names no flexDirection, and React Native stacks children by default, so having the caret beside
 * the draft rests on fromLeft().
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: homeOnGlow.line,
  },
  field: {
    flex: 1,
    alignItems: "center",
    gap: 1,
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: geometry.fieldRadius,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  caret: { width: 2, height: 17, backgroundColor: keyboardLook.returnKey },
});
