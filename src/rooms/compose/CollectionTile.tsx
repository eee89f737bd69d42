import { PictureTile } from "../../curatorix/library/PictureTile";
import { countOf } from "../../words/count-of";
import { initial } from "../../words/initial";
import { isolated } from "../../words/isolated";
import type { RecentCollection } from "./recent-collections";

interface CollectionTileProps {
  collection: RecentCollection;
  /** Ids of the finds that the room gets, from whatever shelf. */
  picked: readonly string[];
  /** Its finds are on their way. */
  isReading: boolean;
  disabled: boolean;
  onToggle: (shelf: string) => void;
}

/** A shelf that the new room can get. */
export function CollectionTile(props: CollectionTileProps) {
  const { collection, picked, isReading, disabled, onToggle } = props;
  const { category, count, finds, cover, coverFindId } = collection;
  const label = addedLabel(finds.filter(({ id }) => picked.includes(id)).length, count);
  const saves = countOf(count, "save");
  return (
    <PictureTile
      aria-label={label ? `${category}, added` : category}
      aria-selected={label !== ""}
      aria-busy={isReading}
      disabled={disabled}
      onPress={() => onToggle(category)}
      picture={{ findId: coverFindId, remoteUrl: cover, mark: initial(category) }}
      title={category}
      titleLines={1}
      detail={label ? `${isolated(label)} · ${saves}` : saves}
    />
  );
}

function addedLabel(added: number, count: number): string {
  if (added === 0) return "";
  return count > 0 && added >= count ? "Added" : `${added} added`;
}
