/** What a tile opens, and how it is told apart. */
export interface ActionTileItem {
  id: string;
  label: string;
  /** The name of a writer icon. */
  icon: string;
  /** A line under the title. */
  lede?: string;
  well?: "sun" | "coral" | "muted";
  tag?: string;
  tagTone?: "coral" | "emerald" | "amber" | "purple";
  /** The text of the pill at the end; without it there is a chevron. */
  cta?: string;
  chevron?: boolean;
  live?: boolean;
  /** The faces of a room in place of the tag. */
  faceStack?: boolean;
}

/** What a screen reader says of a tile. */
export function spokenLabel({ label, lede }: ActionTileItem): string {
  return lede ? `${label}. ${lede}` : label;
}

export interface TileProps {
  item: ActionTileItem;
  selected: boolean;
  onPress: () => void;
}
