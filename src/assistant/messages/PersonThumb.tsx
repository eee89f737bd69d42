import { useEffect, useEffectEvent } from "react";
import { Image } from "react-native";
import { useFindMedia } from "../../services/find-media/FindMediaProvider";
import { useAnswer } from "../../services/server-data/use-answer";
import { fetchThreads } from "../../services/writing/threads-client";
import { portraitOf } from "../../ui/portrait-of";
import type { ThumbProps } from "./RemoteThumb";

/** The face that somebody has on every screen, if they are among the user's latest chats. */
export function PersonThumb({
  personId,
  size,
  onReady,
  onMissing,
}: ThumbProps & { personId: string }) {
  const session = useFindMedia();
  const { answer, error } = useAnswer({
    queryKey: [session.deviceKey, "people in replies", session.apiBaseUrl],
    ask: () => fetchThreads(session),
    // Once for an account: a reply can show many people, and a task many replies.
    staleTime: Number.POSITIVE_INFINITY,
    failed: "No portraits",
  });
  const isKnown = answer?.items.some(({ id }) => id === personId);
  const state = isKnown ? "ready" : answer || error ? "missing" : "loading";

  const tell = useEffectEvent(() => {
    if (state === "ready") onReady();
    if (state === "missing") onMissing();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each state is told once
  useEffect(() => tell(), [state]);

  if (!isKnown) return null;
  return <Image source={portraitOf(personId)} style={size} onError={onMissing} />;
}
