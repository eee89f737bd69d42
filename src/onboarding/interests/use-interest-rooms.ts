import { useState } from "react";
import type { Session } from "../../services/http/session";
import {
  interestRoomsNeeded,
  joinPublicRooms,
  listInterestRooms,
} from "../../services/rooms/interest-rooms";
import { useAnswer } from "../../services/server-data/use-answer";
import { pickedRoomIds, type RoomChoices, refusalText, roomsToJoin } from "./interest-picks";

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
  const [choices, setChoices] = useState<RoomChoices>(new Map());
  const [joining, setJoining] = useState(false);
  const [failures, setFailures] = useState<ReadonlyMap<string, unknown>>(new Map());
  const picked = pickedRoomIds(rooms, choices);
  const needed = answer || isUnknown ? interestRoomsNeeded(rooms, minSelect) : minSelect;

  /** Joins what is picked; false when too few let the user in. Stays busy otherwise: the step is done. */
  async function join(): Promise<boolean> {
    setJoining(true);
    setFailures(new Map());
    const failures = await joinPublicRooms(session, roomsToJoin(rooms, picked));
    if (picked.length - failures.size >= needed) return true;
    setFailures(failures);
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
    message: refusalText(rooms, failures) || error || (answer?.length === 0 ? NO_ROOMS : ""),
    load: catalogue.reload,
    join,
    toggle(id: string): void {
      const others = [...choices].filter(([other]) => other !== id);
      setChoices(new Map([...others, [id, !picked.includes(id)]]));
    },
  };
}
