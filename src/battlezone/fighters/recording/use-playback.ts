import { use, useState } from "react";
import { IsHushed } from "../../../ui/Hush";
import { useMissing } from "../../../ui/use-missing";

/** Plays a video; while it does, no newer address takes its place. `onFailed` may bring one. */
export function usePlayback(url: string, startPlaying: boolean, onFailed: () => void) {
  const [isWanted, setWanted] = useState(startPlaying);
  const [playing, setPlaying] = useState("");
  const { isMissing, miss } = useMissing();
  const [position, setPosition] = useState(0);
  const [length, setLength] = useState<number>();
  const isHushed = use(IsHushed);
  if (isWanted && isHushed) {
    // It would be heard from behind another page.
    setWanted(false);
    setPlaying("");
  } else if (isWanted && !playing && url) setPlaying(url);

  return {
    /** The address that plays; "" for none. */
    playing,
    hasFailed: isMissing(url),
    /** Seconds into the video. */
    position,
    /** In seconds, once it is known. */
    length,
    play: () => setWanted(true),
    events: {
      onLoad: ({ duration }: { duration: number }) => {
        if (Number.isFinite(duration) && duration > 0) setLength(duration);
      },
      onProgress: ({ currentTime }: { currentTime: number }) => {
        if (Number.isFinite(currentTime)) setPosition(currentTime);
      },
      onError: () => {
        miss(playing);
        setPlaying("");
        setWanted(false);
        onFailed();
      },
    },
  };
}
