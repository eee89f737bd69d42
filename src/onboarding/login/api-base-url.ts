import { deviceMake } from "../../platform/device";
import { isPlayStoreBuild } from "../../platform/keyboard-side/app-config";
import { isUnreachableError } from "../../services/http/api-error";
import {
  DEVICE_API_BASE_URL,
  EMULATOR_API_BASE_URL,
  LEGACY_PUBLIC_API_URLS,
  PLAY_API_BASE_URL,
  PUBLIC_API_ALT_URL,
  PUBLIC_API_BASE_URL,
} from "../../services/http/api-servers";
import { failureText } from "../../services/http/failure-text";

const DEVELOPMENT_URLS = [EMULATOR_API_BASE_URL, DEVICE_API_BASE_URL];

const EMULATOR_WORDS = /generic|sdk_gphone|emulator|goldfish|ranchu|\bsdk_/i;

export const isAndroidEmulator = () => EMULATOR_WORDS.test(deviceMake());

export function defaultApiBaseUrl(): string {
  if (isAndroidEmulator()) return EMULATOR_API_BASE_URL;
  return isPlayStoreBuild() ? PLAY_API_BASE_URL : PUBLIC_API_BASE_URL;
}

const normalise = (url: string) => url.trim().replace(/\/+$/, "");

/** The base URL to sign in at, from the one that is stored or typed. */
export function resolveLoginApiBaseUrl(value = ""): string {
  const url = normalise(value);
  const isPublic = url === PUBLIC_API_BASE_URL || url === PUBLIC_API_ALT_URL;

  if (LEGACY_PUBLIC_API_URLS.includes(url)) return PUBLIC_API_BASE_URL;
  if (isPlayStoreBuild()) {
    return url === "" || url.startsWith("http://") || isPublic ? PLAY_API_BASE_URL : url;
  }
  if (DEVELOPMENT_URLS.includes(url)) return isAndroidEmulator() ? url : PUBLIC_API_BASE_URL;
  if (isPublic) return PUBLIC_API_BASE_URL;
  return url || defaultApiBaseUrl();
}

// A map, because anybody can type a base URL: even one that is called "constructor".
const PARTNERS = new Map([
  [EMULATOR_API_BASE_URL, DEVICE_API_BASE_URL],
  [DEVICE_API_BASE_URL, EMULATOR_API_BASE_URL],
  [PUBLIC_API_ALT_URL, PUBLIC_API_BASE_URL],
  [PUBLIC_API_BASE_URL, PUBLIC_API_ALT_URL],
]);

/** The server that stands in for another; undefined for one that has no partner. */
export const fallbackApiBaseUrl = (base: string): string | undefined =>
  PARTNERS.get(normalise(base));

/** Where else to try, in this order, when a server can't be reached. */
export function apiFallbackUrls(base: string): string[] {
  const seen = [normalise(base)];
  let partner = fallbackApiBaseUrl(base);
  while (partner && !seen.includes(partner)) {
    seen.push(partner);
    partner = fallbackApiBaseUrl(partner);
  }
  const isDevelopment = seen.some((url) => DEVELOPMENT_URLS.includes(url));
  if (isDevelopment && !seen.includes(PUBLIC_API_BASE_URL)) seen.push(PUBLIC_API_BASE_URL);
  return seen.slice(1);
}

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
