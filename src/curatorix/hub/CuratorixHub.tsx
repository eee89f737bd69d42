/*
 * Shows the user's shelves as cards in a grid or a list, under a row of filter chips and a rail of
 * recent finds. What it shows comes from its props; its own state is the chosen filter and the
 * layout. The same page serves for picking finds for a room: sharing, the inbox and the long press
 * then go away, selection marks appear and the import dock stands below. Before it claims that
 * something is empty or gives a number, it makes sure that the library has really come.
 */
import { type ReactNode, useMemo, useState } from "react";
import { RecentShareReelRail } from "../../services/find-media/RecentShareReelRail";
import type { Find } from "../../services/finds/find";
import { ChoiceChips } from "../../ui/glow/ChoiceChips";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { IconButton } from "../../ui/glow/IconButton";
import { type CardLayout, LayoutHead } from "../../ui/glow/LayoutHead";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { RoundAddButton } from "../../ui/glow/RoundAddButton";
import { icons } from "../../ui/icons";
import { TutorialGuide } from "../../ui/tutorials/TutorialGuide";
import { countOf } from "../../words/count-of";
import type { ShelfCard } from "../library/shelf-cards";
import { collectionsActivityStory } from "../look/activity-stories";
import { CuratorixHeader } from "../look/CuratorixHeader";
import { filterEmoji } from "../look/shelf-marks";
import { FriendShareInbox } from "./FriendShareInbox";
import type { FriendSharesProps } from "./friend-shares-props";
import { ShelfFolderCard } from "./ShelfFolderCard";

interface CuratorixHubProps extends FriendSharesProps {
  /** Finds are being chosen for a room. */
  pickActive: boolean;
  /**
   * Stands in the chip for everything, as in "All (8)", and is left out while the library is
   * unknown.
   */
  savedCount: number;
  /**
   * Given apart from the shelves, so the number in the heading doesn't shrink when a filter is on.
   */
  foldersCount: number;
  /**
   * Counts as a first load only while there are no shelves and no recent finds; a later reload
   * leaves the page as it is.
   */
  busy: boolean;
  /** What couldn't be loaded or done; "" for nothing. */
  error: string;
  /** Loads everything anew; the pull ends with it. */
  onPullRefresh: () => Promise<unknown>;
  onBack: () => void;
  onOpenSearch: () => void;
  onShareLink: () => void;
  /** The newest finds. */
  recent: readonly Find[];
  shelves: readonly ShelfCard[];
  findImage: (find: Find) => string;
  findTitle: (find: Find) => string;
  onOpenFind: (findId: string) => void;
  onOpenShelf: (shelf: string) => void;
  /**
   * Not offered while finds are being picked.
   */
  onLongPressShelf: (shelf: string) => void;
  /**
   * Ids of finds. They have a meaning only while pickActive is true and are ignored otherwise.
   */
  selectedIds: readonly string[];
  /** Ends the choosing; stands below the page. */
  importDock?: ReactNode;
  /** The sheets over the page. */
  menus?: ReactNode;
}

/** In place of a shelf's name, which is never empty. */
const ALL = "";

