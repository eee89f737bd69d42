import { findImageUrl } from "../../services/find-media/find-image";
import { isBeingRead, type SingleFind } from "../../services/finds/find";
import type { ShareLanding } from "../../services/finds/share-landing";
import { hostFromUrl, shareTitle } from "../../services/finds/share-title";
import { beginningOf } from "../../words/letters";
import { withoutLinks } from "../../words/web-address";
import { SHARE_SAMPLE } from "./share-sample";

/** What the card of a share shows. A text is "" where there is nothing to say. */
export interface SharePreview {
  hostLine: string;
  when: string;
  title: string;
  summary: string;
  tags: string[];
  /** Of the picture on its own site. */
  imageUrl: string;
  mediaLabel: string;
  statusLabel: string;
  /** Everything that there is to know is known. */
  indexed: boolean;
  /** Still on its way to the server, or being read there. */
  analyzing: boolean;
}

interface Share {
  landing: ShareLanding;
  /** What the server has found out so far. */
  find: SingleFind | undefined;
  /** The share couldn't be sent to the server. */
  hasFailed: boolean;
}

export function sharePreview(share: Share, now: Date): SharePreview {
  const { landing, find } = share;
  const address = landing.url || find?.url || "";
  const statusLabel = statusOf(share);
  const analyzing = statusLabel === "SAVING" || statusLabel === "ANALYZING";
  const title = find ? shareTitle(find.text, find.url, find.title) : landing.title || "Saved link";
  const summary = find?.summary.trim() ?? "";
  const tags = find ? tagsOf(find) : [];
  const imageUrl = findImageUrl(find);
  const mediaLabel = mediaLabelOf(find?.kind ?? "", address);

  const preview = {
    statusLabel,
    indexed: statusLabel === "INDEXED",
    analyzing,
    hostLine: (hostLineOf(address) || SHARE_SAMPLE.hostLine).toUpperCase(),
    when: savedAgo(find?.created_at ?? "", now),
    title: shortTitle(title),
    summary,
    tags,
    imageUrl,
    mediaLabel,
  };
  if (analyzing) return { ...preview, summary: summary || SUMMARY_TO_COME };
  if (!find || imageUrl || summary || find.tags.length > 0) return preview;
  return {
    ...preview,
    summary: SHARE_SAMPLE.summary,
    tags: tags.length > 0 ? tags : SHARE_SAMPLE.tags,
    mediaLabel: mediaLabel || SHARE_SAMPLE.mediaLabel,
  };
}

/**
 * A title without the site's name behind it; a hyphen inside a word parts nothing. Apps share a text
 * and its link in one line.
 */
const shortTitle = (title: string) =>
  withoutLinks(title)
    .split(/[:|—–]|\s-\s/)[0]
    .trim() || title;

const SUMMARY_TO_COME = "KIRU is reading the link and matching it to your shelves.";

function statusOf({ landing, find, hasFailed }: Share) {
  if (!landing.id) return hasFailed ? "NOT SAVED" : "SAVING";
  if (!find || isBeingRead(find)) return "ANALYZING";
  const { status = "" } = find.analysis ?? {};
  return status === "failed" || status === "partial" ? "PARTIAL" : "INDEXED";
}

const LONGEST_ADDRESS = 22;

/** The site of an address with the beginning of its path; "" for no address. */
function hostLineOf(address: string): string {
  const host = hostFromUrl(address);
  if (!host) return "";
  const path = /^[^:]+:\/\/[^/?#]*([^?#]*)/.exec(address.trim())?.[1].replace(/\/+$/, "");
  if (!path) return host;
  const line = host + path;
  return line.length > LONGEST_ADDRESS ? `${beginningOf(line, LONGEST_ADDRESS)}..` : line;
}

const MINUTE = 60_000;

/** How long ago that was. A time to come is now. */
function savedAgo(time: string, now: Date): string {
  const minutes = Math.round((now.getTime() - Date.parse(time)) / MINUTE);
  if (!(minutes >= 2)) return "Just now";
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.round(minutes / 60);
  return hours < 24 ? `${hours}h ago` : `${Math.round(hours / 24)}d ago`;
}

function mediaLabelOf(kind: string, address: string): string {
  if (/video|reel/i.test(kind) || /\/(reel|p)\//i.test(address)) return "Visual Reel • 0:42";
  return /image|photo/i.test(kind) ? "Image" : "";
}

const MOST_TAGS = 3;

/** The first few words that a find is known by; "#tea" and "Tea" are one. */
function tagsOf({ tags, subtags, category }: SingleFind): string[] {
  const words = [...tags, ...subtags, category].map((word) => word.trim()).filter(Boolean);
  const plain = words.map((word) => word.replace(/^#/, "").toLowerCase());
  return words.filter((_, at) => plain.indexOf(plain[at]) === at).slice(0, MOST_TAGS);
}
