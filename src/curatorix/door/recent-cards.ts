/*
 * Turns an analysis or a shelf into the item that a rail draws, with its title, detail line,
 * picture and spoken label. Nothing is loaded here; the caller supplies what a press does.
 */
import { analysisThumbPath, type CreatorPackItem } from "../../analyzer/analyses-client";
import { sharedCoverUrl } from "../../analyzer/shared-cover-url";
import type { ShareReelItem } from "../../services/find-media/ShareReelCard";
import { countOf } from "../../words/count-of";
import type { ShelfCard } from "../library/shelf-cards";

function stateOf(status: string): string {
  switch (status) {
    case "ready":
    case "done":
      return "Ready";
    case "failed":
      return "Failed";
    case "cancelled":
      return "Stopped";
    // Any status not named above reads as work in progress, so "pending", "transcribing" and one
    // added later by the server all say "Working".
    default:
      return "Working";
  }
}

export function analysisCard(item: CreatorPackItem, onPress: () => void): ShareReelItem {
  // Titles and topics of mere blanks are passed over, so the card and its spoken label have words
  // in them.
  const title = item.title.trim() || item.topic.trim() || "Analysis";
  // The item's own cover goes first, then one derived from the post's address. If both are empty,
  // thumbPath below may take over.
  const cover = item.cover.trim() || sharedCoverUrl(item.url);
  return {
    id: item.id,
    title,
    detail: stateOf(item.status),
    cover,
    // The server would be asked before the post's own site.
    thumbPath: item.has_thumb && !cover ? analysisThumbPath(item.id) : undefined,
    accessibilityLabel: `Open analysis ${title}`,
    onPress,
  };
}

export function collectionCard(card: ShelfCard, onPress: () => void): ShareReelItem {
  const { category, count, cover, coverFindId } = card;
  // Used for the detail and the label alike: a count of 1 gives "1 save" and "Art, 1 save".
  const detail = countOf(count, "save");
  return {
    id: category,
    title: category,
    detail,
    cover,
    findId: coverFindId,
    accessibilityLabel: `${category}, ${detail}`,
    onPress,
  };
}
