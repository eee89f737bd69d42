import { ScrollView, StyleSheet, View } from "react-native";
import type { ThreadMessage } from "../../services/writing/threads-client";
import { DsLoadingWheel } from "../../ui/DsLoadingWheel";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { Text } from "../../ui/text";
import { typography } from "../../ui/typography";

interface ThreadMessagesProps {
  messages: ThreadMessage[];
  isLoading: boolean;
  error: string;
}

export function ThreadMessages({ messages, isLoading, error }: ThreadMessagesProps) {
  if (isLoading) return <DsLoadingWheel label="Loading messages" style={styles.thread} />;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.thread}
      contentContainerStyle={styles.messages}
    >
      {messages.length === 0 && (
        <Text style={styles.line}>{error || "No messages in this chat yet. Type a draft."}</Text>
      )}
      {messages.map(bubble)}
    </ScrollView>
  );
}

const bubble = ({ id, role, text }: ThreadMessage) => (
  <View key={id} style={[styles.bubble, role === "me" ? styles.mine : styles.theirs]}>
    <Text style={[typography.bodyLarge, role === "me" ? styles.myInk : styles.theirInk]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  thread: { flex: 1 },
  messages: { gap: 8, padding: 16 },
  line: { ...typography.bodyLarge, color: homeOnGlow.ink },
  bubble: { maxWidth: "82%", paddingHorizontal: 16, paddingVertical: 10, borderRadius: 20 },
  mine: { alignSelf: "flex-end", backgroundColor: homeOnGlow.ink },
  myInk: { color: homeOnGlow.plate },
  theirs: { alignSelf: "flex-start", backgroundColor: homeGlowCardPlate },
  theirInk: { color: homeOnGlow.ink },
});
