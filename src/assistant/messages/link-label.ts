/*
 * Turns a link into a short label: a fixed name for a known place, the tool's name for the writer,
 * else the address without its scheme.
 */
import { parseAddress } from "../parse-address";

/**
 * The last prefix has no closing slash, so it matches with or without a path.
 */
const PLACES = [
  ["kiru://find/", "Curatorix"],
  ["kiru://room/", "Room"],
  ["kiru://person/", "People"],
  ["kiru://zone", "Vazuva Vive"],
] as const;
const WRITER = "kiru://write/";

/** Where a link leads, in a word or two. */
export function linkLabel(link: string): string {
  const text = link.trim();
  const start = text.toLowerCase();
  const place = PLACES.find(([prefix]) => start.startsWith(prefix));
  if (place) return place[1];
  if (start.startsWith(WRITER)) {
    // Cut from text, not start, to keep the link's own capitals.
    const tool = text.slice(WRITER.length);
    return tool ? tool.charAt(0).toUpperCase() + tool.slice(1) : "Write";
  }
  const address = parseAddress(text);
  if (address) return address.host.replace(/^www\./, "") + address.path.replace(/\/$/, "");
  return text.replace(/^https?:\/\//i, "").replace(/\/$/, "");
}
