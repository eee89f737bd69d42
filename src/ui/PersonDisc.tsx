import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { homeOnGlow } from "./glow/glow";
import { glowText } from "./glow/glow-look";
import { disc } from "./look/disc";
import { homeLook } from "./look/home-look";
import { homeSoftShadow } from "./look/shadows";
import { Text } from "./text";
import { useMissing } from "./use-missing";

interface PersonDiscProps {
  /** Stand in for a picture that is missing or can't be shown. */
  letters: string;
  pictureUrl?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The face of somebody who has an account. Those whom only the chats know have a `portraitOf`. */
export function PersonDisc({ letters, pictureUrl = "", size = 44, style }: PersonDiscProps) {
  const uri = pictureUrl.trim();
  const { isMissing, miss } = useMissing();
  return (
    <View aria-hidden style={[disc(size), styles.disc, size > 44 && homeSoftShadow, style]}>
      {uri && !isMissing(uri) ? (
        <Image source={{ uri }} onError={() => miss(uri)} style={styles.picture} />
      ) : (
        <Text allowFontScaling={false} style={[styles.letters, { fontSize: size / 3 }]}>
          {letters}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { borderWidth: 2, borderColor: homeOnGlow.ink, backgroundColor: homeLook.coral },
  picture: { width: "100%", height: "100%", borderRadius: 999 },
  letters: { ...glowText.label, lineHeight: undefined, color: homeOnGlow.plate },
});
