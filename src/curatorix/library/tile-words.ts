import type { SingleFind } from "../../services/finds/find";
import { captionIn, hostFromUrl } from "../../services/finds/share-title";
import { textOf } from "../../services/http/json-record";

/** A find from a list, or as it came alone. */
export type ShownFind = Omit<SingleFind, "topic">;

export const findTitle = ({ title, text }: Pick<ShownFind, "title" | "text">): string =>
  title || captionSnippet(text) || "Saved link";

/** A link this long has words in it. */
const SHORT_LINK = 80;

/** The first line of a shared text that says something. */
const captionSnippet = (text: string): string =>
  text
    .split("\n")
    .map((line) => captionIn(line) || (line.trim().length < SHORT_LINK ? "" : line.trim()))
    .find(Boolean) ?? "";

const STATUS_WORDS = new Map([
  ["pending", "Reading"],
  ["running", "Reading"],
  ["partial", "Partial"],
  ["failed", "Could not read"],
]);

/** What a find's tile says besides its title. */
export function tileWords({ url, category, summary, published_at, analysis }: ShownFind) {
  const { status = "", meta = {} } = analysis ?? {};
  const name = textOf(meta.author_name).trim() || textOf(meta.instagram_owner).trim();
  const author = name && `@${name.replace(/^@+/, "")}`;
  const host = hostFromUrl(url);
  return {
    kicker: author || category || host,
    detail: [
      author || summary.trim() || host,
      meta.sponsored ? "Sponsored" : "",
      published_at ? "Shared" : "",
      STATUS_WORDS.get(status),
    ]
      .filter(Boolean)
      .join(" · "),
  };
}

/** Width over height of a find's picture, where the server knows it. */
export function coverAspect({ analysis }: Pick<ShownFind, "analysis">): number | undefined {
  const { thumbnail_width: width, thumbnail_height: height } = analysis?.meta ?? {};
  const aspect = Number(width) / Number(height);
  return Number.isFinite(aspect) && aspect > 0 ? aspect : undefined;
}
