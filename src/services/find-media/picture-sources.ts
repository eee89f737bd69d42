import { serverAddress } from "../http/api-servers";
import { path } from "../http/path";
import type { Session } from "../http/session";
import { imageRequestHeaders, normalizeImageUrl } from "./find-image";

interface PictureSource {
  uri: string;
  headers?: Record<string, string>;
}

interface Wanted extends Session {
  findId: string;
  remoteUrl: string;
  proxyPath: string;
}

const STORED_ID = /^[\da-f]{8}-[\da-f]{4}-[1-5][\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i;

/** Whether the server made this id; those of samples are none that it knows. */
export const isStoredFindId = (id: string): boolean => STORED_ID.test(id);

/** Where a picture may be, in the order to try: on the user's server, then at its own address. */
export function pictureSources({ apiBaseUrl, deviceKey, findId, remoteUrl, proxyPath }: Wanted) {
  const sources: PictureSource[] = [];
  const ownPath = proxyPath.trim();
  const thumbnail = ownPath.startsWith("/")
    ? ownPath
    : isStoredFindId(findId) && path`/api/v1/finds/${findId}/thumbnail`.address;
  if (apiBaseUrl && deviceKey && thumbnail) {
    sources.push({
      uri: serverAddress(apiBaseUrl) + thumbnail,
      headers: { Authorization: `Bearer ${deviceKey}` },
    });
  }
  const uri = normalizeImageUrl(remoteUrl);
  if (uri) sources.push({ uri, headers: imageRequestHeaders(uri) });
  return sources;
}
