import { StyleSheet, View } from "react-native";
import type { ThreadMessage } from "../../services/writing/threads-client";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";
import { LongThread } from "../../ui/thread/LongThread";
import { useThread } from "../../ui/thread/use-thread";

interface ThreadMessagesProps {
  messages: ThreadMessage[];
  isLoading: boolean;
  error: string;
}

/** What was said in a captured chat. It comes whole: there is nothing older to load. */
export function ThreadMessages({ messages, isLoading, error }: ThreadMessagesProps) {
  const thread = useThread(() => {});
  if (isLoading) return <DsLoadingWheel onGlow label="Loading messages" style={styles.thread} />;
  return (
    <LongThread
      thread={thread}
      lines={messages}
      gap={8}
      style={styles.thread}
      contentContainerStyle={styles.messages}
      head={
        messages.length === 0 && (
          <Text style={styles.line}>{error || "No messages in this chat yet. Type a draft."}</Text>
        )
      }
    >
      {bubble}
    </LongThread>
  );
}

const bubble = ({ role, text }: ThreadMessage) => (
  <View style={[styles.bubble, role === "me" ? styles.mine : styles.theirs]}>
    <Text style={[typography.bodyLarge, role === "me" ? styles.myInk : styles.theirInk]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  thread: { flex: 1 },
  messages: { padding: 16 },
  line: { ...typography.bodyLarge, color: homeOnGlow.ink },
  bubble: { maxWidth: "82%", paddingHorizontal: 16, paddingVertical: 10, borderRadius: 20 },
  mine: { alignSelf: "flex-end", backgroundColor: homeOnGlow.ink },
  myInk: { color: homeOnGlow.plate },
  theirs: { alignSelf: "flex-start", backgroundColor: homeGlowCardPlate },
  theirInk: { color: homeOnGlow.ink },
});
