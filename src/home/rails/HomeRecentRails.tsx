/*
 * Shows the rooms the user has joined as a rail, with a card for a quick game in front when that
 * can be started. Both data hooks run before the early return, because React needs the same hooks
 * in each render. The quick game depends on the rooms: without a room, or without `onOpenRoom`, it
 * doesn't show either.
 */
import { useLibrary } from "../../curatorix/use-library";
import { useRooms } from "../../rooms/use-rooms";
import type { Session } from "../../services/http/session";
import { roomsMark } from "./marks";
import { NotchedRail } from "./NotchedRail";
import { QUICK_GAME, roomCard, shownRooms } from "./room-cards";

interface HomeRecentRailsProps extends Session {
  onOpenRooms?: () => void;
  onOpenRoom?: (roomId: string) => void;
  onStartQuickGame?: () => void;
}

/** The rooms that the user is in. */
export function HomeRecentRails(props: HomeRecentRailsProps) {
  // The three handlers are taken out first, so that `session` holds only what the hooks need.
  const { onOpenRooms, onOpenRoom, onStartQuickGame, ...session } = props;
  // Nothing of it shows here, but Curatorix then opens with its finds.
  useLibrary(session);
  const rooms = shownRooms(useRooms(session).items);
  if (!onOpenRoom || rooms.length === 0) return null;
  const cards = rooms.map((room) => ({
    ...roomCard(room),
    onPress: () => onOpenRoom(room.id),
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
