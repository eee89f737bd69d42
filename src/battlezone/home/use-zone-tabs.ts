import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { Session } from "../../services/http/session";
import { useStack } from "../../ui/use-stack";
import { listBattles } from "../core/battles-client";
import { useOwnRequest } from "../core/use-own-request";
import { firstTab, popTrail, stepTrail, type ZoneTab } from "./tab-trail";
import type { ZoneRequests } from "./zone-requests";

interface ZoneTabsOptions {
  session: Session;
  requests: ZoneRequests;
  /** Vazuva Vive is on screen. */
  isActive: boolean;
  /** A game lies over the tabs. */
  isCovered: boolean;
  /** A fight is open. */
  isWatching: boolean;
  /** A fight or a fighter was asked for: what lies over the tabs goes. */
  onCalled: () => void;
}

/** Which tab shows: the one that was asked for, else one with something to see. */
export function useZoneTabs(options: ZoneTabsOptions) {
  const { session, requests, isActive, isCovered, isWatching, onCalled } = options;
  const { pages: trail, direction, go } = useStack<ZoneTab>([]);
  const own = useOwnRequest(session, "No profile");
  const hasProfile = own.answer?.squat_verified === true;

  const { profileToken, fightToken, fighterToken } = requests;
  /** The request for the profile that was looked into last. */
  const [checkedToken, setCheckedToken] = useState(0);
  const isProfileKnown = hasProfile || checkedToken === profileToken;
  // Somebody may have become a fighter since, and a check can fail with the network.
  const checkAgain = useEffectEvent(async () => {
    const mayAsk = !hasProfile && (profileToken !== 0 || own.error !== "");
    if (mayAsk) await own.reload();
    setCheckedToken(profileToken);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each request, and each time it shows
  useEffect(() => {
    if (isActive) void checkAgain();
  }, [isActive, profileToken]);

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
  // biome-ignore lint/correctness/useExhaustiveDependencies: each request is looked at when it comes
  useEffect(() => follow(), [profileToken, fightToken, fighterToken, isProfileKnown, hasProfile]);

  const shown = trail.filter((tab) => tab !== "profile" || hasProfile);
  const current = shown.at(-1) ?? null;
  /** Only the profile was open, and there is none any more. */
  const isLost = trail.length > 0 && current === null;
  const isProfileAwaited = profileToken !== 0 && !isProfileKnown;
  const openFirst = useEffectEvent(async (isOver: () => boolean) => {
    const tab = isWatching
      ? "fights"
      : await listBattles(session).then(firstTab, () => "fights" as const);
    if (isOver() || isChosen.current) return;
    isChosen.current = true;
    go(() => [tab]);
  });
  useEffect(() => {
    if (!isActive || isLost) isChosen.current = false;
    if (!isActive || isChosen.current || isCovered || isProfileAwaited) return;
    let isOver = false;
    void openFirst(() => isOver);
    return () => {
      isOver = true;
    };
  }, [isActive, isCovered, isProfileAwaited, isLost]);

  return {
    current,
    direction,
    hasProfile,
    /** The user has asked to be a fighter, and may be one now. */
    checkProfile: () => {
      if (!hasProfile) void own.reload();
    },
    choose,
    /** False where back leads out. */
    back(): boolean {
      if (trail.length < 2) return false;
      go(popTrail);
      return true;
    },
  };
}
