import type { ComponentProps } from "react";
import { GlowSheet } from "../../../ui/glow/GlowSheet";
import { useReduceMotion } from "../../../ui/reduce-motion";
import { ZonePress } from "./ZonePress";

type ZoneSheetProps = Omit<ComponentProps<typeof GlowSheet>, "animationType" | "aside">;

/** A sheet over a live zone. It never closes itself. */
export const ZoneSheet = (props: ZoneSheetProps) => (
  <GlowSheet
    {...props}
    animationType={useReduceMotion() ? "none" : "slide"}
    aside={<ZonePress label="Close" disabled={props.isBusy} onPress={props.onClose} />}
  />
);
