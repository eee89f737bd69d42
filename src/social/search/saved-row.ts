import type { ImageSourcePropType } from "react-native";
import pasta from "../../assets/saves/pasta.jpg";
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
  remoteUrl?: string;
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
  const { id, title, subtitle = "Saved locally", thumb } = hit;
  const tag =
    hit.kind === "finds" ? hit.find.category.toLowerCase() || hit.find.kind || "saved" : "item";
  return thumb ? { id, title, subtitle, tag: `#${tag}`, ...thumb, hit } : null;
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