/** The user's shelves, with what was saved last. */
export function CuratorixHub(props: CuratorixHubProps) {
  const { pickActive, error, recent, shelves, onPullRefresh } = props;
  // Keeps the name the user pressed even when no shelf has it any longer; what the page goes by is
  // the filter derived from it.
  const [chosen, setChosen] = useState(ALL);
  // One that was renamed or deleted meanwhile filters nothing.
  const filter = shelves.some(({ category }) => category === chosen) ? chosen : ALL;
  const [layout, setLayout] = useState<CardLayout>("grid");
  // The category doubles as the id of a card, so names must be unique among the shelves. With
  // "Places", "All" and "art", the filter "All" leaves one card and the empty filter leaves three.
  // The result is kept between renders until the shelves or the filter change.
  const shown = useMemo(
    () =>
      shelves
        .filter(({ category }) => filter === ALL || category === filter)
        .map((card) => ({ ...card, id: card.category })),
    [shelves, filter],
  );
  // Looks at all shelves, not at the filtered ones, so a filter can't make the library seem empty.
  const hasNothing = shelves.length === 0 && recent.length === 0;
  const isFirstLoad = props.busy && hasNothing;
  // What didn't come isn't nothing, and nobody can count it.
  const isUnknown = isFirstLoad || (error !== "" && hasNothing);

  // While the library is unknown, the rail and the heading with its number are left out, but the
  // chips and the inbox stay. The note about an empty library needs both no cards and no error, or
  // a failed load would be told as an empty library.
  return (
    <GlowFrame
      header={
        <CuratorixHeader
          title="Curatorix"
          word={pickActive ? "pick" : "kept"}
          line="Your shelves"
          onBack={props.onBack}
        >
          <IconButton
            label="Search and find"
            icon={icons.search}
            pressScale={0.95}
            onPress={props.onOpenSearch}
          />
          {!pickActive && <RoundAddButton label="Share a link" onPress={props.onShareLink} />}
        </CuratorixHeader>
      }
      onBack={props.onBack}
    >
      <PagedScroll
        pages={{
          items: shown,
          // Given below the cards only when there is nothing to show; the complaint carries the
          // error in either case.
          errorBelow: () => (hasNothing ? error : ""),
          isFirstLoad,
          reload: onPullRefresh,
        }}
        complaint={error}
        columns={layout === "grid" ? 2 : 1}
        loadingLabel="Loading finds"
        empty={error ? null : <NoShelves pickActive={pickActive} />}
        header={
          <>
            <TutorialGuide story={collectionsActivityStory} bannerPlaying loop>
              <ChoiceChips
                choices={[
                  { id: ALL, label: isUnknown ? "All" : `All (${props.savedCount})` },
                  ...shelves.map(({ category }) => ({
                    id: category,
                    label: `${filterEmoji(category)} ${category}`,
                  })),
                ]}
                chosen={filter}
                onChoose={setChosen}
                pressScale={0.97}
              />
            </TutorialGuide>
            {!pickActive && <FriendShareInbox {...props} />}
            {!isUnknown && (
              <>
                <RecentFinds {...props} />
                <LayoutHead
                  title="Collections"
                  count={countOf(props.foldersCount, "folder")}
                  layout={layout}
                  labels={{ grid: "Grid view", list: "List view" }}
                  onLayout={setLayout}
                />
              </>
            )}
          </>
        }
      >
        {(card) => (
          <ShelfFolderCard
            card={card}
            list={layout === "list"}
            onPress={() => props.onOpenShelf(card.category)}
            onLongPress={pickActive ? undefined : () => props.onLongPressShelf(card.category)}
          />
        )}
      </PagedScroll>
      {pickActive && props.importDock}
      {props.menus}
    </GlowFrame>
  );
}

/**
 * Turns finds into cards for the rail. The title is used for the spoken label too, so what is seen
 * and what is heard agree.
 */
function RecentFinds(props: CuratorixHubProps) {
  const { recent, pickActive, selectedIds, findTitle, findImage, onOpenFind } = props;
  // Outside of picking, selected is undefined rather than false, so that cards don't pass for
  // things that could be selected.
  const items = recent.map((find) => ({
    id: find.id,
    findId: find.id,
    title: findTitle(find),
    cover: findImage(find),
    selected: pickActive ? selectedIds.includes(find.id) : undefined,
    accessibilityLabel: findTitle(find),
    // The same call in both modes; whether it opens the find or picks it is up to the parent.
    onPress: () => onOpenFind(find.id),
  }));
  return <RecentShareReelRail title="Recently saved" items={items} />;
}

/**
 * The advice depends on the mode, as someone who is picking has to save something before there is
 * anything to import.
 */
const NoShelves = ({ pickActive }: { pickActive: boolean }) => (
  <EmptyNote
    title="Nothing saved yet"
    text={pickActive ? "Save something first, then import it here." : "Share a link to kiru chat."}
  />
);
