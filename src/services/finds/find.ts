import {
  anyRecord,
  id,
  listOf,
  moment,
  optional,
  recordReader,
  text,
  textOrNull,
  written,
} from "../http/record-reader";

/** What the server has made of a find. Its insides come as the source gave them. */
const readAnalysis = recordReader({
  /** "pending", "running", "ready", "partial" or "failed". */
  status: text,
  /** Facts about the source: author, size, pictures. */
  meta: optional(anyRecord),
  payload: optional(anyRecord),
  stages: optional(listOf((sent) => sent)),
});

const fields = {
  id,
  url: written(),
  text: written(),
  note: text,
  /** The app it was shared from; "kiru" for one made in this app. */
  source_app: written(),
  /** The shelf that it is on. */
  category: written("Other"),
  title: written(),
  tags: listOf(text),
  kind: text,
  summary: text,
  subtags: listOf(text),
  entities: listOf(recordReader({ name: text, type: text })),
  published_at: textOrNull,
  created_at: moment,
  /** False for a find of somebody else's. */
  mine: (sent: unknown) => sent !== false,
};

const readListed = recordReader({
  ...fields,
  analysis: (sent) => optional(readAnalysis)(sent) ?? { status: "pending", meta: {} },
});

/** A saved link, text or picture, as lists have it. */
export const readFind = (sent: unknown) => ({
  ...readListed(sent),
  /** Missing where the list leaves notes out, which says nothing of this one. */
  told_note: textOrNull(anyRecord(sent).note) ?? undefined,
});
export type Find = ReturnType<typeof readFind>;

/** A find as the server sends it alone: then a missing analysis means that none is due. */
export const readSingleFind = recordReader({
  ...fields,
  topic: text,
  analysis: optional(readAnalysis),
});
export type SingleFind = ReturnType<typeof readSingleFind>;

/** Whether the server is still to find out what it can. */
export const isBeingRead = ({ analysis }: Pick<SingleFind, "analysis">): boolean =>
  analysis?.status === "pending" || analysis?.status === "running";
