import { useEffect, useState } from "react";
import { failureText } from "../../../services/http/failure-text";
import type { Session } from "../../../services/http/session";
import { useOnScreen } from "../../../ui/on-screen";
import { type Battle, joinBattle } from "../../core/clients/battles-client";
import { mayEnter } from "../enter-battle";
import type { LiveFight } from "../live-fight";

/** How long after a failure the server is asked again. */
const PAUSE_MS = 4000;

/** Lets in whoever still stands before a fight that is on; the answer is why they can't enter. */
export function useEntry(session: Session, live: LiveFight, battle: Battle): string {
  const { id } = battle;
  const [error, setError] = useState("");
  const isOutside = mayEnter(battle);
  const isWanted = useOnScreen() && isOutside;
  useEffect(() => {
    if (!isWanted) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const enter = async () => {
      try {
        await live.change(() => joinBattle(session, id));
      } catch (failure) {
        if (isOver) return;
        setError(failureText(failure, "Could not open that battle"));
        timer = setTimeout(enter, PAUSE_MS);
      }
    };
    void enter();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [session, live, id, isWanted]);
  return isOutside ? error : "";
}
