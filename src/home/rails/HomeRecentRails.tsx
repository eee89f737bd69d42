import { useEffect, useEffectEvent } from "react";
import { useLibrary } from "../../curatorix/use-library";
import { useRooms } from "../../rooms/use-rooms";
import type { Session } from "../../services/http/session";
import { roomsMark } from "./marks";
import { NotchedRail } from "./NotchedRail";
import { QUICK_GAME, roomCard, roomWithNews, shownRooms } from "./room-cards";

/** A room with something new. */
export interface RoomHighlight {
  id: string;
  name: string;
  unseen: number;
}

export interface HomeRecentRailsProps extends Session {
  showRooms: boolean;
  onOpenRooms?: () => void;
  onOpenRoom?: (roomId: string) => void;
  onStartQuickGame?: () => void;
  /** Hears of the first room with something new, also while the rail itself isn't shown. */
  onHighlight: (highlight: RoomHighlight | null) => void;
}

/** The rooms that the user is in. */
export function HomeRecentRails(props: HomeRecentRailsProps) {
  const { showRooms, onOpenRooms, onOpenRoom, onStartQuickGame, onHighlight, ...session } = props;
  // Nothing of it shows here, but Curatorix then opens with its finds.
  useLibrary(session);
  const rooms = shownRooms(useRooms(session).items);

  const news = roomWithNews(rooms);
  const tell = useEffectEvent(onHighlight);
  useEffect(() => {
    tell(news ? { id: news.id, name: news.name, unseen: news.unseen_count } : null);
  }, [news]);

  if (!showRooms || rooms.length === 0) return null;
  const cards = rooms.map((room) => ({
    ...roomCard(room),
    onPress: onOpenRoom ? () => onOpenRoom(room.id) : onOpenRooms,
  }));
  return (
    <NotchedRail
      title="Rooms"
      lede="Rooms you are already in."
      mark={roomsMark}
      actionLabel="All"
      onAction={onOpenRooms}
      items={onStartQuickGame ? [{ ...QUICK_GAME, onPress: onStartQuickGame }, ...cards] : cards}
    />
  );
}
