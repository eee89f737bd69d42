import { PillSwitch, type SwitchProps } from "../PillSwitch";
import { homeOnGlow } from "./glow";

const track = {
  on: { backgroundColor: homeOnGlow.ink, borderColor: "transparent" },
  off: { backgroundColor: homeOnGlow.chip, borderColor: homeOnGlow.chipLine },
};
const lit = { ...track, thumb: { backgroundColor: homeOnGlow.plate } };
const dark = { ...track, thumb: { backgroundColor: homeOnGlow.ink } };

/** The switch of everything on the glow. */
export const GlowSwitch = (props: SwitchProps) => (
  <PillSwitch {...props} look={props.value ? lit : dark} />
);
