/*
 * Shows one rail of cards in its various forms: with choice, folded, compact, headless and empty.
 * Rail completes the fixed ITEMS with ids, labels and handlers, and passes its other props
 * straight on to RecentShareReelRail.
 */
import { useState } from "react";
import { View } from "react-native";
import { RecentShareReelRail } from "../../src/services/find-media/RecentShareReelRail";
import type { ShareReelItem } from "../../src/services/find-media/ShareReelCard";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { homeGlowCompactStyle } from "../../src/ui/glow/glow";
import { picture } from "./picture";

/**
 * The three omitted fields depend on position or state, so Rail fills them in on each draw.
 */
const ITEMS: Omit<ShareReelItem, "id" | "accessibilityLabel" | "onPress">[] = [
  { title: "Night market behind the old mill", cover: picture("street-2"), detail: "Places" },
  { title: "Sunday zone", detail: "3 inside", live: true },
  { title: "🌿 Ferns" },
  { title: "a picture that is gone", cover: picture("nothing-0") },
  { title: "" },
];

/**
 * The rest is spread after items, so an items prop replaces the built cards, as the empty specimen
 * does with [].
 */
function Rail({
  picks,
  ...form
}: { picks?: boolean } & Partial<Parameters<typeof RecentShareReelRail>[0]>) {
  // Holds ids, which are positions in ITEMS. With picks the first card starts out selected;
  // without it, selected stays unset whatever is pressed.
  const [picked, setPicked] = useState(["0"]);
  const items = ITEMS.map((item, index) => {
    const id = String(index);
    const isPicked = picked.includes(id);
    return {
      ...item,
      id,
      selected: picks && isPicked,
      accessibilityLabel: `Open ${item.title}`,
      // Takes the card out or puts it in: from ["0"], pressing card 2 gives ["0", "2"], and
      // pressing card 0 then leaves ["2"].
      onPress: () => setPicked(isPicked ? picked.filter((other) => other !== id) : [...picked, id]),
    };
  });
  return (
    <View style={{ ...homeGlowCompactStyle, padding: 20, borderRadius: 24, overflow: "hidden" }}>
      <RecentShareReelRail items={items} {...form} />
    </View>
  );
}

export const railSpecimens = [
  { title: "Open, with cards to choose", node: <Rail picks title="Recently saved" /> },
  {
    title: "Folded, with something at its side",
    node: <Rail initiallyCollapsed headAside={<GlowButton label="View all" />} />,
  },
  { title: "Parted from what follows", node: <Rail compact title="Recent private zones" /> },
  { title: "Without a head", node: <Rail headless /> },
  {
    title: "Empty",
    node: <Rail items={[]} title="Recent analyses" emptyLabel="Nothing analyzed yet." />,
  },
];
