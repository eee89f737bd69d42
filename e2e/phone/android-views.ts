/** Which views Android has of what the app draws: none for what only holds others together. */
import {
  type Box,
  type Drawn,
  isDialog,
  isLink,
  type Place,
  type ScreenSize,
  withChildren,
} from "./drawn";
import type { Layout } from "./layout";
import type { NativeState } from "./native-state";
import { touchAreaOf } from "./touch-target";
import { clips, placeInParent, type View } from "./views";

const isColour = (value: unknown) =>
  typeof value === "number" ? value >>> 24 !== 0 : value !== undefined && value !== null;
const isList = (value: unknown) => Array.isArray(value) && value.length > 0;
const LISTENS =
  /^on(Pointer(Enter|Move|Leave|Over|Out)|MoveShould|StartShould|Responder|ShouldBlock|Touch|Click|(Got|Lost)Pointer)/;

const OF_CONTEXTS = [
  "nativeID",
  "accessible",
  "accessibilityElementsHidden",
  "accessibilityViewIsModal",
  "removeClippedSubviews",
  "elevation",
];
const OF_VIEWS = [
  "testID",
  "focusable",
  "screenReaderFocusable",
  "nativeBackgroundAndroid",
  "nativeForegroundAndroid",
  "needsOffscreenAlphaCompositing",
  "renderToHardwareTextureAndroid",
  "outlineWidth",
];

/** Whether it keeps to itself what is drawn in it (ViewShadowNode.cpp). */
const isContext = ({ view, props }: Drawn): boolean =>
  view !== "RCTView" ||
  props.collapsable === false ||
  props.display === "none" ||
  ["none", "box-only"].includes(String(props.pointerEvents)) ||
  ["hidden", "scroll"].includes(String(props.overflow)) ||
  (props.opacity ?? 1) !== 1 ||
  (props.zIndex !== undefined && props.position !== "static") ||
  (props.importantForAccessibility ?? "auto") !== "auto" ||
  [props.transform, props.filter].some(isList) ||
  isColour(props.shadowColor) ||
  OF_CONTEXTS.some((name) => props[name]) ||
  Object.keys(props).some((name) => LISTENS.test(name) && props[name]);

/** Whether Android has a view for it, beside what is drawn in it. */
const isView = (drawn: Drawn): boolean =>
  isContext(drawn) ||
  isColour(drawn.props.backgroundColor) ||
  [drawn.props.boxShadow, drawn.props.experimental_backgroundImage].some(isList) ||
  OF_VIEWS.some((name) => drawn.props[name]) ||
  Object.keys(drawn.props).some((name) => /^border.*Width$/.test(name));

const LEAF = /^(RCTText|RCTVirtualText|AndroidTextInput|RCTImageView|AndroidSwitch|RNSVG)/;

/** A view reaches as far as its children do, where they are drawn as well as where they were laid out. */
function extend(view: View, child: View): void {
  const corners = [child.reach, touchAreaOf(child)].flatMap(([left, top, right, bottom]) =>
    [left, right].flatMap((x) => [top, bottom].map((y) => ({ x, y }))),
  );
  const places = corners.flatMap((corner) => [
    { x: child.x + corner.x, y: child.y + corner.y },
    placeInParent(child, corner, view.state),
  ]);
  const [left, top, right, bottom] = view.reach;
  view.reach = [
    Math.min(left, ...places.map(({ x }) => x)),
    Math.min(top, ...places.map(({ y }) => y)),
    Math.max(right, ...places.map(({ x }) => x)),
    Math.max(bottom, ...places.map(({ y }) => y)),
  ];
}

/** The app's window with all that lies in it. */
export function androidViews(
  roots: Drawn[],
  layout: Layout,
  stateOf: (drawn: Drawn) => NativeState,
  { width, height }: ScreenSize,
): View {
  const build = (drawn: Drawn, box: Box, parent: View | null): View => {
    const view: View = {
      ...{ ...box, drawn, parent, state: stateOf(drawn), children: [] },
      reach: [0, 0, box.width, box.height],
    };
    if (!LEAF.test(drawn.view)) gather(drawn, { x: 0, y: 0 }, view);
    // They are no views, but met like some (ReactTextView.java).
    else if (withChildren(drawn.children).some(isLink))
      view.children = layout.textIn(drawn).links.map((link) => build(link.drawn, link, view));
    const order = ({ drawn: { props } }: View) =>
      props.position === "static" ? 0 : Number(props.zIndex ?? 0);
    view.children.sort((one, other) => order(one) - order(other));
    if (!clips(drawn)) for (const child of view.children) extend(view, child);
    return view;
  };
  /** Puts what is drawn in one view into another, as whatever lies between may be no view at all. */
  const gather = (drawn: Drawn, from: Place, into: View): void => {
    for (const child of drawn.children) {
      if (child.view === "RCTRawText" || child.view === "RCTVirtualText") continue;
      const box = layout.boxOf(child.tag);
      const at = isDialog(child) ? box : { ...box, x: from.x + box.x, y: from.y + box.y };
      const keeps = drawn.props.collapsableChildren === false;
      if (keeps || isContext(child)) into.children.push(build(child, at, into));
      else {
        if (isView(child))
          into.children.push({ ...build({ ...child, children: [] }, at, into), drawn: child });
        gather(child, at, into);
      }
    }
  };
  const all = { tag: 0, view: "window", props: {}, handle: null, children: roots };
  return build(all, { x: 0, y: 0, width, height }, null);
}
