import type { ImageSourcePropType } from "react-native";
import pasta from "../../assets/saves/pasta.jpg";
import { findImageUrl } from "../../services/find-media/find-image";
import type { SearchHit } from "./search-hit";

/** Rows take turns: each kind has its own colours and its own sign at the end. */
const KINDS = ["places", "audio", "draft"] as const;

export interface SavedRow {
  id: string;
  title: string;
  /** With its "#". */
  tag: string;
  kind: (typeof KINDS)[number];
  subtitle: string;
  findId?: string;
  imageUrl?: string;
  /** One that the app brings. */
  picture?: ImageSourcePropType;
  /** What opens; an example opens nothing. */
  hit?: SearchHit;
}

const MOST_ROWS = 4;

/** The first finds, or examples of what could be saved. */
export function savedRows(hits: readonly SearchHit[]): SavedRow[] {
  const rows = hits.flatMap((hit) => savedRow(hit) ?? []).slice(0, MOST_ROWS);
  return rows.length > 0
    ? rows.map((row, i) => ({ ...row, kind: KINDS[i % KINDS.length] }))
    : SEARCH_SAVED_SHOWCASE;
}

function savedRow(hit: SearchHit): Omit<SavedRow, "kind"> | null {
  const { id, title, subtitle = "Saved locally" } = hit;
  const words = { id, title, subtitle, hit };
  if (hit.kind === "finds") {
    const { category, kind } = hit.find;
    return {
      ...words,
      tag: `#${category.toLowerCase() || kind || "saved"}`,
      findId: hit.find.id,
      imageUrl: findImageUrl(hit.find),
    };
  }
  if (hit.kind !== "collectionItems") return null;
  return { ...words, tag: "#item", findId: hit.item.find_id, imageUrl: hit.item.image_url.trim() };
}

const SEARCH_SAVED_SHOWCASE: SavedRow[] = [
  {
    id: "s-pasta",
    title: "Undefeated pasta spot",
    tag: "#places",
    kind: "places",
    subtitle: "Shared in Sunday table • 2h ago",
    picture: pasta,
  },
  {
    id: "s-audio",
    title: "Voice memo snippet",
    tag: "#audio",
    kind: "audio",
    subtitle: "Transcribed offline • yesterday",
  },
  {
    id: "s-draft",
    title: "Draft: follow-up message",
    tag: "#draft",
    kind: "draft",
    subtitle: "Polished via Humanize",
  },
];
