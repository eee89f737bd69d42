import { memo, useCallback, useMemo, useState } from "react";
import { StyleSheet } from "react-native";
import { useSteady } from "../../../platform/steady";
import { LongThread } from "../../../ui/thread/LongThread";
import { useThread } from "../../../ui/thread/use-thread";
import type { Community, CommunityPost } from "../../core/clients/fighters-client";
import type { ReactionKind } from "../../core/reactions";
import { PostLine } from "./PostLine";
import { QuietNote } from "./QuietNote";

interface CommunityThreadProps {
  community: Community;
  /** Else nobody can say that there is no post. */
  isKnown: boolean;
  /** The user's own that isn't known to be there yet. */
  sending: CommunityPost | null;
  onLoadOlder: (onFailed: () => void) => void;
  onReact: (postId: number, kind: ReactionKind) => void;
}

/** What is said around a fighter. Typing one more post draws none of them anew. */
export const CommunityThread = memo(function CommunityThread(props: CommunityThreadProps) {
  const { community, isKnown, sending, onLoadOlder, onReact } = props;
  const { name } = community;
  const posts = useMemo(
    () => (sending ? [...community.posts, sending] : community.posts),
    [community.posts, sending],
  );
  /** Under which post something was opened last: the choice of a reaction, or its video. */
  const [opened, setOpened] = useState<{ postId: number; isPicker: boolean } | null>(null);
  const pickerId = opened?.isPicker ? opened.postId : null;
  const { togglePicker, react, start } = useSteady({
    togglePicker: (postId: number) =>
      setOpened(postId === pickerId ? null : { postId, isPicker: true }),
    react(postId: number, kind: ReactionKind) {
      setOpened(null);
      onReact(postId, kind);
    },
    start: (postId: number) => setOpened({ postId, isPicker: false }),
  });
  const thread = useThread(onLoadOlder);

  const draw = useCallback(
    (post: CommunityPost) => (
      <PostLine
        post={post}
        fighterName={name}
        isPickerOpen={post.id === pickerId}
        onTogglePicker={togglePicker}
        onReact={react}
        onStart={start}
      />
    ),
    [name, pickerId, togglePicker, react, start],
  );
  if (posts.length === 0 && isKnown) {
    return <QuietNote title="Nothing posted" cue="A fight recording lands here after the stage." />;
  }
  return (
    <LongThread
      thread={thread}
      lines={posts}
      gap={10}
      openId={opened?.postId}
      style={styles.thread}
      contentContainerStyle={styles.content}
    >
      {draw}
    </LongThread>
  );
});

const styles = StyleSheet.create({
  thread: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: "flex-end",
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
});
