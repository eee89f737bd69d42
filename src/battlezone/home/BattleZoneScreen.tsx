import { useEffect, useState } from "react";
import type { Slot } from "../../platform/slot";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { useBackPress } from "../../ui/hardware-back";
import { useOnScreen } from "../../ui/on-screen";
import { BattleZoneFlow } from "../battles/BattleZoneFlow";
import { askCamera } from "../core/fight-media";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { SlideCover } from "../core/look/SlideCover";
import { useFull } from "../core/use-full";
import { VerifiedFighterFlow } from "../fighters/VerifiedFighterFlow";
import { BattleBookingFlow } from "../profile/booking/BattleBookingFlow";
import { PracticeFlow } from "../profile/practice/PracticeFlow";
import { ZoneProfile } from "../profile/ZoneProfile";
import { createBattleZone, type ZoneRequest } from "./battle-zone";
import { TabPane } from "./TabPane";
import type { ZoneTab } from "./tab-trail";
import { useZoneRequests } from "./use-zone-requests";
import { useZoneTabs } from "./use-zone-tabs";
import { ZoneFrame } from "./ZoneFrame";

export interface BattleZoneScreenProps extends Session {
  requests: Slot<ZoneRequest>;
  /** The app's place bar lies over its foot. */
  docked?: boolean;
  onClose: () => void;
  /** Hears whether the app's place bar may show. */
  onChrome?: (isShown: boolean) => void;
}

/** Fights, fighters and games before the camera. */
export function BattleZoneScreen(props: BattleZoneScreenProps) {
  const { requests, docked = false, onClose, onChrome } = props;
  const isOnScreen = useOnScreen();
  const [session] = useState({ apiBaseUrl: props.apiBaseUrl, deviceKey: props.deviceKey });
  const [zone] = useState(createBattleZone);
  const opponent = useStore(zone.opponent);
  const game = useStore(zone.game);
  const isCovered = game !== null || opponent !== null;
  const isShown = isOnScreen && !isCovered;
  const tabs = useZoneTabs({ session, isShown, onProfile: () => zone.profile.put("profile") });
  const [fullTabs, setFullTabs] = useState<Partial<Record<ZoneTab, boolean>>>({});
  // An open fight goes on beneath whatever is asked for, and back leads there.
  const isOverFight = fullTabs.fights && tabs.hasBeenIn("fights");
  const backToFight = isOverFight ? () => tabs.choose("fights") : undefined;
  useZoneRequests(requests, zone, tabs, backToFight);

  const fill = (tab: ZoneTab) => (isFull: boolean) =>
    setFullTabs((now) => ({ ...now, [tab]: isFull }));
  const isFull = isCovered || (tabs.current !== null && fullTabs[tabs.current] === true);
  useFull(isOnScreen && isFull, (hasScreen) => onChrome?.(!hasScreen));

  // Fighters are asked while there is time to answer, not when their fight begins.
  const mayFight = isOnScreen && tabs.isFighter;
  useEffect(() => {
    if (mayFight) void askCamera();
  }, [mayFight]);

  useBackPress(true, tabs.back);

  const pane = (tab: ZoneTab) => ({ isShown: tabs.current === tab, isLive: isShown });
  const booking = opponent && (
    <BattleBookingFlow
      key={opponent.user_id}
      session={session}
      opponent={opponent}
      onClose={() => {
        // A challenge can be sent after its form was left for another one.
        if (zone.opponent.get() === opponent) zone.opponent.set(null);
      }}
      onRefused={(error, failure) => {
        // The form says so itself, as long as it is open.
        if (zone.opponent.get() === opponent) return;
        zone.refusals.put({ userId: opponent.user_id, error, failure });
      }}
    />
  );
  const practice = game && (
    <PracticeFlow
      key={game.openedAt}
      session={session}
      kind={game.kind}
      onClose={() => {
        zone.game.set(null);
        game.leadBack?.();
      }}
    />
  );
  return (
    <SlideCover cover={practice}>
      <SlideCover cover={booking}>
        <ZoneFrame
          tab={tabs.current}
          hasProfile={tabs.hasProfile}
          isFull={isFull}
          isDocked={docked}
          onTab={tabs.choose}
          onClose={backToFight ?? onClose}
        >
          {isOnScreen && tabs.current === null && <DsLoadingWheel onGlow label="Loading fights" />}
          <ScreenSlide routeKey={tabs.current} direction={tabs.direction}>
            <TabPane {...pane("fights")}>
              <BattleZoneFlow session={session} requests={zone.fights} onFull={fill("fights")} />
            </TabPane>
            <TabPane {...pane("fighters")}>
              <VerifiedFighterFlow
                session={session}
                requests={zone.fighters}
                refusals={zone.refusals}
                onFull={fill("fighters")}
                // Each form is another one, also for the same fighter.
                onChallenge={(fighter) => zone.opponent.set({ ...fighter })}
              />
            </TabPane>
            <TabPane {...pane("profile")}>
              <ZoneProfile
                session={session}
                requests={zone.profile}
                onFull={fill("profile")}
                onBooked={() => requests.put({ kind: "fight", fightId: "" })}
                onTryAgain={tabs.openProfile}
              />
            </TabPane>
          </ScreenSlide>
        </ZoneFrame>
      </SlideCover>
    </SlideCover>
  );
}
