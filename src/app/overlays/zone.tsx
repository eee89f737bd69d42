import { later } from "../later";
import { useShell } from "../shell";
import { useNavigation } from "../use-navigation";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

export const BattleZoneScreen = later(
  () => import("../../battlezone/home/BattleZoneScreen"),
  "BattleZoneScreen",
);

function Zone({ session }: OverlayProps<"battlezone">) {
  const { pop } = useNavigation();
  return <BattleZoneScreen {...session} requests={useShell().zoneRequests} onClose={pop} />;
}

export const zoneOverlays: OverlayScreens<"battlezone"> = {
  battlezone: { stays: true, draw: forSignedIn(Zone) },
};
