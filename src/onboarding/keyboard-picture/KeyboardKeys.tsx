import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { fromLeft } from "../../platform/drawing/from-left";
import { LineIcon } from "../../ui/LineIcon";
import { KEYBOARD_DEMO } from "./keyboard-demo";
import { keyboardKeyShadow, useKeyboardLook } from "./keyboard-look";
import { PictureText } from "./PictureText";
import { pictureIcons } from "./picture-icons";

export function KeyboardKeys() {
  const look = useKeyboardLook();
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
        <Key color={look.quietKey} width={38}>
          <PictureText text="123" size={12} color={look.white} />
        </Key>
        <IconKey icon="globe" width={32} />
        <SpaceBar />
        <Key color={look.returnKey} width={54}>
          <PictureText text="return" size={12} color={look.white} />
        </Key>
        <IconKey icon="mic" width={32} />
      </View>
    </View>
  );
}

function Letters({ of: letters }: { of: string }) {
  const look = useKeyboardLook();
  return [...letters].map((letter) => (
    <Key key={letter} color={look.key}>
      <PictureText text={letter} size={16} color={look.white} weight="400" />
    </Key>
  ));
}

function IconKey({ icon, width }: { icon: keyof typeof pictureIcons; width: number }) {
  const look = useKeyboardLook();
  return (
    <Key color={look.quietKey} width={width}>
      <LineIcon path={pictureIcons[icon]} size={18} color={look.white} />
    </Key>
  );
}

function SpaceBar() {
  const look = useKeyboardLook();
  return (
    <Key color={look.key}>
      <PictureText text="space" size={11} color={look.white} weight="400" />
      <PictureText text="•" size={8} color={look.white50} />
      <PictureText
        text={KEYBOARD_DEMO.spaceMark}
        size={8}
        color={look.white50}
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
