import { recordOf, textOf } from "../http/json-record";

/** What the server has made of a find. Its insides come as the source gave them. */
export interface FindAnalysis {
  status: "pending" | "running" | "ready" | "partial" | "failed";
  /** Facts about the source: author, size, pictures. */
  meta?: Record<string, unknown>;
  payload?: Record<string, unknown>;
  level?: number;
  confidence?: number;
  gaps?: unknown[];
  sources?: unknown[];
  stages?: unknown[];
}

/** A saved link, text or picture. */
export interface Find {
  id: string;
  url: string;
  text: string;
  note: string;
  /** The app it was shared from; "kiru" for one made in this app. */
  source_app: string;
  /** The shelf that it is on. */
  category: string;
  title: string;
  tags: string[];
  kind: string;
  summary: string;
  subtags: string[];
  entities: { name: string; type: string }[];
  analysis: FindAnalysis;
  published_at: string | null;
  created_at: string;
  /** False for a find of somebody else's. */
  mine: boolean;
}

/** A find as the server sends it alone: any field but the id may be missing. */
export type SentFind = Pick<Find, "id"> & Partial<Find> & { topic?: string };

/** A find of a list, with every field. */
export function readFind(sent: unknown): Find {
  const find = recordOf(sent);
  return {
    id: String(find.id || ""),
    url: String(find.url || ""),
    text: String(find.text || ""),
    note: textOf(find.note),
    source_app: String(find.source_app || ""),
    category: String(find.category || "Other"),
    title: String(find.title || ""),
    tags: listOf(find.tags),
    kind: textOf(find.kind),
    summary: textOf(find.summary),
    subtags: listOf(find.subtags),
    entities: listOf(find.entities),
    analysis: isObject(find.analysis) ? find.analysis : { status: "pending", meta: {} },
    published_at: typeof find.published_at === "string" ? find.published_at : null,
    created_at: String(find.created_at || ""),
    mine: find.mine !== false,
  };
}

const listOf = (value: unknown) => (Array.isArray(value) ? value : []);

const isObject = (value: unknown): value is FindAnalysis =>
  typeof value === "object" && value !== null;
