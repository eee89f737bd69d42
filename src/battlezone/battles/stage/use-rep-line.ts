/*
 * Joins a rep line to the server and to the screen. Reps go in through add, and the line sends
 * them or looks up the user's count through the live fight; failures come back as text.
 */
import { useEffect, useState } from "react";
import { failureText } from "../../../services/http/failure-text";
import type { Session } from "../../../services/http/session";
import { addRep, loadBattle } from "../../core/clients/battles-client";
import { oneLift } from "../../core/lifts";
import type { LiveFight } from "../live-fight";
import { countOfYou } from "./fight-facts";
import { createRepLine } from "./rep-line";

/** Brings the reps that the phone counts to the server, for as long as the fight is on. */
export function useRepLine(
  session: Session,
  live: LiveFight,
  onReporting: (isReporting: boolean) => void,
) {
  const [error, setError] = useState("");
  // Made once, starting from the count the record holds then. A new line on a later render would
  // lose what the old one still has to send.
  const [line] = useState(() => {
    const battle = live.record.get();
    const { id, fight_type } = battle;
    return createRepLine(countOfYou(battle), {
      send: () => live.call(() => addRep(session, id)),
      look: async () => countOfYou(await live.call(() => loadBattle(session, id))),
      onReporting,
      // Called without a failure, it clears the error.
      onFailure: (failure) =>
        setError(
          failure ? failureText(failure, `Could not count that ${oneLift(fight_type)}`) : "",
        ),
    });
  });
  useEffect(() => line.drop, [line]);
  return { error, add: line.add };
}
