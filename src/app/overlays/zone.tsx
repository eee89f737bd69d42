import { useState } from "react";
import type { ZoneRequest } from "../../battlezone/home/battle-zone";
import { createSlot } from "../../platform/slot";
import { later } from "../later";
import { useNavigation } from "../use-navigation";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

export const BattleZoneScreen = later(
  () => import("../../battlezone/home/BattleZoneScreen"),
  "BattleZoneScreen",
);

function Zone({ session }: OverlayProps<"battlezone">) {
  const { pop } = useNavigation();
  const [requests] = useState(() => createSlot<ZoneRequest>());
  return <BattleZoneScreen {...session} requests={requests} onClose={pop} />;
}

export const zoneOverlays: OverlayScreens<"battlezone"> = {
  battlezone: { routeKey: () => "battlezone", stays: true, draw: forSignedIn(Zone) },
};
