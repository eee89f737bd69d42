import { homeOnGlow } from "../../ui/glow/glow";
import { homeLook } from "../../ui/home-look";
import { PillSwitch, type SwitchProps } from "../../ui/PillSwitch";
import { homeSoftShadow } from "../../ui/shadows";

const look = {
  on: { backgroundColor: homeLook.emerald, borderColor: "transparent" },
  off: { backgroundColor: homeOnGlow.chip, borderColor: homeOnGlow.chipLine },
  thumb: { ...homeSoftShadow, backgroundColor: homeOnGlow.ink },
};

export const MintSwitch = (props: SwitchProps) => <PillSwitch {...props} look={look} />;
