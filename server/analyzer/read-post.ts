import { newFind } from "../finds/find";
import { readSource } from "../finds/read-source";
import type { Reading } from "../finds/reading";
import { SHELF_WORDS, SUBJECTS } from "../finds/subjects";
import { audienceOf } from "./audiences";

/** Names that cameras and apps give, which say nothing of what is to be seen. */
const CAMERA_NAME =
  /^(?:img|vid|pxl|dsc|mov|image|video|media|screenshot|whatsapp|rn image picker)(?!\p{L})/iu;

/** What a file of the phone is about, as far as its name and the notes tell. */
export function readFile(filename: string, kind: "image" | "video", notes: string): Reading {
  const words = filename
    .replace(/\.\w+$/, "")
    .replace(/[-_]+/g, " ")
    .trim();
  const isNamed = /\p{L}{3}/u.test(words) && !CAMERA_NAME.test(words);
  return {
    url: "",
    kind: kind === "image" ? "photo" : "video",
    title: isNamed ? words.charAt(0).toUpperCase() + words.slice(1) : "",
    ...subjectIn(`${words} ${notes}`, kind === "image" ? "camera" : "cinema", filename.length),
    visual:
      kind === "image" ? "One still picture, lit from the side." : "A hand-held clip, upright.",
  };
}

/** What is behind a link. Of most posts it holds a code alone: then only the notes tell more. */
export function readPost(url: string, notes: string): Reading {
  const found = readSource(newFind("", { url }));
  const isNamed = found.title !== new URL(url).hostname.replace(/^www\./, "");
  const read: Reading = isNamed
    ? found
    : { url, kind: found.kind, title: "", ...subjectIn(notes, "cinema", url.length) };
  return read.kind === "video" ? { transcript: audienceOf(read).spoken, ...read } : read;
}

function subjectIn(words: string, motif: string, seed: number) {
  const subject = SUBJECTS.find((entry) => entry.words.test(words.toLowerCase()));
  const shelf = subject?.shelf ?? "";
  return {
    ...(SHELF_WORDS[shelf] ?? { summary: "" }),
    shelf,
    tags: subject?.tags ?? [],
    picture: `${subject?.motif ?? motif}-${seed}`,
  };
}
