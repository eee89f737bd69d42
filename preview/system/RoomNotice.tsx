import { useEffect, useState } from "react";
import { followLink } from "../../src/platform/app-life/links";
import { roomNotices } from "../../src/platform/keyboard-side/app-config";
import { useStore } from "../../src/platform/store";

const SHOWN_MS = 6000;

/** The newest notice, at the top of the screen for a few seconds. */
export function RoomNotice() {
  const notice = useStore(roomNotices).at(-1);
  const [closed, setClosed] = useState(notice);

  useEffect(() => {
    const timer = setTimeout(() => setClosed(notice), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [notice]);

  if (!notice || notice === closed) return null;
  // A room's notice carries the bare id of the room.
  const link = notice.link.includes(":") ? notice.link : `kiru://room/${notice.link}`;
  return (
    <button
      type="button"
      className="notice"
      onClick={() => {
        setClosed(notice);
        if (notice.link) followLink(link);
      }}
    >
      <strong>{notice.title}</strong>
      <span>{notice.body}</span>
    </button>
  );
}
