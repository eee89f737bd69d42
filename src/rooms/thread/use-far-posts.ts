import { useLayoutEffect, useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { useSteady } from "../../platform/steady";
import { farPosts, POST_GAP } from "./far-posts";
import type { RoomViewProps } from "./room-view.types";

/** Finds anew, screen by screen, which posts need only their space in the thread. */
export function useFarPosts({ posts, replies }: Pick<RoomViewProps, "posts" | "replies">) {
  const [heights] = useState(() => new Map<string, number>());
  const [far, setFar] = useState<ReadonlySet<string>>(() => new Set());
  const shown = useRef({ height: 0, toEnd: 0 });

  const { look, onScroll } = useSteady({
    look(height: number, toEnd: number) {
      shown.current = { height, toEnd };
      const next = farPosts(posts, heights, shown.current);
      // The user may be typing a reply.
      if (replies) next.delete(replies.postId);
      setFar(next);
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { height } = nativeEvent.layoutMeasurement;
      const toEnd = nativeEvent.contentSize.height - height - nativeEvent.contentOffset.y;
      if (Math.abs(toEnd - shown.current.toEnd) >= height) look(height, toEnd);
    },
  });

  // Where many posts go at once, others come into sight without any scrolling.
  useLayoutEffect(() => {
    const listed = new Set(posts.map(({ id }) => id));
    const gone = [...heights].filter(([id]) => !listed.has(id));
    if (gone.length === 0) return;
    for (const [id] of gone) heights.delete(id);
    const { height, toEnd } = shown.current;
    const lost = gone.reduce((sum, [, own]) => sum + own + POST_GAP, 0);
    look(height, Math.max(0, toEnd - lost));
  }, [posts, heights, look]);

  return { far, heights, onScroll };
}
