import { onUnseen } from "../../platform/on-unseen";
import { postToApp } from "../../platform/post-to-app";

interface Player {
  mute(): void;
  playVideo(): void;
  pauseVideo(): void;
  /** In seconds; nothing before the video has begun to load. */
  getDuration(): number | undefined;
  getCurrentTime(): number | undefined;
}

/** What YouTube's own script brings. */
declare const YT: { Player: new (element: string, options: object) => object };

declare global {
  interface Window {
    __player: Player;
  }
}

const STATES: Record<number, string> = { 0: "end", 1: "playing", 2: "paused" };

/** Plays the video and posts what happens to it, once YouTube's script is there. */
export function playVideo(video: object): void {
  let player: Player | null = null;
  // Not before: without a network the picture behind the page shows through.
  document.body.style.background = "#000";
  const events = {
    onReady({ target }: { target: Player }) {
      player = target;
      window.__player = target;
      target.mute();
      target.playVideo();
      postToApp({ type: "load", duration: target.getDuration() || 0 });
    },
    onStateChange({ data }: { data: number }) {
      if (STATES[data]) postToApp({ type: STATES[data] });
    },
    onError() {
      postToApp({ type: "error" });
    },
  };
  new YT.Player("player", { ...video, events });
  onUnseen(() => player?.pauseVideo());
  setInterval(() => {
    const duration = player?.getDuration() || 0;
    if (duration > 0) {
      postToApp({ type: "progress", current: player?.getCurrentTime() || 0, duration });
    }
  }, 250);
}
