/*
 * Makes a reading out of a file's name, kind and notes alone, without opening the file.
 */
import type { Reading } from "../finds/reading";
import { SHELF_WORDS, SUBJECTS } from "../finds/subjects";

/** What a file of the phone is about, as far as its name and the notes tell. */
export function readFile(filename: string, kind: "image" | "video", notes: string): Reading {
  // "mango_cake.mp4" becomes "mango cake". Underscores must go before the test below, since \b
  // sees no word end between "img" and "_".
  const words = filename
    .replace(/\.\w+$/, "")
    .replace(/[-_]+/g, " ")
    .trim();
  const isNamed =
    /[a-z]{3}/i.test(words) && !/^(img|vid|pxl|dsc|image|media|screenshot)\b/i.test(words);
  const plain = kind === "image" ? "A photo from your gallery" : "A clip from your gallery";
  // The first subject that matches wins, so the order of SUBJECTS counts.
  const subject = SUBJECTS.find((entry) => entry.words.test(`${words} ${notes}`.toLowerCase()));
  const shelf = subject?.shelf ?? "";
  return {
    url: "",
    kind: kind === "image" ? "photo" : "video",
    title: isNamed ? words.charAt(0).toUpperCase() + words.slice(1) : plain,
    ...(SHELF_WORDS[shelf] ?? { summary: "" }),
    shelf,
    tags: subject?.tags ?? ["everyday"],
    picture: `${subject?.motif ?? "desk"}-${filename.length}`,
    visual:
      kind === "image" ? "One still picture, lit from the side." : "A hand-held clip, upright.",
  };
}
