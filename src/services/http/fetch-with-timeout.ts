import { ApiError, isUnreachableError } from "./api-error";

export const FETCH_TIMEOUT_MS = 12_000;
/** Signing in may wait for a server that has to wake up. */
export const AUTH_FETCH_TIMEOUT_MS = 45_000;
/** Uploads of photos and videos. */
export const CREATOR_UPLOAD_TIMEOUT_MS = 120_000;

/**
 * The reply, whatever its status; fails with status 0 when it doesn't come in time. A cookie would outlive its user
 * on the phone, and tell the server of them in the next one's calls.
 */
export async function fetchWithTimeout(
  url: string,
  options: RequestInit = {},
  timeoutMs = FETCH_TIMEOUT_MS,
): Promise<Response> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeoutMs);
  try {
    return await fetch(url, { ...options, credentials: "omit", signal: abort.signal });
  } catch (error) {
    if (!abort.signal.aborted) throw error;
    const words = `Timed out after ${Math.round(timeoutMs / 1000)}s`;
    throw new ApiError(0, `${words} (${withoutKey(url)})`, words);
  } finally {
    clearTimeout(timer);
  }
}

/** Messages end up in reports, so an address that carries a key goes without its query. */
function withoutKey(url: string): string {
  const [address = "", query = ""] = url.split("?");
  return /(^|&)key=/.test(query) ? address : url;
}

/** Tries once more, at once, when the server can't be reached. A reply is never asked for again. */
export async function fetchWithTimeoutRetry(
  url: string,
  options?: RequestInit,
  timeoutMs = AUTH_FETCH_TIMEOUT_MS,
): Promise<Response> {
  try {
    return await fetchWithTimeout(url, options, timeoutMs);
  } catch (error) {
    if (!isUnreachableError(error)) throw error;
    return fetchWithTimeout(url, options, timeoutMs);
  }
}
