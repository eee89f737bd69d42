/** How large texts are, as React Native's TextLayoutManager.kt measures them: in whole pixels, by the app's own fonts. */
import { type Box, type Drawn, isLink, type ScreenSize } from "./drawn";
import { faceOf, plainFace, widthIn } from "./typefaces";

/** What a part of a text has from the one around it, unless it says otherwise. */
interface Look {
  fontFamily?: string;
  fontStyle?: string;
  fontSize?: number;
  lineHeight?: number;
  letterSpacing?: number;
  textTransform?: string;
  allowFontScaling?: boolean;
  maxFontSizeMultiplier?: number;
  includeFontPadding?: boolean;
}

/** A part of a text that looks the same throughout, or a view within it. Sizes are in pixels. */
interface Run {
  text: string;
  size: number;
  up: number;
  down: number;
  /** What fonts ask for above the first and below the last line. */
  pads: [above: number, below: number];
  widthOf: (part: string) => number;
  /** The part that can be pressed by itself, if it belongs to one. */
  link?: Drawn;
}

/** What lies on a line of a text's part that can be pressed by itself. */
interface Link extends Box {
  drawn: Drawn;
  /** What the line leaves free beside its words. */
  free: number;
}

/** How a text came out, in points. */
export interface LaidText {
  width: number;
  height: number;
  lines: string[];
  /** Whether there were more lines than the text may have. */
  isCut: boolean;
  /** As wide as it would like to be. */
  desired: number;
  longestWord: number;
  baseline: number;
  letterSize: number;
  links: Link[];
}

function shownText(text: string, transform?: string): string {
  if (transform === "uppercase") return text.toUpperCase();
  return transform === "lowercase" ? text.toLowerCase() : text;
}

function runOf(text: string, look: Look, { scale, letters }: ScreenSize): Run {
  const { allowFontScaling = true, maxFontSizeMultiplier: most = 0, fontSize = 14 } = look;
  const growth = (allowFontScaling ? Math.min(letters, most || letters) : 1) * scale;
  const face = faceOf(look) ?? plainFace();
  const size = Math.ceil(fontSize * growth);
  const pixels = (units: number) => (units / face.unitsPerEm) * size;
  const up = Math.round(pixels(face.ascent));
  const down = Math.round(pixels(-face.descent));
  const line = look.lineHeight && Math.ceil(look.lineHeight * growth);
  const more = line ? line - up - down : 0;
  const hasPads = !line && look.includeFontPadding !== false;
  const gap = (look.letterSpacing ?? 0) * growth;
  return {
    text: shownText(text, look.textTransform),
    size,
    up: up + Math.ceil(more / 2),
    down: down + Math.floor(more / 2),
    pads: hasPads
      ? [
          Math.max(0, Math.ceil(pixels(face.bbox.maxY)) - up),
          Math.max(0, Math.ceil(pixels(-face.bbox.minY)) - down),
        ]
      : [0, 0],
    widthOf: (part) => widthIn(face, part) * size + gap * part.length,
  };
}

/** A view within a text stands there like a letter of its size. */
function runOfView({ props }: Drawn, { scale }: ScreenSize): Run {
  const [width, height] = [props.width, props.height].map((side) => (Number(side) || 0) * scale);
  return { text: "\ufffc", size: 0, up: height, down: 0, pads: [0, 0], widthOf: () => width };
}

function runsOf(node: Drawn, screen: ScreenSize, outer: Look = {}, around?: Drawn): Run[] {
  const { view, props } = node;
  if (!/Text/.test(view)) return [runOfView(node, screen)];
  const look: Look = { ...outer, ...props };
  const link = isLink(node) ? node : around;
  const text = props.text ? [{ ...runOf(String(props.text), look, screen), link }] : [];
  return [...text, ...node.children.flatMap((child) => runsOf(child, screen, look, link))];
}

/** Where the lines of the runs begin and end, in so much room. */
function breakLines(text: string, widthOf: (from: number, to: number) => number, room: number) {
  const { LineBreaker } = globalThis.layoutPackages;
  const fits = (from: number, to: number) =>
    widthOf(from, from + text.slice(from, to).trimEnd().length) <= room + 0.01;
  const lines: [from: number, to: number][] = [];
  let from = 0;
  let last = 0;
  const endLine = (at: number) => {
    lines.push([from, at]);
    from = at;
  };
  for (const { position, required } of new LineBreaker(text)) {
    if (last > from && !fits(from, position)) endLine(last);
    // A word that is longer than a line breaks anywhere.
    while (!fits(from, position) && position - from > 1) {
      let end = from + 1;
      while (end < position && widthOf(from, end + 1) <= room) end += 1;
      if (end >= position) break;
      endLine(end);
    }
    last = position;
    if (required && /[\n\r\u2028]$/.test(text.slice(0, position))) endLine(position);
  }
  if (from < text.length || lines.length === 0 || text.endsWith("\n")) endLine(text.length);
  return lines;
}

