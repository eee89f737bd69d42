import { followLink } from "../../src/platform/app-life/links";
import { roomNotices } from "../../src/platform/keyboard-side/app-config";
import { useStore } from "../../src/platform/store";
import { showHomeScreen } from "./home-screen";
import { useBriefly } from "./use-briefly";

/** The newest notice, at the top of the screen for a few seconds. */
export function RoomNotice() {
  const [notice, close] = useBriefly(useStore(roomNotices).at(-1));
  if (!notice) return null;
  // A room's notice carries the bare id of the room.
  const link = notice.link.includes(":") ? notice.link : `kiru://room/${notice.link}`;
  return (
    <button
      type="button"
      className="notice"
      onClick={() => {
        close();
        showHomeScreen(false);
        if (notice.link) followLink(link);
      }}
    >
      <strong>{notice.title}</strong>
      <span>{notice.body}</span>
    </button>
  );
}
