import { useCallback, useLayoutEffect, useState } from "react";
import { useSteady } from "../../../platform/steady";
import { type TellThread, useThreadScroll } from "../../../ui/use-thread-scroll";
import type { Community } from "../../core/clients/fighters-client";
import type { ReactionKind } from "../../core/reactions";
import { LongThread } from "../../core/thread/LongThread";
import { PostLine } from "./PostLine";
import { QuietNote } from "./QuietNote";

interface CommunityThreadProps {
  community: Community;
  onLoadOlder: (tell: TellThread) => void;
  onReact: (postId: number, kind: ReactionKind) => void;
}

/** What is said around a fighter. */
export function CommunityThread({ community, onLoadOlder, onReact }: CommunityThreadProps) {
  const { posts, name } = community;
  /** Of the post whose reactions are offered. */
  const [pickerId, setPickerId] = useState<number | null>(null);
  const { loadOlder, togglePicker, react } = useSteady({
    loadOlder: onLoadOlder,
    togglePicker: (postId: number) => setPickerId(postId === pickerId ? null : postId),
    react(postId: number, kind: ReactionKind) {
      setPickerId(null);
      onReact(postId, kind);
    },
  });
  const { scroll, tell } = useThreadScroll(loadOlder);
  // The end of the thread would pull a video that grows above it out of sight.
  const holdPlace = useCallback(() => tell({ kind: "replies opened" }), [tell]);

  // Who writes wants to see it, also after reading back.
  const newest = posts.at(-1);
  const ownNewestId = newest?.mine ? newest.id : null;
  useLayoutEffect(() => {
    if (ownNewestId !== null) tell({ kind: "sent" });
  }, [ownNewestId, tell]);

  if (posts.length === 0) {
    return (
      <QuietNote title="Nothing posted" text="A fight recording lands here after the stage." />
    );
  }
  return (
    <LongThread lines={posts} scroll={scroll}>
      {(post) => (
        <PostLine
          key={post.id}
          post={post}
          fighterName={name}
          isPickerOpen={post.id === pickerId}
          onTogglePicker={togglePicker}
          onReact={react}
          onStart={holdPlace}
        />
      )}
    </LongThread>
  );
}
