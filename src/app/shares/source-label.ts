import { hostFromUrl } from "../../services/finds/share-title";
import { firstWebAddress } from "../../words/web-address";

const NAMES: Record<string, string> = {
  "com.instagram.android": "Instagram",
  "com.instagram.lite": "Instagram",
  "com.google.android.youtube": "YouTube",
  "com.zhiliaoapp.musically": "TikTok",
  "com.ss.android.ugc.trill": "TikTok",
  "com.twitter.android": "X",
  "com.x.android": "X",
  "com.facebook.katana": "Facebook",
  "com.android.chrome": "Chrome",
  "com.chrome": "Chrome",
  "com.whatsapp": "WhatsApp",
  "org.telegram.messenger": "Telegram",
  "com.reddit.frontpage": "Reddit",
  "com.pinterest": "Pinterest",
  "com.spotify.music": "Spotify",
  kiru: "KIRU",
};

/** Parts of package names that name no app. */
const COMMON_PARTS = ["com", "android", "google", "app", "apps", "org", "net", "www"];

/** What people call the app of a package name. */
export function sourceLabel(sourceApp: string): string {
  const source = sourceApp.trim().toLowerCase();
  if (Object.hasOwn(NAMES, source)) return NAMES[source];
  const parts = source.split(".");
  const name =
    parts.length > 1 ? parts.find((part) => part && !COMMON_PARTS.includes(part)) : source;
  return name ? name[0].toUpperCase() + name.slice(1) : "";
}

export function savedFromLine(sourceApp: string, url: string, text: string): string {
  const source = sourceLabel(sourceApp) || hostFromUrl(url) || hostFromUrl(firstWebAddress(text));
  return source ? `Saved from ${source}` : "Saved to KIRU";
}
