import { useDsTheme } from "../look/theme";
import { ClayCard } from "./ClayCard";
import { ClayTile } from "./ClayTile";
import type { ActionTileItem } from "./item";
import { glowRowLook, softRowLook } from "./row-looks";
import { SoftCard } from "./SoftCard";
import { resolveSoftLook } from "./soft-look";
import { TileRow } from "./TileRow";

interface ActionTileProps {
  item: ActionTileItem;
  selected?: boolean;
  onPress: () => void;
  /** Half as wide as a row, so that two tiles stand side by side. */
  compact?: boolean;
  clay?: boolean;
  /** For a row that lies on the glow. */
  onGlow?: boolean;
}

/** The entry to a feature: an icon, a title and the way in. */
export function ActionTile({
  selected = false,
  compact = false,
  clay = true,
  onGlow = false,
  ...props
}: ActionTileProps) {
  const { appearance } = useDsTheme();
  const tile = { ...props, selected };
  if (clay) return compact ? <ClayTile {...tile} /> : <ClayCard {...tile} />;
  if (compact) return <SoftCard {...tile} />;
  const look = onGlow
    ? glowRowLook
    : softRowLook(resolveSoftLook(appearance), props.item, selected);
  return <TileRow {...tile} look={look} />;
}
