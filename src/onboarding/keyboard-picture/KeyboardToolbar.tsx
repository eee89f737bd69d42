/*
 * Draws the pictured keyboard's top strip: brand, status, then a row of tools with one shown as
 * chosen. The words come from KEYBOARD_DEMO and the colours from keyboardLook. It keeps no state
 * and handles no presses, so the highlight is fixed by a constant.
 */
import { StyleSheet, View } from "react-native";
import { BrandMark } from "../../ui/BrandMark";
import { LineIcon } from "../../ui/LineIcon";
import { geometry } from "../../ui/look/metrics";
import { KEYBOARD_DEMO } from "./keyboard-demo";
import { keyboardLook } from "./keyboard-look";
import { PictureText } from "./PictureText";
import { pictureIcons } from "./picture-icons";

/**
 * Must equal one of KEYBOARD_DEMO.tools to the letter, or no tool gets highlighted.
 */
const ACTIVE_TOOL = "suggest";

export function KeyboardToolbar() {
  return (
    <View style={styles.bar}>
      <BrandMark size={20} />
      <PictureText
        text={KEYBOARD_DEMO.brand}
        size={11}
        color={keyboardLook.white}
        style={styles.capitals}
      />
      <PictureText text="•" size={11} color={keyboardLook.white50} />
      <View style={styles.dot} />
      <PictureText
        text={KEYBOARD_DEMO.status}
        size={9}
        color={keyboardLook.onDevice}
        numberOfLines={1}
        style={styles.status}
      />
      {KEYBOARD_DEMO.tools.map((tool) => {
        // Of "fix", "rewrite" and "suggest" only the last matches, so it gets black ink on a white
        // plate while the others get white70 and no plate. Ink and plate have to switch together,
        // as white ink would vanish on white.
        const isActive = tool === ACTIVE_TOOL;
        const ink = isActive ? keyboardLook.black : keyboardLook.white70;
        // The tool's word is its key, its label and the name of its icon, so a new tool needs an
        // entry in pictureIcons too.
        return (
          <View key={tool} style={[styles.tool, isActive && styles.active]}>
            <LineIcon path={pictureIcons[tool]} size={12} color={ink} />
            <PictureText text={tool} size={11} color={ink} />
          </View>
        );
      })}
    </View>
  );
}

/**
 * The status has flex: 1, so it takes the spare width and pushes the tools to the end of the bar.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 3, paddingHorizontal: 8 },
  capitals: { textTransform: "uppercase" },
  dot: {
    width: 5,
    height: 5,
    borderRadius: geometry.roundRadius,
    backgroundColor: keyboardLook.onDevice,
  },
  status: { flex: 1 },
  active: { backgroundColor: keyboardLook.white },
  tool: {
    flexDirection: "row",
    alignItems: "center",
    gap: 3,
    paddingHorizontal: 5,
    paddingVertical: 4,
    borderRadius: geometry.chipRadius,
  },
});
