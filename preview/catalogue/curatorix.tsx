/*
 * Builds the specimens of the shelves: folder cards side by side and in a list, an inbox of things
 * friends sent, and a whole library screen with sixty shelves. The shelf data is computed from an
 * index, so counts, fresh marks and covers vary but are the same on each load. The samples keep no
 * state: pressing a card or answering a share changes nothing on show.
 */
import type { ComponentProps } from "react";
import { View } from "react-native";
import { CuratorixHub } from "../../src/curatorix/hub/CuratorixHub";
import { FriendShareInbox } from "../../src/curatorix/hub/FriendShareInbox";
import { ShelfFolderCard } from "../../src/curatorix/hub/ShelfFolderCard";
import type { ShelfCard } from "../../src/curatorix/library/shelf-cards";
import { FIND_CATEGORIES } from "../../src/services/find-media/collection-of";
import { HOME_GLOW_CANVAS } from "../../src/ui/glow/glow";
import { ShellGlowHost } from "../../src/ui/glow/HomeGlowFill";
import { Cards } from "./Cards";
import { Opens } from "./Opens";
import { picture } from "./picture";

const nothing = () => {};

/**
 * One card for each known category, plus one with a long name. The index 5 gives a count of 35, 2
 * fresh and the cover sea-5. Indexes that divide by 4, including 0, get no cover, so cards without
 * a picture are mixed in.
 */
const SHELVES: ShelfCard[] = [
  ...FIND_CATEGORIES.map((category, i) => ({
    category,
    count: i * 7,
    fresh: i % 3,
    cover: i % 4 ? picture(`sea-${i}`) : undefined,
  })),
  { category: "everything for a balcony in the monsoon", count: 1, fresh: 1 },
];

/**
 * Enough shelves to make the screen scroll. The index 7 gives Shelf 8 with a count of 49, 3 fresh
 * and the cover camp-7.
 */
const SIXTY: ShelfCard[] = Array.from({ length: 60 }, (_, i) => ({
  category: `Shelf ${i + 1}`,
  count: i * 7,
  fresh: i % 4,
  cover: picture(`${["sea", "bowl", "camp", "books", "plant"][i % 5]}-${i}`),
}));

/**
 * The flag goes to the container and to each card, as both have to agree on the layout. Cards are
 * keyed by category, so a category may appear only once.
 */
const Folders = ({ list }: { list: boolean }) => (
  <Cards list={list}>
    {SHELVES.map((card) => (
      <ShelfFolderCard
        key={card.category}
        card={card}
        list={list}
        onPress={nothing}
        onLongPress={nothing}
      />
    ))}
  </Cards>
);

/**
 * Without as const the kind would widen to string and no longer fit the type of the inbox's prop.
 */
const find = { kind: "find", shelf_name: "", find_id: "f" } as const;
/**
 * The second share has neither title nor sender, to show what stands in for them. The third is a
 * shelf, and its own kind and shelf name have to follow the spread to win over those of find.
 */
const shares: ComponentProps<typeof FriendShareInbox>["friendShares"] = [
  { ...find, id: "1", find_title: "A theatre in a matchbox", sharer_name: "Diya Menon" },
  { ...find, id: "2", find_title: "", sharer_name: "" },
  { ...find, id: "3", kind: "shelf", shelf_name: "Places", find_title: "", sharer_name: "Kabir" },
];

/**
 * The way back comes from outside, so that the screen can close itself in the catalogue.
 */
const ManyShelves = ({ onBack }: { onBack: () => void }) => (
  <ShellGlowHost>
    <CuratorixHub
      pickActive={false}
      savedCount={5000}
      foldersCount={SIXTY.length}
      busy={false}
      error=""
      onPullRefresh={async () => {}}
      onBack={onBack}
      onOpenSearch={nothing}
      onShareLink={nothing}
      recent={[]}
      shelves={SIXTY}
      findImage={() => ""}
      findTitle={({ title }) => title}
      onOpenFind={nothing}
      onOpenShelf={nothing}
      onLongPressShelf={nothing}
      selectedIds={[]}
    />
  </ShellGlowHost>
);

/**
 * The inbox is asked about each share by id: 1 is being kept and 2 declined, which leaves 3 at
 * rest. These answers are fixed, so the states stay as they are. For the last specimen, Opens
 * hands a close function to the screen it shows, and that becomes the screen's way back.
 */
export const curatorixSpecimens = [
  { title: "Shelves side by side", node: <Folders list={false} /> },
  { title: "Shelves below each other", node: <Folders list /> },
  {
    title: "What friends have sent: one is being kept, one declined",
    node: (
      <View style={{ padding: 16, backgroundColor: HOME_GLOW_CANVAS }}>
        <FriendShareInbox
          friendShares={shares}
          isKeepingShare={(id) => id === "1"}
          isDecliningShare={(id) => id === "2"}
          onOpenFriendShare={nothing}
          onKeepFriendShare={async () => false}
          onDeclineFriendShare={async () => false}
        />
      </View>
    ),
  },
  {
    title: "A library of many shelves",
    node: <Opens label="Sixty shelves" screen={(close) => <ManyShelves onBack={close} />} />,
  },
];
