/*
 * Draws the row of suggestions as chips that scroll sideways: the primary one with a check mark,
 * the secondary ones after it, and a sliders icon at the end. The chips are plain views without
 * press handlers, so swiping is all they answer to.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { LineIcon } from "../../ui/LineIcon";
import { geometry } from "../../ui/look/metrics";
import { KEYBOARD_DEMO } from "./keyboard-demo";
import { keyboardChipShadow, keyboardLook } from "./keyboard-look";
import { PictureText } from "./PictureText";
import { pictureIcons } from "./picture-icons";

/** The one thing in the picture that moves: it can be swiped, as on the keyboard. */
export function PictureChips() {
  // The first secondary chip, at 0, is a little brighter (white90) than those after it (white70),
  // so the row fades with rank. The text is the key, so no two secondary suggestions may be the
  // same.
  return (
    <ScrollView
      horizontal
      // Browsers stop at whatever scrolls, though nothing in here is told to screen readers.
      tabIndex={-1}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.chips}
    >
      <View style={[styles.chip, styles.primary]}>
        <LineIcon path={pictureIcons.check} size={14} color={keyboardLook.black} />
        <PictureText text={KEYBOARD_DEMO.primarySuggestion} size={13} color={keyboardLook.black} />
      </View>
      {KEYBOARD_DEMO.secondarySuggestions.map((text, at) => (
        <View key={text} style={styles.chip}>
          <PictureText
            text={text}
            size={13}
            color={at === 0 ? keyboardLook.white90 : keyboardLook.white70}
          />
        </View>
      ))}
      <LineIcon path={pictureIcons.sliders} size={18} color={keyboardLook.white50} />
    </ScrollView>
  );
}

/**
 * The padding of chips belongs to the scrolled content, so it moves along with it. Primary
 * replaces the background of chip and has to come after it in the style list.
 */
const styles = StyleSheet.create({
  chips: { alignItems: "center", gap: 6, paddingHorizontal: 8, paddingVertical: 2 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderRadius: geometry.chipRadius,
    backgroundColor: keyboardLook.chip,
  },
  primary: { backgroundColor: keyboardLook.white, ...keyboardChipShadow },
});
