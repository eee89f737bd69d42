import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { markChatFace } from "../../platform/chat-face";
import { homeOnGlow } from "../../ui/glow/glow";
import { useDsTheme } from "../../ui/look/theme";
import { typeface } from "../../ui/look/typefaces";
import { PresenceDot } from "../../ui/PresenceDot";
import { Text } from "../../ui/text";
import { type PersonStatus, statusDotColor } from "./person-badge";
import { resolveRecentLook } from "./recent-look";

interface PersonAvatarProps {
  source: ImageSourcePropType;
  status: PersonStatus;
  /** Shows a mark in place of the picture. */
  placeholder: boolean;
}

/** A round portrait that tells how present the person is. */
export function PersonAvatar({ source, status, placeholder }: PersonAvatarProps) {
  const look = resolveRecentLook(useDsTheme().appearance);
  return (
    <View aria-hidden style={styles.avatar}>
      {placeholder ? (
        <View style={[styles.circle, styles.mark, { backgroundColor: look.gradientMid }]}>
          <Text style={styles.hash}>#</Text>
        </View>
      ) : (
        <Image {...markChatFace()} source={source} style={styles.circle} />
      )}
      <PresenceDot color={statusDotColor(status, look)} edge={homeOnGlow.ink} />
    </View>
  );
}

const SIZE = 52;

const styles = StyleSheet.create({
  avatar: { width: SIZE, height: SIZE },
  circle: {
    width: SIZE,
    height: SIZE,
    borderWidth: 2,
    borderColor: homeOnGlow.ink,
    borderRadius: SIZE / 2,
  },
  mark: { alignItems: "center", justifyContent: "center" },
  hash: { ...typeface("medium"), color: homeOnGlow.ink, fontSize: 22, lineHeight: 28 },
});
