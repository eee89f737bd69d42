import { useSyncExternalStore } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import {
  answerAccessibilityConsent,
  getAccessibilityConsentSnapshot,
  subscribeAccessibilityConsent,
} from "../services/grants/accessibility-consent";
import {
  ACCESSIBILITY_ACCEPT_LABEL,
  ACCESSIBILITY_DECLINE_LABEL,
  ACCESSIBILITY_DISCLOSURE_TITLE,
  accessibilityParagraphs,
} from "../services/grants/accessibility-disclosure";
import { BoardButton } from "../ui/board/BoardButton";
import { BoardPanel, useBoardPanel } from "../ui/board/BoardPanel";
import { useBoard } from "../ui/board/board-theme";
import { Modal } from "../ui/dialog";
import { HomeGlowFill } from "../ui/glow/HomeGlowFill";
import { typeface } from "../ui/look/typefaces";
import { Pressable } from "../ui/pressable";
import { Text } from "../ui/text";
import { useSideBar } from "../ui/use-side-bar";

const accept = () => answerAccessibilityConsent(true);
const decline = () => answerAccessibilityConsent(false);

/** The question for the accessibility consent, over everything else while it is open. */
export function AccessibilityConsentHost() {
  const isOpen = useSyncExternalStore(
    subscribeAccessibilityConsent,
    getAccessibilityConsentSnapshot,
  );
  return (
    <Modal visible={isOpen} animationType="fade" onRequestClose={decline}>
      <Disclosure />
    </Modal>
  );
}

function Disclosure() {
  const board = useBoard();
  const { top, bottom } = useSafeAreaInsets();
  const paddingHorizontal = useSideBar();
  return (
    <View style={[styles.page, { paddingTop: top, paddingHorizontal, paddingBottom: bottom }]}>
      <HomeGlowFill />
      <ScrollView contentContainerStyle={styles.body}>
        <BoardPanel style={styles.text}>
          <Text role="heading" style={[styles.title, { color: board.ink }]}>
            {ACCESSIBILITY_DISCLOSURE_TITLE}
          </Text>
          {accessibilityParagraphs().map((paragraph) => (
            <Text key={paragraph} style={[styles.paragraph, { color: board.ink }]}>
              {paragraph}
            </Text>
          ))}
        </BoardPanel>
      </ScrollView>
      <View style={styles.footer}>
        <BoardButton label={ACCESSIBILITY_ACCEPT_LABEL} onPress={accept} />
        <Pressable
          role="button"
          aria-label={ACCESSIBILITY_DECLINE_LABEL}
          hitSlop={8}
          onPress={decline}
          style={[useBoardPanel(), styles.later]}
        >
          <Text style={{ color: board.muted }}>{ACCESSIBILITY_DECLINE_LABEL}</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { padding: 24 },
  text: { gap: 16, padding: 20 },
  title: { ...typeface("bold"), fontSize: 24, lineHeight: 28 },
  paragraph: { fontSize: 15, lineHeight: 21 },
  footer: { gap: 8, paddingHorizontal: 24, paddingBottom: 16 },
  later: { minHeight: 44, alignItems: "center", justifyContent: "center" },
});
