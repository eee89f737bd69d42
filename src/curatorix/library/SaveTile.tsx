import { findImageUrl } from "../../services/find-media/find-image";
import { initial } from "../../words/initial";
import { moreOptions } from "../look/more-options";
import { PictureTile } from "./PictureTile";
import { coverAspect, findTitle, type ShownFind, tileWords } from "./tile-words";

interface SaveTileProps {
  find: ShownFind;
  /** Whether it is chosen for a room; left out where nothing is chosen. */
  isSelected?: boolean;
  onPress: () => void;
  /** Opens what else can be done with the find. */
  onLongPress?: () => void;
}

/** A find on a shelf. */
export function SaveTile({ find, isSelected, onPress, onLongPress }: SaveTileProps) {
  const title = findTitle(find);
  const { kicker, detail } = tileWords(find);
  return (
    <PictureTile
      aria-label={title}
      aria-selected={isSelected}
      onPress={onPress}
      {...moreOptions(onLongPress)}
      picture={{
        findId: find.id,
        remoteUrl: findImageUrl(find),
        mark: initial(kicker || title),
      }}
      aspectRatio={coverAspect(find)}
      kicker={isSelected ? "Selected" : kicker}
      title={title}
      detail={detail}
    />
  );
}
