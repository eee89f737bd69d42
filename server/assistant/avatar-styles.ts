import { Resvg } from "@resvg/resvg-js";

const SIZE = 512;
const MIDDLE = SIZE / 2;
/** The photo reaches over the edge, where blurring fades it. */
const BLEED = 16;

/** Steps of brightness instead of a smooth course. */
const steps = (levels: string) =>
  ["R", "G", "B"]
    .map((channel) => `<feFunc${channel} type="discrete" tableValues="${levels}"/>`)
    .join("");

interface Style {
  /** Filter steps over the photo. */
  filter: string;
  /** Drawn over it. */
  over?: string;
  background?: string;
  /** How much of the middle the photo fills, as a circle; the whole square unless said. */
  radius?: number;
}

/** How a photo becomes a drawing, by the style that the app asks for. */
const STYLES: Record<string, Style> = {
  soft: {
    filter: `<feGaussianBlur stdDeviation="3"/><feColorMatrix type="saturate" values="1.5"/>
      <feComponentTransfer><feFuncR type="gamma" exponent=".75"/><feFuncG type="gamma" exponent=".8"/><feFuncB type="gamma" exponent=".75"/></feComponentTransfer>`,
    over: `<radialGradient id="light" cx=".3" cy=".2" r=".9"><stop stop-color="#fff" stop-opacity=".55"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#402060" stop-opacity=".5"/></radialGradient>
      <rect width="${SIZE}" height="${SIZE}" fill="url(#light)"/>`,
  },
  flat: {
    filter: `<feGaussianBlur stdDeviation="2.5"/><feColorMatrix type="saturate" values="1.8"/>
      <feComponentTransfer>${steps(".15 .45 .75 1")}</feComponentTransfer>`,
  },
  comic: {
    filter: `<feGaussianBlur stdDeviation="1.5" result="calm"/>
      <feComponentTransfer in="calm" result="flat">${steps(".1 .5 .8 1")}</feComponentTransfer>
      <feColorMatrix in="calm" type="saturate" values="0"/>
      <feConvolveMatrix order="3" kernelMatrix="1 1 1 1 -8 1 1 1 1" preserveAlpha="true"/>
      <feComponentTransfer result="lines"><feFuncR type="linear" slope="-9" intercept="1"/><feFuncG type="linear" slope="-9" intercept="1"/><feFuncB type="linear" slope="-9" intercept="1"/></feComponentTransfer>
      <feBlend in="flat" in2="lines" mode="multiply"/>`,
    over: `<pattern id="dots" width="9" height="9" patternUnits="userSpaceOnUse" patternTransform="rotate(30)"><circle cx="4.5" cy="4.5" r="1.8" fill="#e0245e" fill-opacity=".35"/></pattern>
      <rect width="${SIZE}" height="${SIZE}" fill="url(#dots)"/>`,
  },
  sticker: {
    filter: `<feColorMatrix type="saturate" values="1.5"/><feComponentTransfer>${steps(".05 .25 .45 .65 .85 1")}</feComponentTransfer>`,
    background: "#ffcf4a",
    radius: 200,
  },
  anime: {
    filter: `<feGaussianBlur stdDeviation="1"/><feColorMatrix type="saturate" values="2.2"/>
      <feComponentTransfer><feFuncR type="table" tableValues=".15 .75 1"/><feFuncG type="table" tableValues=".08 .55 1"/><feFuncB type="table" tableValues=".35 .75 1"/></feComponentTransfer>`,
    over: `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#7ad7ff" stop-opacity=".25"/><stop offset="1" stop-color="#ff8ad0" stop-opacity=".3"/></linearGradient>
      <rect width="${SIZE}" height="${SIZE}" fill="url(#sky)"/>`,
  },
};

export const isStyle = (name: string): boolean => Object.hasOwn(STYLES, name);

/** The photo in that style, as a PNG; undefined when the photo can't be read. Both are data URLs. */
export function drawAvatar(photo: string, style: string): string | undefined {
  const image = `<image x="${-BLEED}" y="${-BLEED}" width="${SIZE + 2 * BLEED}" height="${SIZE + 2 * BLEED}" preserveAspectRatio="xMidYMid slice" href="${photo}"/>`;
  // A photo that can't be read leaves nothing to draw.
  if (!drawn(image).getBBox()) return undefined;

  const { filter, over = "", background = "#fff", radius } = STYLES[style];
  const ring = radius
    ? `<circle cx="${MIDDLE}" cy="${MIDDLE + 8}" r="${radius + 22}" fill-opacity=".2"/><circle cx="${MIDDLE}" cy="${MIDDLE}" r="${radius + 18}" fill="#fff"/>`
    : "";
  const drawing = `<rect width="${SIZE}" height="${SIZE}" fill="${background}"/>${ring}
    <clipPath id="frame"><circle cx="${MIDDLE}" cy="${MIDDLE}" r="${radius ?? SIZE}"/></clipPath>
    <filter id="style" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">${filter}</filter>
    <g clip-path="url(#frame)"><g filter="url(#style)">${image}</g>${over}</g>`;
  const png = drawn(drawing).render().asPng();
  return `data:image/png;base64,${Buffer.from(png).toString("base64")}`;
}

const drawn = (content: string) =>
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">${content}</svg>`,
    { font: { loadSystemFonts: false } },
  );
