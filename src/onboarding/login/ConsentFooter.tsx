/*
 * The line of consent under the sign-in stages, a sentence made of separate texts and two links.
 */
import { StyleSheet, View } from "react-native";
import { fromLeft } from "../../platform/drawing/from-left";
import { PRIVACY_POLICY_URL } from "../../services/http/api-servers";
import { openOnWeb } from "../../services/open-on-web";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

/**
 * Shared by both links, so "privacy" and "terms" open the same page.
 */
const openPrivacy = () => openOnWeb(PRIVACY_POLICY_URL);

export function ConsentFooter() {
  // The pieces are separate boxes, so the spaces inside the texts are what keeps the words apart.
  // JSX drops spaces next to a line break, so each text has to stay on one line with its tags.
  return (
    <View style={[styles.footer, fromLeft()]}>
      <Text style={styles.text}>by continuing you agree to our </Text>
      <Link label="privacy" />
      <Text style={styles.text}> & </Text>
      {/* The privacy page holds the terms too. */}
      <Link label="terms" />
      <Text style={styles.text}>.</Text>
    </View>
  );
}

/**
 * The words are small, so hitSlop lets touches up to 12 outside them count.
 */
function Link({ label }: { label: string }) {
  return (
    <CalmButton role="link" hitSlop={12} onPress={openPrivacy}>
      <Text style={[styles.text, styles.link]}>{label}</Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  footer: {
    ...glowLook.plate,
    flexWrap: "wrap",
    alignSelf: "center",
    justifyContent: "center",
  },
  text: {
    flexShrink: 1,
    fontSize: 13,
    lineHeight: 20,
    textAlign: "center",
    color: homeOnGlow.muted,
  },
  link: { color: homeOnGlow.ink, textDecorationLine: "underline" },
});
