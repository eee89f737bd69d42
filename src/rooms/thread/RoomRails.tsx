import { memo, useState } from "react";
import { StyleSheet } from "react-native";
import { SteadyView } from "../../platform/drawing/steady-view";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { RecentShareReelRail } from "../../services/find-media/RecentShareReelRail";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { icons } from "../../ui/icons";
import { homeLook } from "../../ui/look/home-look";
import { SideScroll } from "../../ui/SideScroll";
import { useNow } from "../../ui/use-now";
import { usePageHeight } from "../../ui/use-page-height";
import { shareCard } from "../hub/recent-cards";
import type { RoomViewProps } from "./room-view.types";
import { sharedFinds } from "./shared-finds";

interface RoomRailsProps extends Pick<RoomViewProps, "posts" | "liveZones" | "onOpenZone"> {
  onOpenFind: (findId: string) => void;
}

/**
 * The private zones that people are in, and what has been shared in the room. They take one row, and
 * one of them unfolds below it: the rest is for what is said.
 */
export const RoomRails = memo(function RoomRails(props: RoomRailsProps) {
  const { posts, liveZones, onOpenFind, onOpenZone } = props;
  const isHigh = usePageHeight() >= HIGH;
  const [openTitle, setOpenTitle] = useState(isHigh ? ZONES : "");
  const now = useNow();
  // Above the keyboard there is room for little more than what is answered.
  const isTyping = useStore(keyboardHeight) > 0;

  const zoneCards = liveZones.map(({ id, name, people }) => {
    const detail = `${people} inside`;
    return {
      id,
      title: name,
      detail,
      live: true,
      accessibilityLabel: `${name}, ${detail}`,
      onPress: () => onOpenZone(id),
    };
  });
  const findCards = sharedFinds(posts).map((shared) =>
    shareCard({ ...shared, room_name: "room" }, now, () => onOpenFind(shared.save.id)),
  );
  const rails = [
    { title: ZONES, items: zoneCards },
    { title: "Recently shared", items: findCards },
  ];
  return (
    <SteadyView style={[styles.rails, isTyping && styles.away]}>
      <SideScroll edge={EDGE}>
        {rails.map(({ title, items }) => {
          const isOpen = title === openTitle;
          return (
            items.length > 0 && (
              <GlowButton
                key={title}
                label={`${title} ${items.length}`}
                aria-label={`${isOpen ? "Hide" : "Show"} ${title}`}
                aria-valuetext={`${items.length}`}
                aria-expanded={isOpen}
                icon={items.some(({ live }) => live) && <Dot color={homeLook.emerald} size={8} />}
                iconAfter={isOpen ? icons.up : icons.down}
                onPress={() => setOpenTitle(isOpen ? "" : title)}
              />
            )
          );
        })}
        <GlowButton
          label="New private zone"
          aria-label="Create a private zone"
          icon={icons.lock}
          onPress={() => onOpenZone()}
        />
      </SideScroll>
      {rails.map(
        ({ title, items }) =>
          title === openTitle && <RecentShareReelRail key={title} headless items={items} />,
      )}
    </SteadyView>
  );
});

const ZONES = "Recent private zones";
/** In points. On a lower screen, cards would take half of it from the messages. */
const HIGH = 800;
const EDGE = 20;

const styles = StyleSheet.create({
  rails: {
    gap: 8,
    paddingHorizontal: EDGE,
    paddingBottom: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: homeOnGlow.line,
  },
  away: { display: "none" },
});
