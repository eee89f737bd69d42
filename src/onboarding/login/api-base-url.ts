import { deviceMake } from "../../platform/device";
import { isPlayStoreBuild } from "../../platform/keyboard-side/app-config";
import { isUnreachableError } from "../../services/http/api-error";
import {
  DEVICE_API_BASE_URL,
  EMULATOR_API_BASE_URL,
  LEGACY_PUBLIC_API_URLS,
  PUBLIC_API_BASE_URL,
} from "../../services/http/api-servers";
import { failureText } from "../../services/http/failure-text";

const DEVELOPMENT_URLS = [EMULATOR_API_BASE_URL, DEVICE_API_BASE_URL];

const EMULATOR_WORDS = /generic|sdk_gphone|emulator|goldfish|ranchu|\bsdk_/i;

export const isAndroidEmulator = () => EMULATOR_WORDS.test(deviceMake());

export const defaultApiBaseUrl = () =>
  isAndroidEmulator() ? EMULATOR_API_BASE_URL : PUBLIC_API_BASE_URL;

const normalise = (url: string) => url.trim().replace(/\/+$/, "");

/** The base URL to sign in at, from the one that is stored or typed. */
export function resolveLoginApiBaseUrl(value = ""): string {
  const url = normalise(value);
  if (LEGACY_PUBLIC_API_URLS.includes(url)) return PUBLIC_API_BASE_URL;
  if (isPlayStoreBuild()) {
    return url === "" || url.startsWith("http://") ? PUBLIC_API_BASE_URL : url;
  }
  if (DEVELOPMENT_URLS.includes(url) && !isAndroidEmulator()) return PUBLIC_API_BASE_URL;
  return url || defaultApiBaseUrl();
}

/** Where else to try, in this order, when a server can't be reached. */
export function apiFallbackUrls(base: string): string[] {
  const url = normalise(base);
  if (!DEVELOPMENT_URLS.includes(url)) return [];
  return [...DEVELOPMENT_URLS, PUBLIC_API_BASE_URL].filter((other) => other !== url);
}

/** The server that stands in for another, as the public one does for itself; undefined where none does. */
export const fallbackApiBaseUrl = (base: string): string | undefined =>
  normalise(base) === PUBLIC_API_BASE_URL ? PUBLIC_API_BASE_URL : apiFallbackUrls(base)[0];

/** Runs an operation on the first server that can be reached, and says which one that was. */
export async function withApiBaseFallback<T>(
  base: string,
  operation: (url: string) => Promise<T>,
): Promise<{ url: string; result: T }> {
  let failure: unknown;
  for (const url of [normalise(base), ...apiFallbackUrls(base)]) {
    try {
      return { url, result: await operation(url) };
    } catch (error) {
      if (!isUnreachableError(error)) throw error;
      failure = error;
    }
  }
  throw failure;
}

/** What the login screen says when no server answered. */
export function formatUnreachableApiError(base: string, error: unknown): string {
  return (
    `${failureText(error, "network error")}. Can't reach ${base}. Shared builds use ${PUBLIC_API_BASE_URL}. ` +
    `Local Django is :8000 (${DEVICE_API_BASE_URL} + adb reverse, or emulator ${EMULATOR_API_BASE_URL}).`
  );
}
