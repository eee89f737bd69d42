import { useEffect, useEffectEvent, useState } from "react";
import { moveOn } from "../../platform/moved-on";
import { onSignOut } from "../../services/http/ended-sessions";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { untilReached } from "../../services/server-data/until-reached";
import { useOnScreen } from "../../ui/on-screen";
import { useStack } from "../../ui/use-stack";
import { type Battle, joinBattle, leaveBattle, loadBattle } from "../core/clients/battles-client";
import { releaseLiveVisit } from "../live-video/release-live-visit";
import { enterBattle } from "./enter-battle";
import { type LiveFight, liveFight } from "./live-fight";

/** The last try to leave each fight, for which whoever comes back waits. */
const leaving = new Map<string, Promise<unknown>>();

const IDLE = { busyId: "", error: "" };

/** A fight that is to be opened. */
export interface CalledFight {
  /** "" for the list of them. */
  fightId: string;
  /** Leads to where it was asked for, once it is left. */
  leadBack?: () => void;
}

export interface OpenedFight extends Pick<CalledFight, "leadBack"> {
  id: string;
  fight: LiveFight;
}

/**
 * The fights that are open, the one that shows last, and the one that is on its way: only the newest opening counts.
 * Whoever goes on to another fight stays in this one, where they may fight themselves, and back leads there.
 */
export function useOpenedBattle(session: Session) {
  const { pages: opened, direction, go, now } = useStack<OpenedFight>([]);
  const [state, setState] = useState(IDLE);
  const isOnScreen = useOnScreen();

  async function open(
    { fightId, leadBack }: CalledFight,
    enter: () => Promise<Battle>,
  ): Promise<void> {
    const isWanted = moveOn();
    const asked = { busyId: fightId, error: "" };
    const end = (error = "") => {
      const isLatest = isWanted();
      setState((now) => (isLatest || now === asked ? { busyId: "", error } : now));
    };
    // Another can be chosen until it opens by itself.
    const tell = (failure: unknown) => end(failureText(failure, "Could not open that battle"));
    const enterInTurn = async () => {
      const left = leaving.get(fightId);
      leaving.delete(fightId);
      await left;
      return enter();
    };
    setState(asked);
    try {
      const battle = await untilReached(enterInTurn, isWanted, tell);
      end();
      if (!battle) return;
      if (isWanted()) show(battle, leadBack);
      // Others would see them there. Who fights in it stays: they would lose.
      else if (!battle.fight.you_side && !isOpen(battle)) void goOut(liveFight(session, battle));
    } catch (failure) {
      if (isWanted()) tell(failure);
      else end();
    }
  }

  const isOpen = ({ id }: Pick<Battle, "id">) => now().some((one) => one.id === id);
  const isShown = ({ id }: Pick<Battle, "id">) => now().at(-1)?.id === id;

  function show(battle: Battle, leadBack: OpenedFight["leadBack"]): void {
    const { id } = battle;
    if (!isShown(battle)) releaseLiveVisit();
    const known = now().find((one) => one.id === id);
    const fight = known?.fight ?? liveFight(session, battle);
    go((fights) => [...fights.filter((one) => one !== known), { id, fight, leadBack }]);
  }

  /** Goes on until the server has heard it, or the user is on their way back in. */
  function goOut(fight: LiveFight): Promise<unknown> {
    const { id } = fight.record.get();
    let left: Promise<unknown>;
    const leave = () => {
      // In its turn: who is only being let in has to leave too.
      const answer = fight.change(async () => {
        const battle = fight.record.get();
        const isInside = battle.you_are_inside && battle.status !== "ended";
        return isInside ? leaveBattle(session, id) : battle;
      });
      left = answer.catch(() => {});
      leaving.set(id, left);
      return answer;
    };
    return untilReached(leave, () => leaving.get(id) === left).catch(() => {});
  }

  const leaveAll = useEffectEvent(() => Promise.all(now().map(({ fight }) => goOut(fight))));
  useEffect(() => onSignOut(session, () => leaveAll()), [session]);

  useEffect(() => {
    if (isOnScreen) return () => setState(IDLE);
  }, [isOnScreen]);

  return {
    ...state,
    opened,
    direction,
    /** By its card: one that has ended is only looked at. */
    watch({ id, status }: Battle): void {
      if (state.busyId) return;
      void open({ fightId: id }, () => (status === "ended" ? loadBattle : joinBattle)(session, id));
    },
    /** By a link, a notice or home. */
    openById: (called: CalledFight) =>
      void open(called, () => enterBattle(session, called.fightId)),
    /** `why` is for who hasn't left by themselves. */
    leave({ id, fight }: OpenedFight, why = ""): void {
      if (!isOpen({ id })) return;
      if (isShown({ id })) releaseLiveVisit();
      // What couldn't be opened from within the fight is told on the list.
      setState(({ error }) => ({ ...IDLE, error: why || error }));
      go((fights) => fights.filter((one) => one.id !== id));
      void goOut(fight);
    },
  };
}
