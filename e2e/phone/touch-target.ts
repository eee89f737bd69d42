/** Whom a finger meets (TouchTargetHelper.kt). */
import { isDialog, type Place } from "./drawn";
import { clips, type Edges, placeInChild, type View } from "./views";

/** Views made of Android's ReactViewGroup. No others heed `pointerEvents` and `hitSlop`, lists neither. */
const HEEDS =
  /^(RCTView|AndroidHorizontalScrollContentView|RNSVGSvgViewAndroid|RNCSafeArea(View|Provider))$/;

/** Where a view takes a finger: its box, and what it asks for around that. */
export function touchAreaOf({ drawn: { view, props }, width, height }: View): Edges {
  const slop = HEEDS.test(view) ? props.hitSlop : undefined;
  const all = typeof slop === "number" ? slop : 0;
  const sides = Object(slop) as Record<string, number>;
  const { left = all, top = all, right = all, bottom = all } = sides;
  return [-left, -top, width + right, height + bottom];
}

const isWithin = ({ x, y }: Place, [left, top, right, bottom]: Edges) =>
  x >= left && x < right && y >= top && y < bottom;

/** The view that lies at a place of this one and takes a finger there. */
export function metBy(finger: Place, view: View): View | null {
  const { drawn, state } = view;
  if (drawn.props.display === "none") return null;
  let events = HEEDS.test(drawn.view) ? String(drawn.props.pointerEvents ?? "auto") : "auto";
  // What rests takes no touch itself, but what lies in it does.
  if (!state.isEnabled) events = { auto: "box-none", "box-only": "none" }[events] ?? events;
  if (events === "none") return null;
  const isIn = isWithin(finger, touchAreaOf(view));
  if (!isIn && (clips(drawn) || !isWithin(finger, view.reach))) return null;
  if (events !== "box-only") {
    for (const child of [...view.children].reverse()) {
      // A dialog that lies further back has its own window.
      const place = isDialog(child.drawn) ? null : placeInChild(child, finger, state);
      const met = place && metBy(place, child);
      if (met) return met;
    }
  }
  return isIn && events !== "box-none" ? view : null;
}
