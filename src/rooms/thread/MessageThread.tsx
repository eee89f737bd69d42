import { memo } from "react";
import { StyleSheet } from "react-native";
import { holdContent } from "../../platform/scrolling/hold-content";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { Text } from "../../ui/text";
import { POST_GAP } from "./far-posts";
import { RoomShelf } from "./RoomShelf";
import { roomDatePill } from "./room-clock";
import type { RoomViewProps } from "./room-view.types";
import { ThreadPosts } from "./ThreadPosts";
import { useFarPosts } from "./use-far-posts";

type MessageThreadProps = Pick<
  RoomViewProps,
  | "description"
  | "members"
  | "memberCount"
  | "isMuted"
  | "onToggleMute"
  | "posts"
  | "replies"
  | "actions"
  | "busyIds"
  | "scroll"
>;

/** What scrolls in a room: what it is about, and all that has been said in it. */
export const MessageThread = memo(function MessageThread({ scroll, ...props }: MessageThreadProps) {
  const { posts, replies, actions, busyIds } = props;
  const { onScroll, ...drawn } = useFarPosts(props);
  return (
    <KeyboardScrollView
      {...scroll}
      {...holdContent(ABOVE_POSTS)}
      onScroll={(event) => {
        scroll.onScroll?.(event);
        onScroll(event);
      }}
      showsVerticalScrollIndicator={false}
      style={styles.thread}
      contentContainerStyle={styles.content}
    >
      <RoomShelf {...props} />
      {posts.length > 0 ? (
        <Text style={styles.day}>{roomDatePill(posts[0].created_at, new Date())}</Text>
      ) : (
        <EmptyNote title="Nothing shared yet" text="Share a place find or type a message." />
      )}
      <ThreadPosts {...drawn} {...{ posts, replies, actions, busyIds }} />
    </KeyboardScrollView>
  );
});

/** The shelf and the day. */
const ABOVE_POSTS = 2;

const styles = StyleSheet.create({
  thread: { flex: 1 },
  content: { gap: POST_GAP, paddingHorizontal: 16, paddingVertical: 12 },
  day: { ...glowText.caption, ...glowText.capitals, ...glowLook.tag, alignSelf: "center" },
});
