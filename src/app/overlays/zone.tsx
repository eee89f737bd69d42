import { useState } from "react";
import { createBattleZone } from "../../battlezone/home/battle-zone";
import { later } from "../later";
import { useShell } from "../shell";
import { useNavigation } from "../use-navigation";
import { returnFromZone } from "../zone-requests";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

export const BattleZoneScreen = later(
  () => import("../../battlezone/home/BattleZoneScreen"),
  "BattleZoneScreen",
);

function Zone({ session }: OverlayProps<"battlezone">) {
  const shell = useShell();
  const { pop } = useNavigation();
  const [zone] = useState(createBattleZone);
  return (
    <BattleZoneScreen
      {...session}
      zone={zone}
      active
      onExitEntry={() => returnFromZone(shell)}
      onClose={pop}
    />
  );
}

export const zoneOverlays: OverlayScreens<"battlezone"> = {
  battlezone: { routeKey: () => "battlezone", draw: forSignedIn(Zone) },
};
