import { useEffect, useEffectEvent, useRef } from "react";
import type { Session } from "../../../services/http/session";
import { useAnswer } from "../../../services/server-data/use-answer";
import { useStack } from "../../../ui/use-stack";
import { listBattles } from "../battles-client";
import { loadOwnRequest } from "../fighters-client";
import { firstTab, popTrail, stepTrail, type ZoneTab } from "./tab-trail";
import type { ZoneRequests } from "./zone-requests.types";

interface ZoneTabsOptions {
  session: Session;
  requests: ZoneRequests;
  /** Vazuva Vive is on screen. */
  isActive: boolean;
  /** A game lies over the tabs. */
  isCovered: boolean;
  /** A fight or a fighter was asked for: what lies over the tabs goes. */
  onCalled: () => void;
}

/** Which tab shows: the one that was asked for, else one with something to see. */
export function useZoneTabs(options: ZoneTabsOptions) {
  const { session, requests, isActive, isCovered, onCalled } = options;
  const { pages: trail, direction, go } = useStack<ZoneTab>([]);
  const own = useAnswer({
    queryKey: [session.deviceKey, "own fighter request"],
    ask: () => loadOwnRequest(session),
    failed: "No profile",
  });
  const hasProfile = own.answer?.squat_verified === true;
  const isProfileKnown = own.answer !== undefined || own.error !== "";

  /** Settled since Vazuva Vive came on screen, by the user or by a request. */
  const isChosen = useRef(false);
  const choose = (tab: ZoneTab) => {
    isChosen.current = true;
    go((tabs) => stepTrail(tabs, tab));
  };

  const seen = useRef({ profileToken: 0, fightToken: 0, fighterToken: 0 });
  const follow = useEffectEvent(() => {
    const isNew = (name: keyof typeof seen.current) => {
      const token = requests[name];
      const isOpen = token !== 0 && token !== seen.current[name];
      seen.current[name] = token;
      return isOpen;
    };
    if (isNew("fightToken")) {
      onCalled();
      choose("fights");
    }
    if (isNew("fighterToken")) {
      onCalled();
      choose("fighters");
    }
    // Without a profile the request is spent, and the user lands where everybody does.
    if (isProfileKnown && isNew("profileToken") && hasProfile) {
      onCalled();
      choose("profile");
    }
  });
  const { profileToken, fightToken, fighterToken } = requests;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each request is looked at when it comes
  useEffect(() => follow(), [profileToken, fightToken, fighterToken, isProfileKnown, hasProfile]);

  const isProfileAwaited = profileToken !== seen.current.profileToken && !isProfileKnown;
  const openFirst = useEffectEvent(async (isOver: () => boolean) => {
    const tab = await listBattles(session).then(firstTab, () => "fights" as const);
    if (isOver() || isChosen.current) return;
    isChosen.current = true;
    go(() => [tab]);
  });
  useEffect(() => {
    if (!isActive) {
      isChosen.current = false;
      return;
    }
    if (isChosen.current || isCovered || isProfileAwaited) return;
    let isOver = false;
    void openFirst(() => isOver);
    return () => {
      isOver = true;
    };
  }, [isActive, isCovered, isProfileAwaited]);

  const current = trail.at(-1) ?? null;
  return {
    current: current === "profile" && !hasProfile ? null : current,
    direction,
    hasProfile,
    choose,
    /** False where back leads out. */
    back(): boolean {
      if (trail.length < 2) return false;
      go(popTrail);
      return true;
    },
  };
}