function layOutRuns(runs: Run[], room: number, mostLines = 0) {
  const text = runs.map((run) => run.text).join("");
  const starts = runs.map((_, at) =>
    runs.slice(0, at).reduce((sum, run) => sum + run.text.length, 0),
  );
  const widthOf = (from: number, to: number) =>
    runs.reduce((sum, run, at) => {
      const part = run.text.slice(Math.max(0, from - starts[at]), Math.max(0, to - starts[at]));
      return part ? sum + run.widthOf(part) : sum;
    }, 0);
  const lines = breakLines(text, widthOf, room);
  const shown = mostLines > 0 ? lines.slice(0, mostLines) : lines;
  const heights = shown.map(([from, to]) => {
    const within = runs.filter((run, at) => starts[at] < to && starts[at] + run.text.length > from);
    const tallest = within.length > 0 ? within : runs.slice(0, 1);
    return [Math.max(...tallest.map((run) => run.up)), Math.max(...tallest.map((run) => run.down))];
  });
  const [above, below] = runs[0].pads;
  const isCut = shown.length < lines.length;
  const links = shown.flatMap(([from, to], line) =>
    runs.flatMap(({ link, text: words }, at) => {
      const [begin, end] = [Math.max(from, starts[at]), Math.min(to, starts[at] + words.length)];
      if (!link || begin >= end) return [];
      const y = heights.slice(0, line).reduce((sum, [up, down]) => sum + up + down, above);
      const [x, width, height] = [
        widthOf(from, begin),
        widthOf(begin, end),
        heights[line][0] + heights[line][1],
      ];
      return [{ drawn: link, x, y, width, height, free: room - widthOf(from, to) }];
    }),
  );
  return {
    links,
    widest: Math.max(
      ...lines.map(([from, to]) => widthOf(from, from + text.slice(from, to).trimEnd().length)),
    ),
    height: heights.reduce((sum, [up, down]) => sum + up + down, above + (isCut ? 0 : below)),
    baseline: above + heights[0][0],
    lines: shown.map(([from, to]) => text.slice(from, to).trimEnd()),
    isCut,
    longestWord: Math.max(
      0,
      ...[...text.matchAll(/[^\s-]+-*/g)].map(({ 0: word, index }) =>
        widthOf(index, index + word.length),
      ),
    ),
  };
}

/** The layout engine's words for how much room there is. */
export const ROOM = { any: 0, exactly: 1, atMost: 2 };

/** How a text or a field comes out in so much room. */
export function measureText(
  node: Drawn,
  screen: ScreenSize,
  [width, widthMode, height, heightMode]: [number, number, number, number],
): LaidText {
  const { props, view } = node;
  const { scale } = screen;
  const isField = view === "AndroidTextInput";
  const found = runsOf(node, screen);
  const hint = isField ? String(props.placeholder ?? "") : "";
  const runs = found.length > 0 ? found : [runOf(hint, props, screen)];
  const desired = Math.ceil(layOutRuns(runs, Number.POSITIVE_INFINITY).widest - 0.001);
  const isScrolled = isField && !props.multiline;
  const room = () => {
    if (widthMode === ROOM.any || isScrolled) return desired;
    if (widthMode === ROOM.exactly) return Math.ceil(width * scale);
    return Math.min(desired, Math.floor(width * scale + 0.001));
  };
  const { baseline, longestWord, lines, isCut, links, ...laid } = layOutRuns(
    runs,
    room(),
    Number(props.numberOfLines ?? 0),
  );
  const wide = widthMode === ROOM.exactly ? width : room() / scale;
  const high = laid.height / scale;
  const isBound = heightMode === ROOM.exactly || (heightMode === ROOM.atMost && high > height);
  return {
    width: widthMode === ROOM.atMost ? Math.min(wide, width) : wide,
    height: isBound ? height : high,
    lines,
    isCut,
    desired: desired / scale,
    longestWord: longestWord / scale,
    baseline: baseline / scale,
    letterSize: runs[0].size / scale,
    links: links.map(({ drawn, x, y, width, height, free }) => ({
      drawn,
      ...{ x: x / scale, y: y / scale, width: width / scale },
      ...{ height: height / scale, free: free / scale },
    })),
  };
}
