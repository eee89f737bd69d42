import { sendLarge } from "../../platform/send-large";
import { UploadFailure } from "../../platform/upload.types";
import { ApiError, isUnreachableError } from "./api-error";

export const FETCH_TIMEOUT_MS = 12_000;
/** Signing in may wait for a server that has to wake up. */
export const AUTH_FETCH_TIMEOUT_MS = 45_000;
/** Uploads of photos and videos. */
export const CREATOR_UPLOAD_TIMEOUT_MS = 120_000;

/** From so many letters on a text, like that of a photo, can need longer than the time limit to go up. */
const LARGE = 100_000;

interface Options extends RequestInit {
  headers?: Record<string, string>;
}

/**
 * The reply, whatever its status; fails with status 0 when it doesn't come in time. A cookie would outlive its user
 * on the phone, and tell the server of them in the next one's calls.
 */
export async function fetchWithTimeout(
  url: string,
  options: Options = {},
  timeoutMs = FETCH_TIMEOUT_MS,
): Promise<Response> {
  const { method, headers, body } = options;
  if (method === "POST" && typeof body === "string" && body.length >= LARGE) {
    return postLarge(url, body, headers, timeoutMs);
  }
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeoutMs);
  try {
    return await fetch(url, { ...options, credentials: "omit", signal: abort.signal });
  } catch (error) {
    throw abort.signal.aborted ? timedOut(url, timeoutMs) : error;
  } finally {
    clearTimeout(timer);
  }
}

/** The time limit begins anew as long as the text gets on: given up, it would begin anew itself, for ever. */
async function postLarge(
  address: string,
  body: string,
  headers: Options["headers"] = {},
  timeoutMs: number,
): Promise<Response> {
  try {
    const upload = { address, headers, timeoutMs, onProgress() {} };
    const { status, text } = await sendLarge(body, upload);
    return new Response(text || null, { status });
  } catch (failure) {
    const isLate = failure instanceof UploadFailure && failure.reason === "time";
    throw isLate ? timedOut(address, timeoutMs) : new TypeError("Network request failed");
  }
}

function timedOut(url: string, timeoutMs: number): ApiError {
  const words = `Timed out after ${Math.round(timeoutMs / 1000)}s`;
  return new ApiError(0, `${words} (${withoutKey(url)})`, words);
}

/** Messages end up in reports, so an address that carries a key goes without its query. */
function withoutKey(url: string): string {
  const [address = "", query = ""] = url.split("?");
  return /(^|&)key=/.test(query) ? address : url;
}

/** Tries once more, at once, when the server can't be reached. A reply is never asked for again. */
export async function fetchWithTimeoutRetry(
  url: string,
  options?: Options,
  timeoutMs = AUTH_FETCH_TIMEOUT_MS,
): Promise<Response> {
  try {
    return await fetchWithTimeout(url, options, timeoutMs);
  } catch (error) {
    if (!isUnreachableError(error)) throw error;
    return fetchWithTimeout(url, options, timeoutMs);
  }
}
