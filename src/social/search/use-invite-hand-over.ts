/*
 * Watches a search and passes on the first hit's room when the searched text is an invite. The ref
 * holds the token last handed over, so a fresh room object for the same invite doesn't call
 * `onInviteRoom` again.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import type { RoomListItem } from "../../services/rooms/room-records";
import { looksLikeInvite } from "./looks-like-invite";
import type { Search } from "./use-search-controller";

/** Tells of the room behind a pasted invite, once until another text stands there. */
export function useInviteHandOver(
  { query, settled, isSearching, pages }: Search,
  onInviteRoom?: (room: RoomListItem, token: string) => void,
): void {
  const handedOver = useRef("");
  const typed = looksLikeInvite(query);
  useEffect(() => {
    if (typed !== handedOver.current) handedOver.current = "";
  }, [typed]);

  const [hit] = pages.items;
  // While a search runs, `pages.items` can still hold the previous text's hits, and a room from
  // those would be paired with the wrong token.
  const token = isSearching ? "" : looksLikeInvite(settled);
  const room = token && hit?.kind === "rooms" ? hit.room : null;
  const handOver = useEffectEvent((invited: RoomListItem) => {
    if (token === handedOver.current) return;
    handedOver.current = token;
    onInviteRoom?.(invited, token);
  });
  useEffect(() => {
    if (room) handOver(room);
  }, [room]);
}
