import { useEffect } from "react";
import type { Session } from "../../services/http/session";
import { useStack } from "../../ui/use-stack";
import { listBattles } from "../core/clients/battles-client";
import { useOwnRequest } from "../core/clients/use-own-request";
import { firstTab, leaveTab, popTrail, stepTrail, type ZoneTab } from "./tab-trail";

interface ZoneTabsOptions {
  session: Session;
  /** Vazuva Vive is on screen, and nothing lies over its tabs. */
  isShown: boolean;
  /** The profile itself is to show, with the latest news. */
  onProfile: () => void;
}

/** Which tab shows. The first is chosen before there is one in sight; from then on the user leads. */
export function useZoneTabs({ session, isShown, onProfile }: ZoneTabsOptions) {
  const { pages: trail, direction, go } = useStack<ZoneTab>([]);
  const choose = (tab: ZoneTab) => go((tabs) => stepTrail(tabs, tab));

  const needsFirst = isShown && trail.length === 0;
  useEffect(() => {
    if (!needsFirst) return;
    let isNeeded = true;
    void listBattles(session)
      .then(firstTab, () => "fights" as const)
      .then((tab) => isNeeded && go(() => [tab]));
    // What the user does elsewhere by then is no less wanted.
    return () => {
      isNeeded = false;
    };
  }, [needsFirst, session, go]);

  const own = useOwnRequest(session, "No profile");
  const isFighter = own.answer?.squat_verified === true;

  return {
    current: trail.at(-1) ?? null,
    /** Whether back leads to a tab, or it shows. */
    hasBeenIn: (tab: ZoneTab) => trail.includes(tab),
    direction,
    isFighter,
    /** A profile that was opened stays, whatever the server says of it later. */
    hasProfile: isFighter || trail.includes("profile"),
    choose,
    /** Shows a tab from which back leads out. */
    begin: (tab: ZoneTab) => go(() => [tab]),
    /** By who may have become a fighter since. Who is none goes back to where they were. */
    async openProfile(show = choose): Promise<void> {
      show("profile");
      onProfile();
      if (isFighter || !(await own.reload())) return;
      const found = await own.load();
      if (!found?.squat_verified) go((tabs) => leaveTab(tabs, "profile"));
    },
    /** False where back leads out. */
    back(): boolean {
      if (trail.length < 2) return false;
      go(popTrail);
      return true;
    },
  };
}
