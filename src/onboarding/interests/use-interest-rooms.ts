import { useState } from "react";
import type { Session } from "../../services/http/session";
import {
  interestRoomsNeeded,
  joinPublicRooms,
  listInterestRooms,
} from "../../services/rooms/interest-rooms";
import { useAnswer } from "../../services/server-data/use-answer";
import { pickedRoomIds, refusalText, roomsToJoin, togglePick } from "./interest-picks";

const NO_ROOMS = "Interest rooms are not ready yet. Try again in a moment.";

/** The interest rooms of the server, which of them are picked, and joining those. */
export function useInterestRooms(session: Session, minSelect: number) {
  const catalogue = useAnswer({
    queryKey: [session.deviceKey, "interest rooms"],
    ask: () => listInterestRooms(session),
    failed: "Could not load rooms",
  });
  const { answer, error } = catalogue;
  const rooms = answer ?? [];
  const isUnknown = !answer && error !== "";
  const [toggled, setToggled] = useState<string[]>([]);
  const [joining, setJoining] = useState(false);
  const [refusal, setRefusal] = useState("");
  const picked = pickedRoomIds(rooms, toggled);
  const needed = answer || isUnknown ? interestRoomsNeeded(rooms, minSelect) : minSelect;

  /** Joins what is picked; false when too few let the user in. Stays busy otherwise: the step is done. */
  async function join(): Promise<boolean> {
    setJoining(true);
    setRefusal("");
    const failures = await joinPublicRooms(session, roomsToJoin(rooms, picked));
    if (picked.length - failures.size >= needed) return true;
    setRefusal(refusalText(rooms, failures));
    setJoining(false);
    return false;
  }

  return {
    rooms,
    /** The catalogue can't be read. */
    isUnknown,
    /** How many it takes to go on. */
    needed,
    picked,
    loading: catalogue.isFirstLoad,
    joining,
    message: refusal || error || (answer?.length === 0 ? NO_ROOMS : ""),
    load: catalogue.reload,
    join,
    toggle: (id: string) => setToggled((now) => togglePick(now, id)),
  };
}
