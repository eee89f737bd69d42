import { metaOf, payloadOf, pictureOf, type Reading, themeOf } from "./reading";

/** The shelf of what has no other. */
export const OTHER = "Other";

/** A link, a note or a photo that somebody saved. */
export interface Find {
  id: string;
  url: string;
  text: string;
  note: string;
  source_app: string;
  kind: string;
  title: string;
  summary: string;
  /** The name of its shelf. */
  category: string;
  tags: string[];
  subtags: string[];
  entities: { name: string; type: string }[];
  published_at: string | null;
  created_at: string;
  analysis: {
    status: "pending" | "running" | "ready" | "partial" | "failed";
    meta: object;
    payload: object;
  };
  /** The name of the source's picture, "" without one. */
  picture: string;
  /** A photo that came with the save, as Base64 text. */
  photo: string;
  /** The user chose the shelf: an analysis leaves it. */
  isFiled: boolean;
  /** The shelf that its analysis would choose. */
  ownShelf: string;
}

export function newFind(created_at: string, fields: Partial<Find>): Find {
  return {
    id: crypto.randomUUID(),
    url: "",
    text: "",
    note: "",
    source_app: "",
    kind: "",
    title: "",
    summary: "",
    category: OTHER,
    tags: [],
    subtags: [],
    entities: [],
    published_at: null,
    analysis: { status: "pending", meta: {}, payload: {} },
    picture: "",
    photo: "",
    isFiled: false,
    ownShelf: OTHER,
    ...fields,
    created_at,
  };
}

export const isBeingRead = ({ analysis }: Find): boolean =>
  analysis.status === "pending" || analysis.status === "running";

export function learnFrom(find: Find, reading: Reading): void {
  const { kind, title, summary, tags, entities = [] } = reading;
  const theme = themeOf(reading);
  Object.assign(find, { kind, title, summary, tags, entities, picture: pictureOf(reading) });
  find.subtags = theme ? [theme] : [];
  find.analysis.meta = metaOf(reading);
  find.analysis.payload = payloadOf(reading);
}
