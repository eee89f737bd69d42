import { useCallback, useLayoutEffect, useState } from "react";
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
  onLoadOlder: (onFailed: () => void) => void;
  onReact: (postId: number, kind: ReactionKind) => void;
}

/** What is said around a fighter. */
export function CommunityThread({ community, onLoadOlder, onReact }: CommunityThreadProps) {
  const { posts, name } = community;
  /** Of the post whose reactions are offered. */
  const [pickerId, setPickerId] = useState<number | null>(null);
  /** Of the post whose video was started last. */
  const [startedId, setStartedId] = useState<number | null>(null);
  const { togglePicker, react } = useSteady({
    togglePicker: (postId: number) => setPickerId(postId === pickerId ? null : postId),
    react(postId: number, kind: ReactionKind) {
      setPickerId(null);
      onReact(postId, kind);
    },
  });
  const thread = useThread(onLoadOlder);
  const { tell } = thread;

  // Who writes wants to see it, also after reading back.
  const newest = posts.at(-1);
  const ownNewestId = newest?.mine ? newest.id : null;
  useLayoutEffect(() => {
    if (ownNewestId !== null) tell({ kind: "sent" });
  }, [ownNewestId, tell]);

  const draw = useCallback(
    (post: CommunityPost) => (
      <PostLine
        post={post}
        fighterName={name}
        isPickerOpen={post.id === pickerId}
        onTogglePicker={togglePicker}
        onReact={react}
        onStart={setStartedId}
      />
    ),
    [name, pickerId, togglePicker, react],
  );
  if (posts.length === 0) {
    return (
      <QuietNote title="Nothing posted" text="A fight recording lands here after the stage." />
    );
  }
  return (
    <LongThread
      thread={thread}
      lines={posts}
      gap={10}
      openId={pickerId ?? startedId}
      style={styles.thread}
      contentContainerStyle={styles.content}
    >
      {draw}
    </LongThread>
  );
}

const styles = StyleSheet.create({
  thread: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: "flex-end",
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
});
