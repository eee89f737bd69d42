import { Fragment, memo } from "react";
import { useRowPause } from "../../ui/press-pause";
import { MessageCard } from "./MessageCard";
import { PostReplies } from "./PostReplies";
import type { RoomViewProps } from "./room-view.types";

type ThreadPostsProps = Pick<RoomViewProps, "posts" | "replies" | "actions" | "busyIds">;

/** The messages of a room, the oldest first. Typing one more draws none of them anew. */
export const ThreadPosts = memo(function ThreadPosts(props: ThreadPostsProps) {
  const { posts, replies, actions, busyIds } = props;
  const isResting = useRowPause([...posts, ...(replies?.items ?? [])].map(({ id }) => id));
  return posts.map((post) => {
    const opened = replies?.postId === post.id ? replies : null;
    return (
      <Fragment key={post.id}>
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
      </Fragment>
    );
  });
});
