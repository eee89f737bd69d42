/*
 * Gives `PillSwitch` one fixed look. It is built once, outside the component, and passed after the
 * props, so it wins over a `look` among them.
 */
import { homeOnGlow } from "../../ui/glow/glow";
import { homeLook } from "../../ui/look/home-look";
import { homeSoftShadow } from "../../ui/look/shadows";
import { PillSwitch, type SwitchProps } from "../../ui/PillSwitch";

const look = {
  on: { backgroundColor: homeLook.emerald, borderColor: "transparent" },
  off: { backgroundColor: homeOnGlow.chip, borderColor: homeOnGlow.chipLine },
  thumb: { ...homeSoftShadow, backgroundColor: homeOnGlow.ink },
};

export const MintSwitch = (props: SwitchProps) => <PillSwitch {...props} look={look} />;
