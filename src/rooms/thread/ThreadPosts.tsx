import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useRowPause } from "../../ui/press-pause";
import { MessageCard } from "./MessageCard";
import { PostReplies } from "./PostReplies";
import type { RoomViewProps } from "./room-view.types";

interface ThreadPostsProps
  extends Pick<RoomViewProps, "posts" | "replies" | "actions" | "busyIds"> {
  /** Ids of the posts that are drawn as mere space: a long thread would make typing and scrolling slow. */
  far: ReadonlySet<string>;
  /** Where each post leaves its height when it is drawn. */
  heights: Map<string, number>;
}

/** The messages of a room, the oldest first. Typing one more draws none of them anew. */
export const ThreadPosts = memo(function ThreadPosts(props: ThreadPostsProps) {
  const { posts, replies, actions, busyIds, far, heights } = props;
  const isResting = useRowPause([...posts, ...(replies?.items ?? [])].map(({ id }) => id));
  return posts.map((post) => {
    if (far.has(post.id)) return <Space key={post.id} height={heights.get(post.id)} />;
    const opened = replies?.postId === post.id ? replies : null;
    return (
      <View
        key={post.id}
        style={styles.post}
        onLayout={({ nativeEvent }) => heights.set(post.id, nativeEvent.layout.height)}
      >
        <MessageCard
          post={post}
          actions={actions}
          areRepliesOpen={opened !== null}
          isBusy={busyIds.has(post.id)}
          isResting={isResting}
        />
        {opened && (
          <PostReplies replies={opened} actions={actions} busyIds={busyIds} isResting={isResting} />
        )}
      </View>
    );
  });
});

const Space = memo(({ height }: { height?: number }) => <View style={{ height }} />);

const styles = StyleSheet.create({ post: { gap: 8 } });
