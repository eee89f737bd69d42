import { homeOnGlow } from "../../ui/glow/glow";
import { PillSwitch, type SwitchProps } from "../../ui/PillSwitch";

const track = {
  on: { backgroundColor: homeOnGlow.ink, borderColor: "transparent" },
  off: { backgroundColor: homeOnGlow.chip, borderColor: homeOnGlow.chipLine },
};
const lit = { ...track, thumb: { backgroundColor: homeOnGlow.plate } };
const dark = { ...track, thumb: { backgroundColor: homeOnGlow.ink } };

export const TactileSwitch = (props: SwitchProps) => (
  <PillSwitch {...props} look={props.value ? lit : dark} />
);
