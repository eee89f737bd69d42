import { createRoutes, type RequestContext, type Routes } from "../http";
import { refuse } from "../refuse";
import { PLACES } from "./places";
import type { Colours, Dice, Motif } from "./shapes";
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

/**
 * The pictures of this world: covers of saves and rooms. A name is a motif and a number, as in
 * "sea-3"; the number decides on the colours and on what lies where.
 */
export function pictureRoutes(): Routes {
  const routes = createRoutes();

  routes.get("/pictures/:file", (context) => {
    const name = context.req.param("file").replace(/\.svg$/, "");
    return pictureAnswer(drawPicture(name) ?? refuse(404, "There is no such picture."));
  });

  return routes;
}

export function pictureAnswer(svg: string): Response {
  return new Response(svg, { headers: { "Content-Type": "image/svg+xml" } });
}

/** Where a picture is found from outside; "" for no picture. */
export function pictureUrl(context: RequestContext, name: string): string {
  return name && new URL(`/pictures/${name}.svg`, context.req.url).href;
}

export function drawPicture(name: string): string | undefined {
  const [motif = "", number = ""] = name.split("-");
  const draw = Object.hasOwn(MOTIFS, motif) ? MOTIFS[motif] : undefined;
  const palette = PALETTES[Number(number) % PALETTES.length];
  if (!draw || !palette) return undefined;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="1200" viewBox="0 0 1200 1200">
<linearGradient id="air" x2="0" y2="1"><stop stop-color="${palette.soft}"/><stop offset="1" stop-color="${palette.light}"/></linearGradient>
<rect width="1200" height="1200" fill="url(#air)"/>${draw(palette, createDice(Number(number)))}</svg>`;
}

function createDice(seed: number): Dice {
  let state = seed * 7919 + 17;
  return (from, to) => {
    state = (state * 48271) % 2147483647;
    return Math.round(from + (state / 2147483647) * (to - from));
  };
}
