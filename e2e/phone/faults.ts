/** What nobody wants on a phone, whatever a browser makes of it. */
import { type Drawn, textOf } from "./drawn";
import { isControl, isOffered, LEAST_SHARE, nameOf } from "./finger";
import { hear, newState } from "./native-state";
import type { startPhone } from "./phone";
import { faceOf } from "./typefaces";
import { clips, frontWindow, isScroller, matrixOf, UNMOVED, type View } from "./views";

type Phone = ReturnType<typeof startPhone>;

/** Of a line at least so much shows, or of so many points where it is longer. */
const LEAST_SHOWN = 0.75;
const LEAST_WIDTH = 90;
/** Web addresses, names in networks and the longest words have to break. */
const LONG_WORD = /\w\.\w+\/|@\S{10}|\w{10}/;

/** What a phone refuses or leaves out without a word. */
const REFUSED: Record<string, (view: Drawn, parent: string) => unknown> = {
  "words outside a text": ({ view }, parent) => view === "RCTRawText" && !parent.endsWith("Text"),
  "a typeface that no phone has": ({ props }) => props.fontFamily && !faceOf(props),
  "a name that no screen reader hears": ({ props }) =>
    props["aria-label"] && !props.accessibilityLabel,
  "headers that aren't sent with the picture": ({ props: { source, headers } }) =>
    Array.isArray(source) && source[0]?.headers && !headers,
  // Its only child that both grows and shrinks begins at no width at all (CalculateLayout.cpp).
  "a row that never wraps": ({ props: { flexWrap }, children }) => {
    const flexible = children.filter(({ props }) => props.flexGrow || props.flexShrink);
    const [only] = flexible.map(({ props }) => props);
    const isAlone = flexible.length === 1 && children.length > 1;
    return flexWrap === "wrap" && isAlone && only.flexGrow && only.flexShrink && only.flexBasis;
  },
  "a number that is none": ({ props }) => Object.values(props).some(Number.isNaN),
};

const refusedIn = (views: Drawn[], parent = ""): string[] =>
  views.flatMap((view) => [
    ...Object.keys(REFUSED)
      .filter((fault) => REFUSED[fault](view, parent))
      .map((fault) => `${fault}: ${JSON.stringify(view.props)}`),
    ...refusedIn(view.children, view.view),
  ]);

/** From where to where something can be seen, from side to side; nothing in a list that scrolls sideways. */
type Span = { left: number; right: number } | null;

function textFault({ drawn, width, height }: View, { layout, size }: Phone["screen"]): string {
  const words = textOf(drawn);
  if (!words.trim()) return "";
  if (width < 1 || height < 1) return "has no room";
  const { isCut, desired, longestWord, room } = layout.textIn(drawn);
  if (drawn.props.numberOfLines === 1) {
    const least = LEAST_SHOWN * Math.min(desired, LEAST_WIDTH * size.letters);
    return isCut && room < least ? "is cut, with hardly any room" : "";
  }
  return longestWord > room + 1 && !LONG_WORD.test(words) ? "breaks within a word" : "";
}

/** React Native gives a picture of the app its own size, unless its style has another. */
function isOwnSize({ drawn: { view, props }, width, height }: View): boolean {
  const [source] = [props.source ?? []].flat() as { width?: number; height?: number }[];
  return (
    view === "RCTImageView" && source?.width === width && source.height === height && height > 200
  );
}

/** Android keeps what it was told, also where a view that is drawn anew would say something else. */
function isStale({ state, drawn }: View): boolean {
  const anew = newState();
  hear(anew, drawn);
  return (["isEnabled", "isExpanded", "spoken"] as const).some(
    (said) => state[said] !== anew[said],
  );
}

/** Whatever is wrong with what shows, each with the name of who has it. */
export function faultsIn({ screen, finger }: Phone): string[] {
  const { width, height } = screen.size;
  const window = screen.window();
  const found = new Set(refusedIn(window.drawn.children));
  const tell = (view: View, fault: string) => {
    const place = [view.x, view.y, view.width, view.height].map(Math.round).join(" ");
    if (fault) found.add(`"${nameOf(view.drawn).slice(0, 60)}" (${place}) ${fault}`);
  };
  const visit = (view: View, left: number, span: Span): void => {
    if (!isOffered(view)) return;
    const { drawn } = view;
    const [from, to] = [left + view.x, left + view.x + view.width];
    const hasName = drawn.view === "RCTText" || drawn.props.accessibilityLabel;
    if (span && hasName && (to > span.right + 1 || from < span.left - 1))
      tell(view, "leaves its room");
    if (drawn.view === "RCTText") tell(view, textFault(view, screen));
    if (isControl(drawn) && drawn.view === "RCTView" && view.height > height)
      tell(view, "is higher than the phone");
    if (isOwnSize(view)) tell(view, "is a picture in its own size");
    if (isStale(view)) tell(view, "says what isn't so any more");
    const isMoved = String(matrixOf(view)) !== String(UNMOVED);
    const isSideways = (isScroller(drawn) && drawn.view.includes("Horizontal")) || isMoved;
    const inner =
      clips(drawn) && span
        ? { left: Math.max(span.left, from), right: Math.min(span.right, to) }
        : span;
    for (const child of view.children)
      visit(child, from - view.state.scrolled.x, isSideways ? null : inner);
  };
  visit(frontWindow(window), 0, { left: 0, right: width });

  // A shade around a dialog is touched beside that, wherever there is room.
  const isShade = (control: Drawn) => {
    const [, , wide, high] = screen.placeOf(control);
    return wide >= width && high > height / 2;
  };
  for (const control of finger.controls().filter((one) => nameOf(one) && !isShade(one))) {
    finger.bringIn(control);
    const share = finger.shareOf(control);
    if (share < LEAST_SHARE)
      found.add(`"${nameOf(control)}" takes a finger on ${Math.round(share * 100)} % alone`);
  }
  return [...found];
}
