/** A picture of what the phone shows. */
import { readdirSync, readFileSync } from "node:fs";
import { type Drawn, isDialog } from "./drawn";
import { BARS } from "./layout";
import type { Screen } from "./screen";
import { FONTS } from "./typefaces";
import { clips, frontWindow, matrixOf, type View } from "./views";

const PICTURES = "dist/android/res";

const escaped = (text: string) =>
  text.replace(/[&<>"\p{Cc}]/gu, (letter) => `&#${letter.codePointAt(0)};`);

/** The phone has a colour as one number: how dense it is, and its red, green and blue. */
function paint(name: string, colour: unknown): string {
  const value =
    typeof colour === "object" ? (colour as { payload?: unknown } | null)?.payload : colour;
  if (typeof value !== "number") return `${name}="none"`;
  const tone = (value & 0xffffff).toString(16).padStart(6, "0");
  return `${name}="#${tone}" ${name}-opacity="${(value >>> 24) / 255}"`;
}

/** The app's own pictures lie in its build, by the names that the phone knows. */
function pictureNamed(uri: string): string {
  const files = readdirSync(PICTURES, { recursive: true, encoding: "utf8" });
  const file = files.find((path) => path.split("/").at(-1)?.replace(/\..*/, "") === uri);
  const kind = file?.split(".").at(-1);
  return file ? `data:image/${kind};base64,${readFileSync(`${PICTURES}/${file}`, "base64")}` : "";
}

const SHAPES: Record<string, string> = {
  RNSVGPath: "path",
  RNSVGCircle: "circle",
  RNSVGRect: "rect",
  RNSVGLine: "line",
};
const MEASURES = "d cx cy r x y width height x1 y1 x2 y2 rx".split(" ");

/** Marks and drawings are SVG already. What a part doesn't say for itself it has from the one around it. */
function drawSvg({ view, props, children }: Drawn): string {
  const own = new Set([props.propList].flat());
  const words = [
    ...MEASURES.filter((name) => props[name] != null).map((name) => `${name}="${props[name]}"`),
    ...["fill", "stroke"].filter((name) => own.has(name)).map((name) => paint(name, props[name])),
    own.has("strokeWidth") && `stroke-width="${props.strokeWidth}"`,
    Array.isArray(props.matrix) && `transform="matrix(${props.matrix.join(" ")})"`,
  ];
  const kind = SHAPES[view] ?? "g";
  return `<${kind} ${words.filter(Boolean).join(" ")}>${children.map(drawSvg).join("")}</${kind}>`;
}

const SIDES = ["Left", "Start", "Top", "Right", "End", "Bottom"];

/** A line at a single side, as between the columns of a table. */
function drawEdge(
  side: string,
  props: Drawn["props"],
  { width, height }: { width: number; height: number },
  isRtl: boolean,
): string {
  const line = Number(props[`border${side}Width`] ?? 0);
  if (!line) return "";
  const isUpright = side !== "Top" && side !== "Bottom";
  const isFar = ["Bottom", "Right", isRtl ? "Start" : "End"].includes(side);
  const [x, y] = isUpright ? [isFar ? width - line : 0, 0] : [0, isFar ? height - line : 0];
  const box = `x="${x}" y="${y}" width="${isUpright ? line : width}" height="${isUpright ? height : line}"`;
  return `<rect ${box} ${paint("fill", props[`border${side}Color`] ?? props.borderColor)}/>`;
}

function drawOwn({ drawn, width, height }: View, screen: Screen): string {
  const { view, props } = drawn;
  const radius = Math.min(Number(props.borderRadius) || 0, height / 2);
  const box = `width="${width}" height="${height}" rx="${radius}"`;
  const plate = `<rect ${box} ${paint("fill", props.backgroundColor)}/>`;
  const edge = props.borderWidth
    ? `<rect ${box} fill="none" stroke-width="${props.borderWidth}" ${paint("stroke", props.borderColor ?? props.borderTopColor)}/>`
    : SIDES.map((side) => drawEdge(side, props, { width, height }, screen.size.isRtl)).join("");
  if (view === "RCTText" || view === "AndroidTextInput")
    return plate + edge + drawText(drawn, width, screen);
  if (view === "RCTImageView") {
    const [source] = [props.source ?? props.src].flat() as { uri?: string }[];
    const fit = props.resizeMode === "contain" ? "meet" : "slice";
    const picture = pictureNamed(source?.uri ?? "");
    return picture
      ? `${plate}<image ${box} href="${picture}" preserveAspectRatio="xMidYMid ${fit}"/>`
      : `${plate}<rect ${box} fill="#888" fill-opacity="0.3"/>`;
  }
  if (view === "RNSVGSvgViewAndroid") {
    const { minX = 0, minY = 0, vbWidth = width, vbHeight = height } = props;
    if (!width || !height || !vbWidth || !vbHeight) return "";
    const room = `width="${width}" height="${height}" viewBox="${minX} ${minY} ${vbWidth} ${vbHeight}"`;
    return `<svg ${room}>${drawn.children.map(drawSvg).join("")}</svg>`;
  }
  return plate + edge;
}

function drawText(drawn: Drawn, width: number, { layout, stateOf, size }: Screen): string {
  const { props } = drawn;
  const { lines, x, y, baseline, letterSize, height } = layout.textIn(drawn);
  // From right to left Android takes "right" for the end, whatever the script (TextLayoutManager.kt).
  const isAtRight = (props.textAlign === "right") !== size.isRtl;
  const [anchor, left] =
    props.textAlign === "center"
      ? ["middle", width / 2]
      : isAtRight
        ? ["end", width - x]
        : ["start", x];
  const isHint = drawn.view === "AndroidTextInput" && !stateOf(drawn).text;
  const tone = paint("fill", (isHint ? props.placeholderTextColor : props.color) ?? 0xff999999);
  const look = `font-family="${props.fontFamily}" font-size="${letterSize}"`;
  const shown =
    drawn.view === "AndroidTextInput" && stateOf(drawn).text ? [stateOf(drawn).text] : lines;
  return shown
    .map((line, at) => {
      const top = y + baseline + (at * height) / lines.length;
      return `<text x="${left}" y="${top}" text-anchor="${anchor}" ${look} ${tone}>${escaped(line)}</text>`;
    })
    .join("");
}

function drawView(view: View, screen: Screen): string {
  const { drawn, x, y, width, height, state, children } = view;
  const { opacity = 1, display } = drawn.props;
  if (display === "none" || opacity === 0) return "";
  const { scrolled } = state;
  const id = `c${drawn.tag}`;
  const own = children.filter((child) => !isDialog(child.drawn));
  const inner = own.map((child) => drawView(child, screen)).join("");
  const moved = `<g transform="translate(${-scrolled.x} ${-scrolled.y})">${inner}</g>`;
  const cut = `<clipPath id="${id}"><rect width="${width}" height="${height}"/></clipPath><g clip-path="url(#${id})">${moved}</g>`;
  const turn = `translate(${x + width / 2} ${y + height / 2}) matrix(${matrixOf(view).join(" ")}) translate(${-width / 2} ${-height / 2})`;
  return `<g transform="${turn}" opacity="${opacity}">${drawOwn(view, screen)}${clips(drawn) && inner ? cut : moved}</g>`;
}

/** As a page: only a browser has all that the picture needs. */
export function drawPhone(screen: Screen): string {
  const { width, height } = screen.size;
  const root = screen.window();
  const front = frontWindow(root);
  const shade = (top: number, high: number) =>
    `<rect y="${top}" width="${width}" height="${high}" fill-opacity="0.3"/>`;
  const dialog = front === root ? "" : shade(0, height) + drawView(front, screen);
  const bars = shade(0, BARS.top) + shade(screen.end(), height);
  const faces = readdirSync(FONTS).map((file) => {
    const data = readFileSync(`${FONTS}/${file}`, "base64");
    return `@font-face { font-family: "${file.replace(/\..*/, "")}"; src: url(data:font/ttf;base64,${data}) }`;
  });
  return `<style>body { margin: 0 } text { white-space: pre } ${faces.join("")}</style>
    <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
      <rect width="100%" height="100%" fill="#7a628c"/>${drawView(root, screen)}${dialog}${bars}
    </svg>`;
}
