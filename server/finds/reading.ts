import { PICTURE_SIZES } from "../pictures/pictures";

/** What an analysis finds out about a link, a note or a photo. */
export interface Reading extends Source {
  kind: "video" | "article" | "photo" | "note";
}

/** What is to be found behind a link. */
export interface Source {
  url: string;
  title: string;
  summary: string;
  shelf: string;
  tags: string[];
  /** The finer theme inside the shelf. */
  topic?: string;
  /** The name of a picture; without one the source shows none. */
  picture?: string;
  author?: string;
  /** Of a video, as players write it. */
  duration?: string;
  isAd?: boolean;
  caption?: string;
  points?: string[];
  ingredients?: string[];
  steps?: string[];
  transcript?: string;
  /** What is written there, in full. */
  fullText?: string;
  area?: string;
  /** What is to be seen. */
  visual?: string;
  entities?: { name: string; type: string }[];
}

const PICTURE_FORMS = {
  video: "tall",
  article: "wide",
  photo: "portrait",
  note: "square",
} as const;

/** The picture in the form that its source has it. */
export const pictureOf = ({ kind, picture }: Reading): string =>
  picture ? `${picture}-${PICTURE_FORMS[kind]}` : "";

/** Facts about the source itself. The address of its picture joins them with every answer. */
export function metaOf({ kind, author, duration, isAd, picture }: Reading) {
  const [thumbnail_width, thumbnail_height] = PICTURE_SIZES[PICTURE_FORMS[kind]];
  return {
    author_name: author,
    duration,
    sponsored: isAd,
    ...(picture && { thumbnail_width, thumbnail_height }),
  };
}

/** The digest, what the source carried and, for links, a pack for posting about it. */
export function payloadOf(reading: Reading) {
  const { url, kind, title, summary, tags, author, caption, visual } = reading;
  const { points, ingredients, steps, transcript, area, fullText } = reading;
  return {
    topic: themeOf(reading),
    brief: {
      kind,
      headline: title,
      summary,
      points,
      ingredients,
      steps,
      transcript,
      area,
      source_text: fullText,
    },
    context: { author, caption, visual, tags },
    creator: url ? postingPack(reading) : undefined,
  };
}

function postingPack(reading: Reading) {
  const { title, summary, tags } = reading;
  return {
    topic: themeOf(reading),
    cover_text: summary.split(/[,.:]/)[0],
    hooks: [`I nearly scrolled past this: ${title}`, "Keep this one for the weekend"],
    posting_tips: ["Show the result first", "Keep it under thirty seconds"],
    hashtags: tags.map((tag) => `#${tag.replaceAll(" ", "")}`),
    captions: [
      { tone: "Warm", text: `${summary} Who would you send this to?` },
      { tone: "Short", text: `${title}. Kept.` },
    ],
    cta: "Save it for later and tell me how it went.",
  };
}

export function themeOf({ topic, tags }: Reading): string {
  return topic ?? tags[0] ?? "";
}
