import { uploadForm } from "../platform/upload";
import { UploadFailure } from "../platform/upload.types";
import { ApiError } from "../services/http/api-error";
import { serverAddress } from "../services/http/api-servers";
import { CREATOR_UPLOAD_TIMEOUT_MS } from "../services/http/fetch-with-timeout";
import { readJson } from "../services/http/json-record";
import { hearTold } from "../services/http/just-told";
import type { Session } from "../services/http/session";
import { ANALYSES, type CreatorPack, readPackReply } from "./analyses-client";
import type { PickedMedia } from "./types";

const NO_REPLY = {
  network: "Upload failed. Check your connection.",
  time: "Upload timed out. Try a shorter clip.",
};

/** Begins to analyze a file. `onProgress` hears how much of it is up, from 0 to 1. */
export async function uploadCreatorMedia(
  { apiBaseUrl, deviceKey }: Session,
  { uri, filename, mime }: PickedMedia,
  notes: string,
  onProgress: (share: number) => void,
): Promise<CreatorPack> {
  const file = { uri, name: filename, type: mime || "application/octet-stream" };
  const { status, text } = await uploadForm({
    address: `${serverAddress(apiBaseUrl)}${ANALYSES.address}/media`,
    headers: { Accept: "application/json", Authorization: `Bearer ${deviceKey}` },
    fields: [
      ["filename", filename],
      ["notes", notes],
      ["file", file],
    ],
    timeoutMs: CREATOR_UPLOAD_TIMEOUT_MS,
    onProgress,
  }).catch((failure) => {
    throw failure instanceof UploadFailure ? new ApiError(0, NO_REPLY[failure.reason]) : failure;
  });
  hearTold(deviceKey, "POST", ANALYSES, readJson(text));
  return readPackReply(status, text);
}
