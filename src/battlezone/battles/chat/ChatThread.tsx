import { memo, type ReactNode, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { homeGlowCardPlate, homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { LongThread } from "../../../ui/thread/LongThread";
import type { Thread } from "../../../ui/thread/use-thread";
import type { ChatLine } from "../../core/clients/chat-lines";
import { StageBlank } from "../../core/look/StageBlank";

interface ChatThreadProps {
  /** The oldest first. */
  lines: readonly ChatLine[];
  isLoading: boolean;
  /** Why the last line couldn't be sent. */
  error: string;
  youId: string | undefined;
  below?: (line: ChatLine) => ReactNode;
  thread: Thread;
}

/** The lines of a fight's chat. Typing one more draws none of them anew. */
export const ChatThread = memo(function ChatThread(props: ChatThreadProps) {
  const { thread, lines, isLoading, error, youId, below } = props;
  const draw = useCallback(
    (line: ChatLine) => (
      <>
        <Line line={line} isOwn={line.user_id === youId} />
        {below?.(line)}
      </>
    ),
    [youId, below],
  );
  if (isLoading) return <LoadingLines />;
  return (
    <LongThread
      thread={thread}
      lines={lines}
      gap={LINE_GAP}
      style={styles.thread}
      contentContainerStyle={styles.content}
      head={
        lines.length === 0 && (
          <View style={styles.empty}>
            <StageBlank mark="Chat" title="No messages yet" cue="Say something in the fight." />
          </View>
        )
      }
      end={<ErrorNote error={error} />}
    >
      {draw}
    </LongThread>
  );
});

const Line = memo(({ line, isOwn }: { line: ChatLine; isOwn: boolean }) => (
  <View style={[styles.line, isOwn && styles.own]}>
    {!isOwn && (
      <View style={glowLook.tag}>
        <Text numberOfLines={1} style={glowText.label}>
          {line.display_name}
        </Text>
      </View>
    )}
    <View style={[styles.bubble, isOwn && styles.ownBubble]}>
      <Text style={glowText.line}>{line.text}</Text>
    </View>
  </View>
));

const LoadingLines = () => (
  <View accessible role="progressbar" aria-label="Loading chat" style={styles.loading}>
    <View style={[styles.bubble, styles.first]} />
    <View style={[styles.bubble, styles.ownBubble, styles.second]} />
    <View style={[styles.bubble, styles.third]} />
  </View>
);

/** Between two lines, in points. */
const LINE_GAP = 10;

const styles = StyleSheet.create({
  thread: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: "flex-end",
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  empty: { flex: 1, justifyContent: "center" },
  line: { alignSelf: "flex-start", alignItems: "flex-start", gap: 4, maxWidth: "86%" },
  own: { alignSelf: "flex-end" },
  bubble: {
    // A word without end breaks, in a browser too.
    maxWidth: "100%",
    minHeight: 43,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: homeGlowCardPlate,
  },
  ownBubble: { backgroundColor: homeOnGlow.chip },
  loading: { flex: 1, justifyContent: "flex-end", gap: LINE_GAP, padding: 16 },
  first: { width: "68%" },
  second: { width: "52%", alignSelf: "flex-end" },
  third: { width: "74%" },
});
