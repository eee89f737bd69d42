import { useEffect, useEffectEvent, useState } from "react";
import type { Session } from "../../../services/http/session";
import { ScreenSlide } from "../look/ScreenSlide";
import { SlideCover } from "../look/SlideCover";
import { useZoneBack } from "../look/use-zone-back";
import { OnScreen } from "../on-screen";
import { practiceKindForGame, practiceTitle } from "../practice-rules";
import { ZONE_TABS } from "./tab-trail";
import { UnbuiltPart } from "./UnbuiltPart";
import { useZoneTabs } from "./use-zone-tabs";
import { ZoneFrame } from "./ZoneFrame";
import type { ZoneRequests } from "./zone-requests.types";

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
  const tabs = useZoneTabs({
    session,
    requests,
    isActive: active,
    isCovered,
    onCalled: () => {
      if (isCovered) onPracticeClose();
    },
  });
  useZoneBack(!isCovered, () => onExitEntry() || tabs.back());

  const tellChrome = useEffectEvent((isShown: boolean) => onChrome?.(isShown));
  useEffect(() => tellChrome(!isCovered), [isCovered]);

  const shown = ZONE_TABS.find(({ id }) => id === tabs.current);
  return (
    <>
      <ZoneFrame
        tab={tabs.current}
        hasProfile={tabs.hasProfile}
        isFull={isCovered}
        isDocked={docked}
        onTab={tabs.choose}
        onClose={() => onExitEntry() || onClose()}
      >
        {shown && (
          <ScreenSlide routeKey={shown.id} direction={tabs.direction}>
            <UnbuiltPart name={shown.label} />
          </ScreenSlide>
        )}
      </ZoneFrame>
      <SlideCover>
        {game && <UnbuiltPart name={practiceTitle(game)} onClose={onPracticeClose} />}
      </SlideCover>
    </>
  );
}
