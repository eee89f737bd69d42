import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { coveredPage } from "../../../platform/drawing/covered-page";
import type { Session } from "../../../services/http/session";
import { BattleZoneFlow } from "../../battles/BattleZoneFlow";
import { askCamera } from "../fight-media";
import { ScreenSlide } from "../look/ScreenSlide";
import { SlideCover } from "../look/SlideCover";
import { useZoneBack } from "../look/use-zone-back";
import { OnScreen } from "../on-screen";
import { practiceKindForGame, practiceTitle } from "../practice-rules";
import { ZONE_TABS } from "./tab-trail";
import { UnbuiltPart } from "./UnbuiltPart";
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
  const isCovered = game !== null;
  const [isWatching, setWatching] = useState(false);
  const tabs = useZoneTabs({
    session,
    requests,
    isActive: active,
    isCovered,
    isWatching,
    onCalled: () => {
      if (isCovered) onPracticeClose();
    },
  });
  // Fighters are asked while there is time to answer, not when their fight begins.
  const mayFight = active && tabs.hasProfile;
  useEffect(() => {
    if (mayFight) void askCamera();
  }, [mayFight]);
  useZoneBack(true, () => !isCovered && (onExitEntry() || tabs.back()));

  const showsFights = tabs.current === "fights";
  // A fight has the whole screen while its tab shows.
  const isFull = isCovered || (isWatching && showsFights);
  const tellChrome = useEffectEvent((isShown: boolean) => onChrome?.(isShown));
  useEffect(() => tellChrome(!isFull), [isFull]);

  const shown = ZONE_TABS.find(({ id }) => id === tabs.current);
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
          {/* An open fight goes on behind the other tabs, without camera and sound. */}
          <View
            {...(!showsFights && coveredPage)}
            style={[StyleSheet.absoluteFill, !showsFights && coveredPage.style]}
          >
            <OnScreen value={active && !isCovered && showsFights}>
              <BattleZoneFlow
                session={session}
                fightToken={requests.fightToken}
                fightZoneId={requests.fightZoneId}
                onWatching={setWatching}
                onExitEntry={onExitEntry}
              />
            </OnScreen>
          </View>
          {shown && !showsFights && <UnbuiltPart name={shown.label} />}
        </ScreenSlide>
      </ZoneFrame>
      <SlideCover>
        {game && <UnbuiltPart name={practiceTitle(game)} onClose={onPracticeClose} />}
      </SlideCover>
    </>
  );
}
