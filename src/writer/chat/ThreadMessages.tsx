/*
 * Draws the messages of a chat as bubbles and keeps the list at its end. Scrolling records whether
 * the end is near, and a change of layout or content scrolls down only if it was. That record
 * lives in a ref, so scrolling causes no render. An error is shown only when there are no
 * messages, in place of the line for an empty chat.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { onceDrawn } from "../../platform/scrolling/once-drawn";
import type { ThreadMessage } from "../../services/writing/threads-client";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";

interface ThreadMessagesProps {
  messages: ThreadMessage[];
  isLoading: boolean;
  error: string;
}

/**
 * A chat that opens at its newest message, which stays in sight until the user scrolls away. No `LongThread`: that
 * goes to its end for the keyboard, away from the message that the user replies to.
 */
export function ThreadMessages({ messages, isLoading, error }: ThreadMessagesProps) {
  const view = useRef<ScrollView>(null);
  // Starts as true, so the first layout goes to the newest message. A caller that gives each chat
  // its own key gets this fresh for each.
  const isAtEnd = useRef(true);
  const stayAtEnd = () =>
    onceDrawn(() => {
      // Read when the callback runs, not when it is planned, so a scroll in between still counts.
      // Without animation the list does not visibly travel there.
      if (isAtEnd.current) view.current?.scrollToEnd({ animated: false });
    });
  if (isLoading) return <DsLoadingWheel onGlow label="Loading messages" style={styles.thread} />;
  return (
    <ScrollView
      ref={view}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        // The height still hidden below the view. With content of 1000, a view of 600 and an
        // offset of 390 it is 10, which counts as the end; at an offset of 300 it is 100, and new
        // content leaves the view alone.
        const below = contentSize.height - layoutMeasurement.height - contentOffset.y;
        isAtEnd.current = below < NEAR_END;
      }}
      onLayout={stayAtEnd}
      onContentSizeChange={stayAtEnd}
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

/** As far from its end, a chat still counts as being there. */
const NEAR_END = 24;

/**
 * Any role other than "me" is drawn on the other side.
 */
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
