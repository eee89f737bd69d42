import { hostFromUrl } from "../finds/share-title";
import { fieldsOf } from "../http/json-record";

const LONGEST_ADDRESS = 2000;

/** The address of a picture on the web as it can be asked for, "" for any other value. */
export function normalizeImageUrl(value: unknown): string {
  const address = String(value ?? "")
    .trim()
    .replace(/^\/\//, "https://");
  return /^https?:\/\//i.test(address) ? address.slice(0, LONGEST_ADDRESS) : "";
}

const IMAGE_KEYS = ["image_url", "thumbnail_url", "thumbnail", "og_image"];

function imageIn(value: unknown): string {
  const record = fieldsOf(value);
  return IMAGE_KEYS.map((key) => normalizeImageUrl(record[key])).find(Boolean) ?? "";
}

/** A find's own picture on the web, wherever its analysis tells of one; else "". */
export function findImageUrl(find: { analysis?: unknown } | null | undefined): string {
  const { meta, stages, payload } = fieldsOf(find?.analysis);
  const outputs = Array.isArray(stages) ? stages.map((stage) => fieldsOf(stage).output) : [];
  return [meta, ...outputs, payload, fieldsOf(payload).context].map(imageIn).find(Boolean) ?? "";
}

// These sites refuse a picture to whoever doesn't seem to come from their own pages.
const REFERERS: [RegExp, string][] = [
  [/instagram|fbcdn|facebook/, "https://www.instagram.com/"],
  [/tiktok/, "https://www.tiktok.com/"],
  [/ytimg|youtube|ggpht/, "https://www.youtube.com/"],
];

const MOBILE_BROWSER =
  "Mozilla/5.0 (Linux; Android 14; Mobile) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Mobile Safari/537.36";

/** What to send along when asking for a picture; most sites want nothing. */
export function imageRequestHeaders(url: string): Record<string, string> | undefined {
  const host = hostFromUrl(url);
  const [, referer] = REFERERS.find(([site]) => site.test(host)) ?? [];
  return referer ? { Referer: referer, "User-Agent": MOBILE_BROWSER } : undefined;
}
