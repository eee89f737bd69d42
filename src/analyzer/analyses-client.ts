import { ask, readReply } from "../services/http/ask";
import { CREATOR_UPLOAD_TIMEOUT_MS } from "../services/http/fetch-with-timeout";
import { fieldsOf } from "../services/http/json-record";
import { path, query } from "../services/http/path";
import {
  flag,
  id,
  listOf,
  moment,
  nothing,
  optional,
  pageOf,
  type Reader,
  recordReader,
  text,
  written,
} from "../services/http/record-reader";
import type { Session } from "../services/http/session";
import { isWebAddress } from "../words/web-address";

/** "pending" while the server is at it, also once it has begun; then "failed", "cancelled" or another word. */
const status =
  (read: Reader<string>): Reader<string> =>
  (sent) =>
    sent === "running" ? "pending" : read(sent);

const readFields = recordReader({
  id,
  title: written("Reel pack"),
  topic: written(),
  /** "image" or "video" for a file from the phone, else a link. */
  kind: written(),
  status: status(written("pending")),
  url: written(),
  created_at: moment,
  has_thumb: flag,
  /** The address of a picture. */
  cover: text,
});

/** An analysis of a post, a photo or a clip, as lists have it. */
function readAnalysis(sent: unknown) {
  const item = readFields(sent);
  return { ...item, has_thumb: item.has_thumb || isWebAddress(item.url.trim()) };
}
export type CreatorPackItem = ReturnType<typeof readAnalysis>;

export const ANALYSES = path`/api/v1/analyzer`;

/** A text that may come as a number. */
const word: Reader<string> = (sent) =>
  typeof sent === "string" || typeof sent === "number" ? String(sent) : "";

/** Texts whose places count: one that is missing or damaged stays as an empty one. */
const words: Reader<string[]> = (sent) => (Array.isArray(sent) ? sent.map(word) : []);

/** A part of a record that is there whatever was sent. */
const part =
  <Value>(read: Reader<Value>): Reader<Value> =>
  (sent) =>
    read(fieldsOf(sent));

/** Set by the word "1" alone. */
const mark: Reader<boolean> = (sent) => word(sent) === "1";

const readCaption = recordReader({ tone: word, text: word });
const readScores = recordReader({ hook: Number, pacing: Number, clarity: Number, cta: Number });

const readPostingPack = recordReader({
  topic: word,
  mistakes: words,
  fixes: words,
  captions: (sent): ReturnType<typeof readCaption>[] =>
    Array.isArray(sent) ? sent.map(part(readCaption)) : [],
  hooks: words,
  cta: word,
  cover_text: word,
  /** With or without their "#". */
  hashtags: words,
  trending_hashtags: words,
  posting_tips: words,
  /** Out of 100; the others are out of 10. Any of them can be no number. */
  viral_score: Number,
  scores: part(readScores),
});
/** What the server advises for a post. */
export type PostingPack = ReturnType<typeof readPostingPack>;

/** The post as the server has read it. */
const readContext = recordReader({
  title: word,
  author: word,
  caption: word,
  description: word,
  visual: word,
  transcript: word,
  ocr_lines: words,
  tags: words,
});

const readStage = recordReader({
  id: word,
  /** "running" or "failed"; anything else is done. */
  status: word,
  title: word,
  /** A sentence for the user. */
  detail: word,
});
export type AnalysisStage = ReturnType<typeof readStage>;

const readMeta = recordReader({
  filename: text,
  source_url: word,
  /** The server found no picture. */
  cover_miss: mark,
  /** The server has a picture of its own. */
  has_poster: mark,
  image_url: word,
  thumbnail_url: word,
});

const readPack = recordReader({
  id,
  kind: word,
  url: word,
  title: word,
  created_at: moment,
  analysis: part(
    recordReader({
      status: status(word),
      stages: listOf(readStage),
      /** Missing for a post that the server knows nothing more of. */
      meta: optional(readMeta),
      payload: part(
        recordReader({
          /** Missing until it is written. */
          creator: optional(readPostingPack),
          context: optional(readContext),
        }),
      ),
    }),
  ),
});
/** One analysis with all that is known of it. */
export type CreatorPack = ReturnType<typeof readPack>;

/** Reads the reply to an upload. */
export const readPackReply = (status: number, text: string): CreatorPack =>
  readReply({ status, statusText: "", text }, readPack);

/** The user's analyses, newest first. */
export const listCreatorPacks = (session: Session, before?: string | null) =>
  ask(session, "GET", path`${ANALYSES}${query({ before })}`, pageOf(readAnalysis));

/** Where the server has the picture of an analysis. */
export const analysisThumbPath = (analysisId: string): string =>
  path`${ANALYSES}/${analysisId}/thumbnail`.address ?? "";

export const getCreatorPack = (session: Session, packId: string) =>
  ask(session, "GET", path`${ANALYSES}/${packId}`, readPack);

/** Begins to analyze a post. */
export const createCreatorPack = (session: Session, post: { url: string; notes: string }) =>
  ask(session, "POST", ANALYSES, readPack, {
    body: post,
    timeoutMs: CREATOR_UPLOAD_TIMEOUT_MS,
  });

/** Stops a running analysis. */
export const cancelCreatorPack = (session: Session, packId: string) =>
  ask(session, "POST", path`${ANALYSES}/${packId}/cancel`, readPack, { body: {} });

/** Writes the pack anew, with other wishes. No screen offers it yet. */
export const regenerateCreatorPack = (session: Session, packId: string, notes: string) =>
  ask(session, "POST", path`${ANALYSES}/${packId}/regenerate`, readPack, {
    body: { notes },
  });

export const deleteCreatorPack = (session: Session, packId: string) =>
  ask(session, "DELETE", path`${ANALYSES}/${packId}`, nothing);
