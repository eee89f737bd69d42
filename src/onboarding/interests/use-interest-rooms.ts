import { useState } from "react";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import {
  interestRoomsNeeded,
  joinPublicRooms,
  listInterestRooms,
} from "../../services/rooms/interest-rooms";
import { useAnswer } from "../../services/server-data/use-answer";
import { pickedRoomIds, roomsToJoin, togglePick } from "./interest-picks";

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

  /** Joins what is picked; false when that fails. Stays busy afterwards: the step is done. */
  async function join(): Promise<boolean> {
    setJoining(true);
    setRefusal("");
    try {
      await joinPublicRooms(session, roomsToJoin(rooms, picked));
      return true;
    } catch (error) {
      setRefusal(failureText(error, "Could not join rooms"));
      setJoining(false);
      return false;
    }
  }

  return {
    rooms,
    /** The catalogue can't be read. */
    isUnknown,
    /** How many it takes to go on. */
    needed: answer || isUnknown ? interestRoomsNeeded(rooms, minSelect) : minSelect,
    picked,
    loading: catalogue.isFirstLoad,
    joining,
    message: refusal || error || (answer?.length === 0 ? NO_ROOMS : ""),
    load: catalogue.reload,
    join,
    toggle: (id: string) => setToggled((now) => togglePick(now, id)),
  };
}
