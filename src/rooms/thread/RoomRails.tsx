import { memo, useMemo } from "react";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { RecentShareReelRail } from "../../services/find-media/RecentShareReelRail";
import type { RoomViewProps } from "./room-view.types";
import { sharedFinds } from "./shared-finds";

interface RoomRailsProps extends Pick<RoomViewProps, "posts" | "liveZones" | "onOpenZone"> {
  onOpenFind: (findId: string) => void;
}

/** What has been shared in the room, and the private zones that people are in. */
export const RoomRails = memo(function RoomRails(props: RoomRailsProps) {
  const { posts, liveZones, onOpenFind, onOpenZone } = props;
  const finds = useMemo(() => sharedFinds(posts, Date.now()), [posts]);
  // Above the keyboard there is room for little more than what is answered.
  const style = useStore(keyboardHeight) > 0 && { display: "none" as const };
  return (
    <>
      <RecentShareReelRail
        compact
        initiallyCollapsed
        style={style}
        items={finds.map(({ postId, findId, title, cover, isNew }) => ({
          id: postId,
          title,
          cover,
          findId,
          live: isNew,
          accessibilityLabel: `${title}, shared in room`,
          onPress: () => onOpenFind(findId),
        }))}
      />
      <RecentShareReelRail
        compact
        title="Recent private zones"
        style={style}
        items={liveZones.map(({ id, name, people }) => {
          const detail = `${people} inside`;
          return {
            id,
            title: name,
            detail,
            live: true,
            accessibilityLabel: `${name}, ${detail}`,
            onPress: () => onOpenZone(id),
          };
        })}
      />
    </>
  );
});
