import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { fromLeft } from "../../platform/drawing/from-left";
import { LineIcon } from "../../ui/LineIcon";
import { KEYBOARD_DEMO } from "./keyboard-demo";
import { keyboardKeyShadow, keyboardLook } from "./keyboard-look";
import { PictureText } from "./PictureText";
import { pictureIcons } from "./picture-icons";

export function KeyboardKeys() {
  const row = [styles.row, fromLeft()];
  return (
    <View style={styles.keys}>
      <View style={row}>
        <Letters of="QWERTYUIOP" />
      </View>
      <View style={[row, styles.inset]}>
        <Letters of="ASDFGHJKL" />
      </View>
      <View style={row}>
        <IconKey icon="shift" width={40} />
        <Letters of="ZXCVBNM" />
        <IconKey icon="delete" width={40} />
      </View>
      <View style={row}>
        <Key color={keyboardLook.quietKey} width={38}>
          <PictureText text="123" size={12} color={keyboardLook.white} />
        </Key>
        <IconKey icon="globe" width={32} />
        <SpaceBar />
        <Key color={keyboardLook.returnKey} width={54}>
          <PictureText text="return" size={12} color={keyboardLook.white} />
        </Key>
        <IconKey icon="mic" width={32} />
      </View>
    </View>
  );
}

function Letters({ of: letters }: { of: string }) {
  return [...letters].map((letter) => (
    <Key key={letter} color={keyboardLook.key}>
      <PictureText text={letter} size={16} color={keyboardLook.white} weight="400" />
    </Key>
  ));
}

function IconKey({ icon, width }: { icon: keyof typeof pictureIcons; width: number }) {
  return (
    <Key color={keyboardLook.quietKey} width={width}>
      <LineIcon path={pictureIcons[icon]} size={18} color={keyboardLook.white} />
    </Key>
  );
}

function SpaceBar() {
  return (
    <Key color={keyboardLook.key}>
      <PictureText text="space" size={11} color={keyboardLook.white} weight="400" />
      <PictureText text="•" size={8} color={keyboardLook.white50} />
      <PictureText
        text={KEYBOARD_DEMO.spaceMark}
        size={8}
        color={keyboardLook.white50}
        numberOfLines={1}
        style={styles.spaceMark}
      />
    </Key>
  );
}

interface KeyProps {
  color: string;
  /** A key without one shares what its row has left. */
  width?: number;
  children: ReactNode;
}

function Key({ color, width, children }: KeyProps) {
  return (
    <View style={[styles.key, { backgroundColor: color }, width ? { width } : styles.wide]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  keys: { gap: 8, paddingHorizontal: 4 },
  row: { gap: 5 },
  inset: { paddingHorizontal: 16 },
  key: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 3,
    height: 40,
    borderRadius: 6,
    ...keyboardKeyShadow,
  },
  wide: { flex: 1 },
  spaceMark: { flexShrink: 1, textTransform: "uppercase" },
});
