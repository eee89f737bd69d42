import { View } from "react-native";
import { ActionTile } from "../../src/ui/action-tile/ActionTile";
import type { ActionTileItem } from "../../src/ui/action-tile/item";
import { HOME_GLOW_CANVAS } from "../../src/ui/glow/glow";
import { useDsTheme } from "../../src/ui/look/theme";
import { WriterIcon } from "../../src/ui/WriterIcon";

const nothing = () => {};

const plain: ActionTileItem = { id: "plain", label: "Search", icon: "search" };
const full: ActionTileItem = {
  id: "full",
  label: "Rewrite",
  icon: "rewrite",
  lede: "Say the same thing in other words, as short or as long as you like",
  well: "sun",
  tag: "New",
  tagTone: "coral",
};
const items: ActionTileItem[] = [
  plain,
  full,
  { ...full, id: "cta", well: "coral", tagTone: "emerald", cta: "Open" },
  { ...full, id: "bare", well: "muted", tagTone: "amber", chevron: false },
];
const rooms: ActionTileItem = {
  ...full,
  id: "rooms",
  label: "Rooms",
  icon: "rooms",
  live: true,
  faceStack: true,
};

/** Each item as it is, and the last one selected. */
function Tiles({
  of,
  ...variant
}: {
  of: ActionTileItem[];
  clay?: boolean;
  compact?: boolean;
  onGlow?: boolean;
}) {
  return (
    <View
      style={{
        flexDirection: variant.compact ? "row" : "column",
        flexWrap: variant.compact ? "wrap" : "nowrap",
        gap: 10,
      }}
    >
      {of.map((item, i) => (
        <ActionTile
          key={item.id}
          item={item}
          selected={i === of.length - 1}
          onPress={nothing}
          {...variant}
        />
      ))}
    </View>
  );
}

const ICONS = [
  "pencil",
  "grammar",
  "rewrite",
  "rephrase",
  "translate",
  "detect",
  "humanize",
  "image",
  "search",
  "curatorix",
  "rooms",
  "chats",
  "any other name",
];

function Icons() {
  const { scheme } = useDsTheme();
  return (
    <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 16 }}>
      {ICONS.map((name) => (
        <WriterIcon key={name} name={name} size={48} color={scheme.onBackground} />
      ))}
    </View>
  );
}

export const actionTileSpecimens = [
  {
    title: "Rows on the glow",
    node: (
      <View style={{ padding: 16, backgroundColor: HOME_GLOW_CANVAS }}>
        <Tiles of={items} clay={false} onGlow />
      </View>
    ),
  },
  { title: "Soft rows", node: <Tiles of={items} clay={false} /> },
  { title: "Soft cards", node: <Tiles of={[...items, rooms]} clay={false} compact /> },
  { title: "Clay cards", node: <Tiles of={[plain, full]} /> },
  { title: "Clay tiles", node: <Tiles of={[plain, full]} compact /> },
  { title: "Writer icons", node: <Icons /> },
];
