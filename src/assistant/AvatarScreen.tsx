/*
 * Shows the user's picture and lets them pick a photo and have it redrawn in a style, or used as
 * it is. The screen keeps no state itself: usePictureMaker takes the session, the present picture
 * and onPortrait, and gives back what to show and the two actions, pick and make. The gallery
 * button calls pick, and the others call make with the id of a style.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import type { Session } from "../services/http/session";
import { GlowButton } from "../ui/glow/GlowButton";
import { GlowSection } from "../ui/glow/GlowSection";
import { glowLook, glowText } from "../ui/glow/glow-look";
import { NewsText } from "../ui/NewsText";
import { Text } from "../ui/text";
import { BarHeader } from "./BarHeader";
import { Portrait } from "./Portrait";
import { usePictureMaker } from "./use-picture-maker";

interface AvatarScreenProps extends Session {
  /** The user's picture in the assistant, "" for none. */
  portraitUri: string;
  /**
   * Gets the finished picture. It can be called after the screen has been left, so it must not
   * count on the screen being mounted.
   */
  onPortrait: (image: string) => void;
  onBack: () => void;
}

/** How the server can draw a photo anew. */
const AVATAR_STYLES = [
  { id: "soft", label: "Soft 3D" },
  { id: "flat", label: "Flat" },
  { id: "comic", label: "Comic" },
  { id: "sticker", label: "Sticker" },
  { id: "anime", label: "Anime" },
];
/** Leaves it as it is. */
const AS_PHOTO = "photo";

/** Makes the user a picture for the assistant. */
export function AvatarScreen({ portraitUri, onPortrait, onBack, ...session }: AvatarScreenProps) {
  // The session is whatever the three named props leave over. A new prop has to be named in the
  // signature too, or it would travel along as part of the session.
  const { photo, preview, making, error, pick, make } = usePictureMaker(
    session,
    portraitUri,
    onPortrait,
  );
  // "making" is the id of the style under way, "" for none. One value rests all the buttons, so no
  // second picture can be started from here meanwhile. With "flat", only that button reads
  // "Making…", while its aria-label stays "Flat".
  const button = { disabled: making !== "", pressScale: 0.98 };
  return (
    <>
      <BarHeader title="Avatar" onBack={onBack} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.portrait}>
          <Portrait uri={preview} size={160} />
        </View>
        <Text style={styles.hint}>Choose a photo, then a style.</Text>
        <GlowButton {...button} large tone="bright" label="Choose from gallery" onPress={pick} />
        {photo !== "" && (
          <GlowButton
            {...button}
            large
            label={making === AS_PHOTO ? "Saving…" : "Use this photo"}
            aria-label="Use this photo"
            onPress={() => make(AS_PHOTO)}
          />
        )}
        <GlowSection title="Styles">
          <View style={glowLook.wrap}>
            {AVATAR_STYLES.map(({ id, label }) => (
              <GlowButton
                {...button}
                key={id}
                label={making === id ? "Making…" : label}
                aria-label={label}
                onPress={() => make(id)}
              />
            ))}
          </View>
        </GlowSection>
        <NewsText role="alert" style={styles.error}>
          {error}
        </NewsText>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  portrait: { alignSelf: "center" },
  hint: { ...glowText.lede, ...glowLook.plate, alignSelf: "center", textAlign: "center" },
  error: { ...glowText.line, ...glowLook.plate, color: "#FFB4C0" },
});
