import type { ViewStyle } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { stan } from "../look/stan";

/** The colours of what is drawn dark, whatever the app's look. */
export const stage = {
  page: "#0c0a09",
  ink: "#FFFFFF",
  muted: "#A8A29E",
  card: "#141210",
  card2: "#1C1917",
  line: "#3F3A36",
  /** The accent. */
  lime: stan.lime,
  /** These two and the accent tell names apart. */
  pink: "#E7E5E4",
  ice: "#D6D3D1",
  rec: stan.danger,
  danger: stan.danger,
  /** On `lime`. */
  onAccent: homeOnGlow.plate,
};

export const geometry = { screenPadding: 16 };

export const stageCard = (): ViewStyle => ({
  borderWidth: 1,
  borderRadius: 22,
  borderColor: stage.line,
  backgroundColor: stage.card,
});

/** The same names as the shared board's theme. */
export function useBoard() {
  const { page, ink, card, line, lime: tint } = stage;
  return { page, ink, card, line, tint };
}
