import { memo, useCallback, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import type { RoomPost } from "../../services/rooms/room-records";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { LongThread } from "../../ui/thread/LongThread";
import { useNow } from "../../ui/use-now";
import { MessageCard } from "./MessageCard";
import { PostReplies } from "./PostReplies";
import { RoomShelf, type RoomShelfProps } from "./RoomShelf";
import { roomDatePill } from "./room-clock";
import type { RoomViewProps } from "./room-view.types";

interface MessageThreadProps
  extends RoomShelfProps,
    Pick<
      RoomViewProps,
      "posts" | "isKnown" | "sending" | "replies" | "actions" | "busyIds" | "thread"
    > {}

/** What scrolls in a room: what it is about, and all that has been said in it. */
export const MessageThread = memo(function MessageThread(props: MessageThreadProps) {
  const { thread, posts, sending, replies, actions, busyIds } = props;
  const lines = useMemo(() => [...posts, ...sending], [posts, sending]);
  const draw = useCallback(
    (post: RoomPost) => {
      const opened = replies?.postId === post.id ? replies : null;
      return (
        <View style={styles.post}>
          <MessageCard
            post={post}
            actions={actions}
            areRepliesOpen={opened !== null}
            isBusy={busyIds.has(post.id)}
          />
          {opened && <PostReplies replies={opened} actions={actions} busyIds={busyIds} />}
        </View>
      );
    },
    [replies, actions, busyIds],
  );
  return (
    <LongThread
      thread={thread}
      lines={lines}
      gap={16}
      openId={replies?.postId}
      showsVerticalScrollIndicator={false}
      style={styles.thread}
      contentContainerStyle={styles.content}
      head={
        <>
          <RoomShelf room={props.room} onToggleMute={props.onToggleMute} />
          {lines.length > 0 && <FirstDay at={lines[0].created_at} />}
          {lines.length === 0 && props.isKnown && (
            <EmptyNote title="Nothing shared yet">
              <Text style={[glowText.lede, italicFace()]}>
                Share a place find or type a message.
              </Text>
            </EmptyNote>
          )}
        </>
      }
    >
      {draw}
    </LongThread>
  );
});

const FirstDay = ({ at }: { at: string }) => (
  <Text style={styles.day}>{roomDatePill(at, useNow())}</Text>
);

const styles = StyleSheet.create({
  thread: { flex: 1 },
  content: { paddingHorizontal: 16, paddingVertical: 12 },
  post: { gap: 8 },
  day: { ...glowText.caption, ...glowText.capitals, ...glowLook.tag, alignSelf: "center" },
});
