import { collectionOf } from "../../services/find-media/collection-of";
import { findImageUrl } from "../../services/find-media/find-image";
import { DEMO_FIND_ID } from "../../services/finds/demo-find";
import type { SingleFind } from "../../services/finds/find";
import { hostFromUrl } from "../../services/finds/share-title";
import { fieldsOf } from "../../services/http/json-record";
import { localeFormat } from "../../words/locale-time";
import { oneSpaced } from "../../words/one-spaced";
import { romanizeTranscript } from "../../words/romanize-transcript";
import { isWebAddress } from "../../words/web-address";
import { creatorCaptions, firstText, firstTexts, textsOf } from "./analysis-texts";
import { FIND_DETAIL_DEMO } from "./demo-detail";
import { findDetailShelfLabel } from "./shelf-label";
import { tagLines } from "./tag-lines";
import { parseTakeaway } from "./takeaway";

export type FindDetailModel = ReturnType<typeof buildModel>;

/**
 * One value for each thing that the page of a find shows, "" or empty where there is nothing. An
 * analysis says much of it in several places, and several things in the same words: each text
 * comes from the first place that has it, and stands on the page once.
 */
export function buildModel(find: SingleFind) {
  const { status = "", meta = {}, payload = {} } = find.analysis ?? {};
  const brief = fieldsOf(payload.brief);
  const context = fieldsOf(payload.context);
  const creator = fieldsOf(payload.creator);
  const demo = find.id === DEMO_FIND_ID ? FIND_DETAIL_DEMO : null;

  const isVideo = firstText(brief.kind, find.kind) === "video";
  const sourceText = firstText(brief.source_text);
  const coverText = firstText(creator.cover_text);
  const author = firstText(meta.author_name, meta.instagram_owner, context.author);
  const title = firstText(brief.headline, coverText, find.title, demo?.title);

  const sourceCaption = firstText(context.caption, ...(isVideo ? [sourceText, find.text] : []));
  const ownSummary = firstText(brief.summary, find.summary);
  const summary = ownSummary ? unlessSaid(ownSummary, sourceCaption, title) : (demo?.summary ?? "");

  const points = firstTexts(brief.points, payload.points, payload.takeaways);
  const hooks = textsOf(creator.hooks);
  const insights = (points.length > 0 ? points : hooks).map(parseTakeaway);

  return {
    title,
    handle: author ? `@${author.replace(/^@+/, "")}` : (demo?.handle ?? ""),
    host: hostFromUrl(find.url) || (demo?.host ?? ""),
    when: savedWhen(firstText(meta.shared_at, find.created_at)) || (demo?.when ?? ""),
    resolution: resolutionOf(meta) || (demo?.resolution ?? ""),
    duration: firstText(meta.duration, meta.video_duration, demo?.duration),
    imageUrl: findImageUrl(find) || (demo?.imageUrl ?? ""),
    shelfLabel: findDetailShelfLabel(collectionOf(find)),

    topic: firstText(payload.topic, creator.topic, find.topic),
    summary,
    sourceCaption,
    captions: creatorCaptions(creator).filter(({ text }) =>
      unlessSaid(text, sourceCaption, summary, title),
    ),
    // Without points, the hooks stand in their place.
    hooks: points.length > 0 ? hooks : [],
    cta: firstText(creator.cta),
    coverText: unlessSaid(coverText, title),
    takeaways: insights.length > 0 ? insights : (demo?.takeaways ?? []),
    takeawaysLabel: isVideo ? "Key takeaways" : "Key points",
    ingredients: firstTexts(brief.ingredients, payload.ingredients),
    steps: firstTexts(brief.steps, payload.steps, creator.posting_tips),
    transcript: romanizeTranscript(
      firstText(brief.transcript, payload.transcript, context.transcript),
    ).trim(),
    visualNotes: [
      firstText(context.visual),
      textsOf(context.ocr_lines).join("\n") || firstText(payload.ocr_text),
    ]
      .filter(Boolean)
      .join("\n\n"),
    place: firstText(brief.area, payload.area),
    fullRead: unlessSaid(sourceText, sourceCaption, summary),
    names: find.entities.flatMap(({ name, type }) =>
      name.trim() ? [type.trim() ? `${name.trim()} (${type.trim()})` : name.trim()] : [],
    ),
    tags: tagLines(
      find,
      [creator.hashtags, creator.trending_hashtags, context.tags].flatMap(textsOf),
    ),

    /** Whether the analysis is settled enough to count as ready; none at all is. */
    synced: ["", "ready", "partial"].includes(status),
    /** In a room, or to a friend. Who reads somebody else's find isn't the only one who sees it. */
    published: Boolean(find.published_at) || !find.mine,
    canEdit: find.mine,
    hasUrl: find.url.trim() !== "",
    /** Only such an address is opened. */
    isOnWeb: isWebAddress(find.url.trim()),
  };
}

/** A text, or "" when one of the others says the same. */
const unlessSaid = (text: string, ...others: string[]): string =>
  others.some((other) => sameText(text, other)) ? "" : text;

function resolutionOf(meta: Record<string, unknown>): string {
  const [width, height] = [meta.thumbnail_width, meta.thumbnail_height].map(Number);
  return width > 0 && height > 0 ? `${width} × ${height}` : "";
}

const folded = (text: string) => oneSpaced(text).toLowerCase();

/** Whether one text repeats another, up to letter case and blanks. */
const sameText = (a: string, b: string): boolean => folded(a) !== "" && folded(a) === folded(b);

/** The day of an instant as the phone's language writes it, "" for an unreadable one. */
const savedWhen = (instant: string): string => localeFormat("Mar 1, 2026").format(instant);
