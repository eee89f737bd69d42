import { useEffect, useState } from "react";
import { type Store, useStore } from "../../platform/store";
import { turn } from "../../platform/turns";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { type Battle, joinBattle, leaveBattle, loadBattle } from "../core/clients/battles-client";
import { useOnScreen } from "../core/on-screen";
import { releaseLiveVisit } from "../live-video/release-live-visit";
import { enterBattle } from "./enter-battle";
import { type LiveFight, liveFight } from "./live-fight";

/** Leaves that the server hasn't heard of yet: whoever comes back waits for them. */
const leaving = new Map<string, Promise<unknown>>();

const IDLE = { busyId: "", error: "" };

/** The fight that is open, or on its way. Only the newest opening counts. */
export function useOpenedBattle(
  session: Session,
  opened: Store<LiveFight | null>,
  onLeft: () => void,
) {
  const [state, setState] = useState(IDLE);
  const isOnScreen = useOnScreen();

  async function open(battleId: string, enter: () => Promise<Battle>): Promise<void> {
    const isAwaited = turn();
    const end = (error = "") =>
      setState((now) => (now.busyId === battleId ? { busyId: "", error } : now));
    setState({ busyId: battleId, error: "" });
    try {
      await leaving.get(battleId);
      const battle = await enter();
      if (isAwaited()) show(battle);
      end();
    } catch (failure) {
      end(isAwaited() ? failureText(failure, "Could not open that battle") : "");
    }
  }

  function show(battle: Battle): void {
    const fight = opened.get();
    if (fight?.record.get().id === battle.id) return;
    if (fight) releaseLiveVisit();
    opened.set(liveFight(session, battle));
  }

  useEffect(() => {
    if (isOnScreen) return () => setState(IDLE);
  }, [isOnScreen]);

  return {
    ...state,
    fight: useStore(opened),
    /** By its card: one that has ended is only looked at. */
    watch({ id, status }: Battle): void {
      if (state.busyId) return;
      void open(id, () => (status === "ended" ? loadBattle : joinBattle)(session, id));
    },
    /** By a link, a notice or home. */
    openById: (id: string) => void open(id, () => enterBattle(session, id)),
    leave(): void {
      const fight = opened.get();
      if (!fight) return;
      releaseLiveVisit();
      // What couldn't be opened from within the fight is told on the list.
      setState(({ error }) => ({ ...IDLE, error }));
      opened.set(null);
      const { id } = fight.record.get();
      // In its turn: who is only being let in has to leave too.
      const left = fight
        .change(async () => {
          const battle = fight.record.get();
          const isInside = battle.you_are_inside && battle.status !== "ended";
          return isInside ? leaveBattle(session, id) : battle;
        })
        .catch(() => {});
      leaving.set(id, left);
      void left.then(() => {
        if (leaving.get(id) === left) leaving.delete(id);
        onLeft();
      });
    },
  };
}
