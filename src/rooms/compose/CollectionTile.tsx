import { PictureTile } from "../../curatorix/library/PictureTile";
import { useSave } from "../../services/use-save";
import { countOf } from "../../words/count-of";
import { initial } from "../../words/initial";
import type { RecentCollection } from "./recent-collections";

interface CollectionTileProps {
  collection: RecentCollection;
  /** Ids of the finds that the room gets, from whatever shelf. */
  picked: readonly string[];
  /** Settles once the shelf is picked, or isn't any more. */
  onToggle: (shelf: string) => Promise<void>;
}

/** A shelf that the new room can get. */
export function CollectionTile({ collection, picked, onToggle }: CollectionTileProps) {
  const { category, count, finds, cover, coverFindId } = collection;
  // A shelf that can't be loaded stays as it was, without a word.
  const { isSaving, save } = useSave("");
  const label = addedLabel(finds.filter(({ id }) => picked.includes(id)).length, count);
  const saves = countOf(count, "save");
  return (
    <PictureTile
      aria-label={label ? `${category}, added` : category}
      aria-selected={label !== ""}
      aria-busy={isSaving}
      onPress={() => save(() => onToggle(category))}
      picture={{ findId: coverFindId, remoteUrl: cover, mark: initial(category.trim()) }}
      title={category}
      titleLines={1}
      detail={label ? `${label} · ${saves}` : saves}
    />
  );
}

function addedLabel(added: number, count: number): string {
  if (added === 0) return "";
  return count > 0 && added >= count ? "Added" : `${added} added`;
}
