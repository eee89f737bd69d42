import { useEffect, useState } from "react";
import { useSeen } from "../../../ui/user-here";
import type { ZoneFights } from "../../core/clients/zone-fights-client";
import { untoldEnd } from "./untold-end";

const SHOWN_MS = 3200;

export type FightNews = ReturnType<typeof useFightNews>;

/** How the fights of a zone have ended, also for who comes back to its door. */
export function useFightNews(fights: ZoneFights | undefined) {
  const [heard, setHeard] = useState({ fights, end: null as ReturnType<typeof untoldEnd> });
  if (fights && heard.fights !== fights) {
    setHeard({ fights, end: untoldEnd(heard.fights, fights) ?? heard.end });
  }

  const isSeen = useSeen();
  const [closedId, setClosedId] = useState("");
  const last = fights?.result;
  const result = isSeen && last && last.id !== closedId ? last : null;
  const id = result?.id;
  useEffect(() => {
    if (id === undefined) return;
    const timer = setTimeout(() => setClosedId(id), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [id]);

  return {
    /** Each one shows once, for a moment, or until it is closed. */
    result,
    closeResult: () => id !== undefined && setClosedId(id),
    /** Of the user's own fight, where no result tells of it. It stands until they do something else. */
    end: heard.end,
    forgetEnd: () => setHeard((now) => ({ ...now, end: null })),
  };
}
