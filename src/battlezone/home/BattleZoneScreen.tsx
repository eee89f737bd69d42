import { useEffect, useEffectEvent, useState } from "react";
import type { Session } from "../../services/http/session";
import { BattleZoneFlow } from "../battles/BattleZoneFlow";
import { askCamera } from "../core/fight-media";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { SlideCover } from "../core/look/SlideCover";
import { useZoneBack } from "../core/look/use-zone-back";
import { OnScreen } from "../core/on-screen";
import { VerifiedFighterFlow } from "../fighters/VerifiedFighterFlow";
import { BattleBookingFlow } from "../profile/booking/BattleBookingFlow";
import type { Opponent } from "../profile/booking/ChallengeScreen";
import { PracticeFlow } from "../profile/practice/PracticeFlow";
import { practiceKindForGame } from "../profile/practice/practice-kinds";
import { ZoneProfile } from "../profile/ZoneProfile";
import { TabPane } from "./TabPane";
import type { ZoneTab } from "./tab-trail";
import { useZoneTabs } from "./use-zone-tabs";
import { ZoneFrame } from "./ZoneFrame";
import type { ZoneRequests } from "./zone-requests";

export interface BattleZoneScreenProps extends Session, ZoneRequests {
  /** It is on screen, and not beside another page. */
  active: boolean;
  /** The app's place bar lies over its foot. */
  docked?: boolean;
  onClose: () => void;
  /** Whether the place bar may show. */
  onChrome?: (isShown: boolean) => void;
  onPracticeClose: () => void;
  /** Leads back to where a fight or a fighter was asked for; false when that was right here. */
  onExitEntry: () => boolean;
  /** Never called: nothing here is paid for with credits. */
  onOutOfCredits?: () => void;
}

/** Fights, fighters and games before the camera. */
export const BattleZoneScreen = (props: BattleZoneScreenProps) => (
  <OnScreen value={props.active}>
    {/* Another account begins anew. */}
    <Zone key={JSON.stringify([props.apiBaseUrl, props.deviceKey])} {...props} />
  </OnScreen>
);

function Zone(props: BattleZoneScreenProps) {
  const {
    active,
    docked = false,
    onClose,
    onChrome,
    onPracticeClose,
    onExitEntry,
    ...requests
  } = props;
  const [session] = useState({ apiBaseUrl: props.apiBaseUrl, deviceKey: props.deviceKey });
  const game = requests.practiceToken ? practiceKindForGame(requests.practiceGame) : null;
  const [opponent, setOpponent] = useState<Opponent | null>(null);
  const isCovered = game !== null || opponent !== null;
  const [isFullTab, setFullTab] = useState<Partial<Record<ZoneTab, boolean>>>({});
  const tabs = useZoneTabs({
    session,
    requests,
    isActive: active,
    isCovered,
    isWatching: isFullTab.fights === true,
    onCalled: () => setOpponent(null),
  });
  // Fighters are asked while there is time to answer, not when their fight begins.
  const mayFight = active && tabs.hasProfile;
  useEffect(() => {
    if (mayFight) void askCamera();
  }, [mayFight]);
  useZoneBack(true, () => !isCovered && (onExitEntry() || tabs.back()));

  // A fight, a fighter's page and the like have the whole screen while their tab shows.
  const isFull = isCovered || (tabs.current !== null && isFullTab[tabs.current] === true);
  const tellChrome = useEffectEvent((isShown: boolean) => onChrome?.(isShown));
  useEffect(() => tellChrome(!isFull), [isFull]);

  const pane = (tab: ZoneTab) => ({ isShown: tabs.current === tab, isLive: active && !isCovered });
  const fill = (tab: ZoneTab) => (isFull: boolean) =>
    setFullTab((tabs) => ({ ...tabs, [tab]: isFull }));
  return (
    <>
      <ZoneFrame
        tab={tabs.current}
        hasProfile={tabs.hasProfile}
        isFull={isFull}
        isDocked={docked}
        onTab={tabs.choose}
        onClose={() => onExitEntry() || onClose()}
      >
        <ScreenSlide routeKey={tabs.current ?? ""} direction={tabs.direction}>
          <TabPane {...pane("fights")}>
            <BattleZoneFlow
              session={session}
              fightToken={requests.fightToken}
              fightZoneId={requests.fightZoneId}
              onWatching={fill("fights")}
              onExitEntry={onExitEntry}
            />
          </TabPane>
          <TabPane {...pane("fighters")}>
            <VerifiedFighterFlow
              session={session}
              fighterToken={requests.fighterToken}
              fighterUserId={requests.fighterUserId}
              onFull={fill("fighters")}
              onChallenge={setOpponent}
              onExitEntry={onExitEntry}
              onApplied={tabs.checkProfile}
            />
          </TabPane>
          {tabs.hasProfile && (
            <TabPane {...pane("profile")}>
              <ZoneProfile
                session={session}
                profileToken={requests.profileToken}
                onFull={fill("profile")}
                onBooked={() => tabs.choose("fights")}
              />
            </TabPane>
          )}
        </ScreenSlide>
      </ZoneFrame>
      <SlideCover>
        {opponent && (
          <BattleBookingFlow
            key={opponent.user_id}
            session={session}
            opponent={opponent}
            onClose={() => setOpponent(null)}
          />
        )}
      </SlideCover>
      <SlideCover>
        {game && (
          <PracticeFlow
            key={requests.practiceToken}
            session={session}
            kind={game}
            onClose={onPracticeClose}
          />
        )}
      </SlideCover>
    </>
  );
}
