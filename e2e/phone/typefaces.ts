/** The app's fonts on the phone, and how wide they are. */
import { readdirSync, readFileSync } from "node:fs";
import type { Font } from "fontkit";

export const FONTS = "dist/android/assets/fonts";
/** Emoji are as wide as in the phone's own font. */
const EMOJI_EMS = 1.245;
/** They change the letter before them, or the direction, and take no room. */
const WITHOUT_WIDTH = /[\u200d\ufe0f\u2066-\u2069\p{Emoji_Modifier}]/u;

let faces: Map<string, Font> | undefined;

function openFaces(): Map<string, Font> {
  const { openFont } = globalThis.layoutPackages;
  return new Map(
    readdirSync(FONTS).map((file) => [
      file.replace(/\..*/, ""),
      openFont(readFileSync(`${FONTS}/${file}`)) as Font,
    ]),
  );
}

/** The face that the phone finds for a text, if it has one. */
export function faceOf(look: { fontFamily?: unknown; fontStyle?: unknown }): Font | undefined {
  faces ??= openFaces();
  return faces.get(`${look.fontFamily}${look.fontStyle === "italic" ? "_italic" : ""}`);
}

/** It stands for whatever the app's fonts lack: on a phone there are others for that. */
export function plainFace(): Font {
  const face = faceOf({ fontFamily: "Outfit-Regular" });
  if (!face) throw new Error(`There is no plain face in ${FONTS}`);
  return face;
}

const knownWidths = new Map<Font, Map<string, number>>();

/** In ems. */
export function widthIn(face: Font, text: string): number {
  const known = knownWidths.get(face) ?? new Map<string, number>();
  knownWidths.set(face, known);
  const width = known.get(text) ?? measure(face, text);
  known.set(text, width);
  return width;
}

function measure(face: Font, text: string): number {
  let ems = 0;
  let part = "";
  let used = face;
  const addPart = () => {
    if (part) ems += used.layout(part).advanceWidth / used.unitsPerEm;
    part = "";
  };
  for (const letter of text) {
    if (WITHOUT_WIDTH.test(letter)) continue;
    const isKnown = face.hasGlyphForCodePoint(letter.codePointAt(0) ?? 0);
    const font = isKnown ? face : plainFace();
    if (font !== used) addPart();
    used = font;
    // Two of the letters that flags are made of make one.
    if (/\p{Regional_Indicator}/u.test(letter)) ems += EMOJI_EMS / 2;
    else if (/\p{Emoji_Presentation}/u.test(letter) && !isKnown) ems += EMOJI_EMS;
    else part += letter;
  }
  addPart();
  return ems;
}
