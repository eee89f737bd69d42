import { type Find, OTHER } from "./find";
import type { Reading, Source } from "./reading";
import { SOURCES_AWAY } from "./sources-away.seeds";
import { SOURCES_HOME } from "./sources-home.seeds";
import { SHELF_WORDS, SUBJECTS } from "./subjects";

export const SOURCES = { ...SOURCES_AWAY, ...SOURCES_HOME };

const VIDEO_LINK = /youtube\.|youtu\.be|tiktok\.|\/reel\/|\/shorts\//;

/** Reads a saved link, note or photo. Of an unknown page, its words tell what it is about. */
export function readSource({ url, text, photo }: Find): Reading {
  const title = titleOf(url, text);
  if (!url) {
    const plain = { url, title, summary: text, shelf: OTHER, tags: [] };
    return photo
      ? { ...plain, kind: "photo", title: title || "A photo" }
      : { ...plain, kind: "note" };
  }

  const kind = VIDEO_LINK.test(url) ? "video" : "article";
  const known = Object.values<Source>(SOURCES).find(
    (source) => addressOf(source.url) === addressOf(url),
  );
  if (known) return { ...known, kind };

  const words = `${title} ${url} ${text}`.toLowerCase();
  const subject = SUBJECTS.find((entry) => entry.words.test(words)) ?? {
    motif: kind === "video" ? "cinema" : "books",
    shelf: kind === "video" ? "Watch" : "Read",
    tags: ["for later"],
  };
  return {
    url,
    kind,
    title,
    ...(SHELF_WORDS[subject.shelf] ?? { summary: "" }),
    shelf: subject.shelf,
    tags: subject.tags,
    picture: `${subject.motif}-${title.length}`,
    duration: kind === "video" ? "0:42" : undefined,
    caption: text,
  };
}

/** A link without what sharing adds to it. */
function addressOf(url: string): string {
  return url.replace(/[?#].*$/, "").replace(/\/$/, "");
}

const LINK = /https?:\/\/\S+/i;

/** Many apps share a link as a text, often with some words before it. */
export const linkIn = (text: string): string => LINK.exec(text)?.[0].replace(/[),.;]+$/, "") ?? "";

/** The first line that holds more than a link, else the last readable piece of the link, else its host. */
function titleOf(url: string, text: string): string {
  const lines = text.split("\n").map((line) => line.replace(LINK, "").trim());
  const line = lines.find(Boolean);
  if (line) return line.slice(0, 80);
  if (!URL.canParse(url)) return url;

  const { hostname, pathname } = new URL(url);
  const pieces = pathname.split("/").map((piece) => piece.replace(/\.\w+$/, ""));
  const slug = pieces.findLast((piece) => /[a-z]{3,}[-_][a-z]{2,}/i.test(piece)) ?? "";
  const words = slug.replace(/[-_]+/g, " ").trim();
  return words ? words.charAt(0).toUpperCase() + words.slice(1) : hostname.replace(/^www\./, "");
}
