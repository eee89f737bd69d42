import { useStore } from "../../platform/store";
import { useShell } from "../shell";
import { BattleZoneScreen } from "../unbuilt";
import { useNavigation } from "../use-navigation";
import { closePractice, returnFromZone } from "../zone-requests";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

function Zone({ session }: OverlayProps<"battlezone">) {
  const shell = useShell();
  const { pop, openStore } = useNavigation();
  return (
    <BattleZoneScreen
      {...useStore(shell.zoneIntents)}
      {...session}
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
