import { useCallback, useEffect, useRef, useState } from "react";
import { failureText } from "../../services/http/failure-text";
import { joinPublicRooms, listInterestRooms } from "../../services/rooms/interest-rooms";
import type { RoomListItem } from "../../services/rooms/rooms.types";
import { joinedRoomIds, roomsToJoin, togglePick } from "./interest-picks";

const NO_ROOMS = "Interest rooms are not ready yet. Try again in a moment.";

/** The interest rooms of the server, which of them are picked, and joining those. */
export function useInterestRooms(apiBaseUrl: string, deviceKey: string) {
  const [rooms, setRooms] = useState<RoomListItem[]>([]);
  const [picked, setPicked] = useState<string[]>([]);
  const [loading, setLoading] = useState(true);
  const [joining, setJoining] = useState(false);
  const [message, setMessage] = useState("");
  /** Raised by every load, and when the step goes: an older load then changes nothing. */
  const newestLoad = useRef(0);

  const load = useCallback(async () => {
    newestLoad.current += 1;
    const thisLoad = newestLoad.current;
    setLoading(true);
    setMessage("");
    const { found, failure } = await listInterestRooms(apiBaseUrl, deviceKey).then(
      (found) => ({ found, failure: found.length > 0 ? "" : NO_ROOMS }),
      (error) => ({ found: [], failure: failureText(error, "Could not load rooms") }),
    );
    if (thisLoad !== newestLoad.current) return;
    setRooms(found);
    setPicked(joinedRoomIds(found));
    setMessage(failure);
    setLoading(false);
  }, [apiBaseUrl, deviceKey]);

  useEffect(() => {
    void load();
    return () => {
      newestLoad.current += 1;
    };
  }, [load]);

  /** Joins what is picked; false when that fails. Stays busy afterwards: the step is done. */
  async function join(): Promise<boolean> {
    setJoining(true);
    setMessage("");
    try {
      await joinPublicRooms(apiBaseUrl, deviceKey, roomsToJoin(rooms, picked));
      return true;
    } catch (error) {
      setMessage(failureText(error, "Could not join rooms"));
      setJoining(false);
      return false;
    }
  }

  const toggle = (id: string) => setPicked((now) => togglePick(now, id));

  return { rooms, picked, loading, joining, message, load, join, toggle };
}
