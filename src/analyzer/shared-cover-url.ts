/*
 * Works out a picture's address from the text of a post's link, without a request.
 */
import { isWebAddress } from "../words/web-address";
import { youtubeThumbnail } from "../words/youtube-link";

/**
 * Tried from top to bottom; the first match wins. Group 1 of each pattern must be the id, as cover
 * gets just that.
 */
const POSTS: [link: RegExp, cover: (id: string) => string][] = [
  [
    /instagram\.com\/(?:reel|p|tv)\/([\w-]+)/i,
    (code) => `https://www.instagram.com/p/${code}/media/?size=l`,
  ],
  [/youtu\.be\/([\w-]{6,})/i, youtubeThumbnail],
  [/youtube\.com\/shorts\/([\w-]{6,})/i, youtubeThumbnail],
  [/youtube\.com.*[?&]v=([\w-]{6,})/i, youtubeThumbnail],
];

/** The address of a post's picture, where its link tells it; else "". */
export function sharedCoverUrl(link: string): string {
  if (!isWebAddress(link.trim())) return "";
  for (const [post, cover] of POSTS) {
    const id = link.match(post)?.[1];
    if (id) return cover(id);
  }
  return "";
}
