/** A view as Android has it, and where its places lie on the glass. */
import { type Box, type Drawn, isDialog, type Place } from "./drawn";
import type { NativeState } from "./native-state";

export type Edges = [left: number, top: number, right: number, bottom: number];

export interface View extends Box {
  drawn: Drawn;
  state: NativeState;
  parent: View | null;
  /** From the lowest to the one that lies over all others. */
  children: View[];
  /** The part of its surroundings that its children reach, beyond its own box too. */
  reach: Edges;
}

/** The view itself, and all that lies in it. */
export function viewsWithin(view: View, all: View[] = []): View[] {
  all.push(view);
  for (const child of view.children) viewsWithin(child, all);
  return all;
}

/** Each dialog is a window of its own; a finger meets the newest alone. */
export const frontWindow = (root: View): View =>
  viewsWithin(root).findLast(({ drawn }) => isDialog(drawn) && drawn.props.visible !== false) ??
  root;

export const isScroller = ({ view }: Drawn) => view.endsWith("ScrollView");

const LETS_CHILDREN_OUT =
  /^(RCTView|RNCSafeArea|RCTModalHost|AndroidHorizontalScrollContent|window)/;

/** Whether nothing of what lies in it shows, or takes a finger, beyond its box. */
export const clips = ({ view, props }: Drawn) =>
  !LETS_CHILDREN_OUT.test(view) || ["hidden", "scroll"].includes(String(props.overflow));

type Matrix = [a: number, b: number, c: number, d: number, e: number, f: number];

export const UNMOVED: Matrix = [1, 0, 0, 1, 0, 0];

/** How a view is moved, turned and sized about its middle. */
export function matrixOf({ drawn: { props }, width, height }: View): Matrix {
  let [a, b, c, d, e, f] = UNMOVED;
  const change = ([A, B, C, D, E, F]: Matrix) => {
    [a, b, c, d, e, f] = [
      ...[a * A + c * B, b * A + d * B, a * C + c * D, b * C + d * D],
      ...[a * E + c * F + e, b * E + d * F + f],
    ] as Matrix;
  };
  const far = (value: unknown, whole: number) =>
    (Number.parseFloat(String(value)) || 0) * (String(value).endsWith("%") ? whole / 100 : 1);
  const angle = (value: unknown) =>
    Number.parseFloat(String(value)) * (String(value).endsWith("deg") ? Math.PI / 180 : 1);
  const steps = Array.isArray(props.transform) ? props.transform.flatMap(Object.entries) : [];
  for (const [kind, value] of steps) {
    if (kind === "translateX") change([1, 0, 0, 1, far(value, width), 0]);
    else if (kind === "translateY") change([1, 0, 0, 1, 0, far(value, height)]);
    else if (kind === "scale") change([value, 0, 0, value, 0, 0]);
    else if (kind === "scaleX") change([value, 0, 0, 1, 0, 0]);
    else if (kind === "scaleY") change([1, 0, 0, value, 0, 0]);
    else if (kind === "rotate" || kind === "rotateZ") {
      const [cos, sin] = [Math.cos(angle(value)), Math.sin(angle(value))];
      change([cos, sin, -sin, cos, 0, 0]);
    }
  }
  return [a, b, c, d, e, f];
}

/** A place of a view as its child has it; none where the child is squeezed to nothing. */
export function placeInChild(
  child: View,
  { x, y }: Place,
  { scrolled }: NativeState,
): Place | null {
  const [a, b, c, d, e, f] = matrixOf(child);
  const size = a * d - b * c;
  if (Math.abs(size) < 1e-9) return null;
  const [midX, midY] = [child.width / 2, child.height / 2];
  const [left, top] = [x + scrolled.x - child.x - midX - e, y + scrolled.y - child.y - midY - f];
  return { x: (d * left - c * top) / size + midX, y: (a * top - b * left) / size + midY };
}

/** Where a place of a view lies in the one around it. */
export function placeInParent(view: View, { x, y }: Place, { scrolled }: NativeState): Place {
  const [a, b, c, d, e, f] = matrixOf(view);
  const [midX, midY] = [view.width / 2, view.height / 2];
  const [left, top] = [x - midX, y - midY];
  return {
    x: a * left + c * top + e + midX + view.x - scrolled.x,
    y: b * left + d * top + f + midY + view.y - scrolled.y,
  };
}

/** Where a place of a view lies in its window. */
export const placeInWindow = (view: View, place: Place, window: View): Place =>
  view === window || !view.parent
    ? place
    : placeInWindow(view.parent, placeInParent(view, place, view.parent.state), window);
