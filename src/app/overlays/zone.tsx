import { useStore } from "../../platform/store";
import { type ApiSession, useShell } from "../shell";
import { BattleZoneScreen } from "../unbuilt";
import { useNavigation } from "../use-navigation";
import { closePractice, returnFromZone } from "../zone-requests";
import { forSignedIn, type OverlayScreens } from "./overlay-screen";

function Zone({ session: { apiBaseUrl, deviceKey } }: { session: ApiSession }) {
  const shell = useShell();
  const { pop, openStore } = useNavigation();
  return (
    <BattleZoneScreen
      {...useStore(shell.zoneIntents)}
      apiBaseUrl={apiBaseUrl}
      deviceKey={deviceKey}
      active
      onPracticeClose={() => closePractice(shell)}
      onExitEntry={() => returnFromZone(shell)}
      onClose={pop}
      onOutOfCredits={openStore}
    />
  );
}

export const zoneOverlays: OverlayScreens<"battlezone"> = {
  battlezone: { routeKey: () => "battlezone", draw: forSignedIn(Zone) },
};
