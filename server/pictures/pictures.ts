import { Resvg } from "@resvg/resvg-js";
import { createDice } from "../dice";
import { createRoutes, type RequestContext, type Routes } from "../http";
import { refuse } from "../refuse";
import { PLACES } from "./places";
import type { Colours, Motif } from "./shapes";
import { THINGS } from "./things";

const MOTIFS: Record<string, Motif> = { ...PLACES, ...THINGS };

const PALETTES = [
  colours("#fff1dc", "#ffd3a1", "#e8875b", "#9c4a4a", "#3b2134", "#ff5f5d"),
  colours("#f3f6ea", "#c5dcc0", "#7fa98c", "#3f6b62", "#1d3538", "#f2a541"),
  colours("#fdeef0", "#f6bfc4", "#b977a0", "#644a86", "#2a2148", "#ffb84d"),
  colours("#f1f7fb", "#b9d9e8", "#6d9fbf", "#39608a", "#18284a", "#ff7a59"),
  colours("#fbf5e4", "#ead79f", "#b9a15a", "#6d6a3a", "#2b2f26", "#d9573f"),
  colours("#f7ecff", "#d5c3ee", "#8f86c9", "#4d4f91", "#20203f", "#ff9aa2"),
];

function colours(
  light: string,
  soft: string,
  middle: string,
  deep: string,
  dark: string,
  accent: string,
): Colours {
  return { light, soft, middle, deep, dark, accent };
}

/** Width and height of pictures, as their sources tell them. */
export const PICTURE_SIZES = {
  tall: [1080, 1920],
  portrait: [1080, 1350],
  square: [1200, 1200],
  wide: [1200, 800],
} as const;

type PictureForm = keyof typeof PICTURE_SIZES;

/** What is sent is smaller: sharp enough for a phone, and made in a moment. */
const SENT_SCALE = 2 / 3;

/**
 * The pictures of this world: covers of saves and rooms. A name is a motif, a number and a form, as in
 * "sea-3-tall"; the number decides on the colours and on what lies where. Without a form it is square.
 */
export function pictureRoutes(): Routes {
  const routes = createRoutes();

  routes.get("/pictures/:file", (context) => {
    const name = context.req.param("file").replace(/\.png$/, "");
    return pictureAnswer(name) ?? refuse(404, "There is no such picture.");
  });

  return routes;
}

/** Where a picture is found from outside; "" for no picture. */
export function pictureUrl(context: RequestContext, name: string): string {
  return name && new URL(`/pictures/${name}.png`, context.req.url).href;
}

const painted = new Map<string, Uint8Array<ArrayBuffer>>();

/** The picture of that name as a PNG, which phones show too; undefined when there is none. */
export function pictureAnswer(name: string): Response | undefined {
  const picture = painted.get(name) ?? paint(name);
  if (!picture) return undefined;
  painted.set(name, picture);
  return new Response(picture, { headers: { "Content-Type": "image/png" } });
}

function paint(name: string) {
  const [motif = "", number = "", form = "square"] = name.split("-");
  const draw = Object.hasOwn(MOTIFS, motif) ? MOTIFS[motif] : undefined;
  const palette = PALETTES[Number(number) % PALETTES.length];
  if (!draw || !palette || !isForm(form)) return undefined;

  const [width, height] = PICTURE_SIZES[form];
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 1200 1200" preserveAspectRatio="xMidYMid slice">
<linearGradient id="air" x2="0" y2="1"><stop stop-color="${palette.soft}"/><stop offset="1" stop-color="${palette.light}"/></linearGradient>
<rect width="1200" height="1200" fill="url(#air)"/>${draw(palette, createDice(Number(number)))}</svg>`;
  const options = {
    fitTo: { mode: "zoom", value: SENT_SCALE },
    font: { loadSystemFonts: false },
  } as const;
  return new Uint8Array(new Resvg(svg, options).render().asPng());
}

const isForm = (form: string): form is PictureForm => Object.hasOwn(PICTURE_SIZES, form);
