import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowText } from "../../../ui/glow/glow-look";
import { homeLook } from "../../../ui/look/home-look";
import { homeSoftShadow } from "../../../ui/look/shadows";
import { Text } from "../../../ui/text";
import { initials } from "../initials";

interface FaceProps {
  name: string;
  /** Initials stand in for a picture that is missing or can't be shown. */
  pictureUrl?: string;
  size?: "small" | "large" | "huge";
}

/** Somebody in a live room. */
export function Face({ name, pictureUrl = "", size = "small" }: FaceProps) {
  const uri = pictureUrl.trim();
  const [broken, setBroken] = useState("");
  return (
    <View aria-hidden style={[styles.face, styles[size]]}>
      {uri && uri !== broken ? (
        <Image source={{ uri }} onError={() => setBroken(uri)} style={styles.picture} />
      ) : (
        <Text allowFontScaling={false} style={[styles.initials, LETTERS[size]]}>
          {initials(name)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  face: {
    alignItems: "center",
    justifyContent: "center",
    borderColor: homeOnGlow.ink,
    backgroundColor: homeLook.coral,
  },
  small: { width: 44, height: 44, borderWidth: 1, borderRadius: 22 },
  large: { ...homeSoftShadow, width: 64, height: 64, borderWidth: 2, borderRadius: 32 },
  huge: { ...homeSoftShadow, width: 104, height: 104, borderWidth: 2, borderRadius: 52 },
  picture: { width: "100%", height: "100%", borderRadius: 52 },
  initials: { ...glowText.label, color: homeOnGlow.plate },
});

const LETTERS = {
  small: undefined,
  large: { fontSize: 18, lineHeight: 22 },
  huge: { fontSize: 32, lineHeight: 38 },
};
