import { useEffect, useEffectEvent, useLayoutEffect, useState } from "react";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { useSharedStack } from "../../ui/use-stack";
import { listBattles } from "../core/clients/battles-client";
import { useOwnRequest } from "../core/clients/use-own-request";
import type { BattleZone } from "./battle-zone";
import { firstTab, popTrail, stepTrail, type ZoneTab } from "./tab-trail";

interface ZoneTabsOptions {
  session: Session;
  zone: BattleZone;
  /** Vazuva Vive is on screen. */
  isActive: boolean;
  /** Something lies over the tabs. */
  isCovered: boolean;
}

/** Which tab shows: the one that was asked for, else one with something to see. */
export function useZoneTabs({ session, zone, isActive, isCovered }: ZoneTabsOptions) {
  const { pages: trail, direction, go } = useSharedStack(zone.tabs);
  const current = trail.at(-1) ?? null;
  /** Since Vazuva Vive came on screen. */
  const [isChosen, setChosen] = useState(false);
  const choose = (tab: ZoneTab) => {
    setChosen(true);
    go((tabs) => stepTrail(tabs, tab));
  };

  // Whoever comes back begins anew, at the fight that is open if there is one. Else the tab that they left
  // shows until it is known where there is something to see.
  useLayoutEffect(() => {
    if (!isActive) return;
    const isWatching = zone.fights.opened.get() !== null;
    setChosen(isWatching);
    go((tabs) => (isWatching ? ["fights"] : tabs.slice(-1)));
  }, [isActive, go, zone]);

  const own = useOwnRequest(session, "No profile");
  const hasProfile = own.answer?.squat_verified === true;
  const [isLooking, setLooking] = useState(false);
  const asked = useStore(zone.requests);
  // A check can fail with the network. Who asks for the profile has it looked for anyway.
  const checkAgain = useEffectEvent(() => {
    if (own.error && asked?.kind !== "profile") void own.reload();
  });
  useEffect(() => {
    if (isActive) checkAgain();
  }, [isActive]);
  // The profile can be taken away, with all that is open in it.
  useLayoutEffect(() => {
    if (hasProfile) return;
    zone.profile.opened.set(null);
    go((tabs) => tabs.filter((tab) => tab !== "profile"));
  }, [hasProfile, go, zone]);

  const isSettled = isChosen && current !== null;
  const isUndecided = isActive && !isSettled && !isCovered && !asked && !isLooking;
  useEffect(() => {
    if (!isUndecided) return;
    let isOver = false;
    void listBattles(session)
      .then(firstTab, () => "fights" as const)
      .then((tab) => {
        if (isOver) return;
        setChosen(true);
        go(() => [tab]);
      });
    return () => {
      isOver = true;
    };
  }, [isUndecided, session, go]);

  return {
    current,
    direction,
    hasProfile,
    /** The user has asked to be a fighter, and may be one now. */
    checkProfile: () => {
      if (!hasProfile) void own.reload();
    },
    choose,
    /** Whether there is a profile by now: somebody may have become a fighter since. */
    async lookForProfile(): Promise<boolean> {
      setLooking(true);
      const isThere = (await own.reload()) && (await own.load())?.squat_verified === true;
      setLooking(false);
      return isThere;
    },
    /** False where back leads out. */
    back(): boolean {
      if (trail.length < 2) return false;
      go(popTrail);
      return true;
    },
  };
}
