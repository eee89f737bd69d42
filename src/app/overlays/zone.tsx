import { useStore } from "../../platform/store";
import { later } from "../later";
import { useShell } from "../shell";
import { useNavigation } from "../use-navigation";
import { closePractice, returnFromZone } from "../zone-requests";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

export const BattleZoneScreen = later(
  () => import("../../battlezone/home/BattleZoneScreen"),
  "BattleZoneScreen",
);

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
      onOutOfCredits={openStore}
      onClose={pop}
    />
  );
}

export const zoneOverlays: OverlayScreens<"battlezone"> = {
  battlezone: { routeKey: () => "battlezone", draw: forSignedIn(Zone) },
};
