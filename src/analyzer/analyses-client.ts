import { createAsk } from "../services/http/ask";
import { recordOf, textOf } from "../services/http/json-record";
import { path, query } from "../services/http/path";
import { flag, id, pageOf, recordReader, text, written } from "../services/http/record-reader";
import type { Session } from "../services/http/session";
import { isWebLink } from "./shared-cover-url";

/** How the client of the analyzer asks. Its failures are told in the server's whole words. */
const askAnalyzer = createAsk({
  failureMessage: ({ status, statusText, text: sent, data }) =>
    textOf(recordOf(data).detail) || sent || statusText || `HTTP ${status}`,
});

const readFields = recordReader({
  id,
  title: written("Reel pack"),
  topic: written(),
  /** "image" or "video" for a file from the phone, else a link. */
  kind: written(),
  /** "pending", "running", "failed" or "cancelled"; anything else is finished. */
  status: written("pending"),
  url: written(),
  created_at: written(),
  has_thumb: flag,
  /** The address of a picture. */
  cover: text,
});

/** An analysis of a post, a photo or a clip, as lists have it. */
function readAnalysis(sent: unknown) {
  const item = readFields(sent);
  return { ...item, has_thumb: item.has_thumb || isWebLink(item.url) };
}
export type CreatorPackItem = ReturnType<typeof readAnalysis>;

const ANALYSES = path`/api/v1/analyzer`;

/** The user's analyses, newest first. */
export const listCreatorPacks = (session: Session, before?: string | null) =>
  askAnalyzer(session, "GET", path`${ANALYSES}${query({ before })}`, pageOf(readAnalysis));

/** Where the server has the picture of an analysis. */
export const analysisThumbPath = (analysisId: string): string =>
  path`${ANALYSES}/${analysisId}/thumbnail`.address ?? "";
