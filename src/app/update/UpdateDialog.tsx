/*
 * Draws the card that offers an update: a heading, the news, a line for failure and the buttons.
 * It keeps no state; what shows follows from the status passed in, and the buttons call the update
 * service, whose next status draws the card anew.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import {
  acceptUpdate,
  dismissUpdate,
  type UpdateStatus,
} from "../../services/updates/update-status";
import { DsButton } from "../../ui/ds/DsButton";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { geometry } from "../../ui/look/metrics";
import { typography } from "../../ui/look/typography";
import { NewsText } from "../../ui/NewsText";
import { Text } from "../../ui/text";
import { promptCopy } from "./prompt-copy";

/**
 * While downloading, the first button is busy and the second is gone, so the card itself offers no
 * way out.
 */
export function UpdateDialog({ status }: { status: UpdateStatus }) {
  const { title, lede } = promptCopy(status);
  // A failed download is an "available" status with hasFailed set, so the offer and its buttons
  // are back together with this message. Otherwise the text is empty, but its element stays
  // mounted as an alert.
  const failure =
    status.kind === "available" && status.hasFailed
      ? "The update didn't come through. Try again."
      : "";
  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <ScrollView style={styles.news}>
        <Text style={styles.lede}>{lede}</Text>
      </ScrollView>
      <NewsText role="alert" style={styles.failure}>
        {failure}
      </NewsText>
      <DsButton
        label="Update"
        accessibilityLabel="Update the app"
        busy={status.kind === "downloading"}
        onPress={acceptUpdate}
      />
      {status.kind === "available" && (
        <GlowButton large tone="plain" label="I'll do it later" onPress={dismissUpdate} />
      )}
    </View>
  );
}

/**
 * The card may shrink, and the news doesn't grow, so on a low screen it is the scrolling part that
 * gives way.
 */
const styles = StyleSheet.create({
  card: {
    width: "100%",
    maxWidth: 360,
    flexShrink: 1,
    gap: 12,
    padding: 24,
    borderRadius: geometry.cardRadius,
    ...homeGlowCardFace,
  },
  title: { ...typography.titleLarge, color: homeOnGlow.ink },
  /** Long news scroll, so that the buttons stay in sight. */
  news: { flexGrow: 0, marginBottom: 8 },
  failure: { ...typography.bodyMedium, color: homeOnGlow.ink },
  lede: { ...typography.bodyLarge, color: homeOnGlow.muted },
});
