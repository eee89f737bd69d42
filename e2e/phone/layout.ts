/** Where everything stands: React Native's own layout engine, told what the app has drawn. */
import type { Node } from "yoga-layout/load";
import { type Box, type Drawn, isDialog, type ScreenSize } from "./drawn";
import { createStyles, nativeStyles } from "./styles";
import { type LaidText, measureText, ROOM } from "./texts";

declare global {
  /** Brought by the surroundings of whoever starts a phone. */
  var layoutPackages: Awaited<ReturnType<typeof import("./packages.mjs").loadPackages>>;
}

/** The phone's own bars, above and below what the app may use. The app's window reaches beneath them. */
export const BARS = { top: 28, bottom: 48 };

const NOWHERE: Box = { x: 0, y: 0, width: 0, height: 0 };
const SWITCH = { width: 47, height: 27 };

const isText = ({ view }: Drawn) => view === "RCTText" || view === "AndroidTextInput";
/** It is as large as what it shows. */
const isMeasured = (drawn: Drawn) => isText(drawn) || drawn.view === "AndroidSwitch";
/** What these are made of has no boxes of its own. */
const isLeaf = (drawn: Drawn) => isMeasured(drawn) || drawn.view.startsWith("RNSVG");

interface Laid {
  drawn: Drawn;
  node: Node;
  parent: number;
  box: Box;
}

export function createLayout(screen: ScreenSize) {
  const { yoga } = globalThis.layoutPackages;
  const styles = createStyles(yoga);
  const config = yoga.Config.create();
  config.setErrata(yoga.Errata.All);
  config.setPointScaleFactor(screen.scale);
  const unstyled = yoga.Node.create(config);
  const window = yoga.Node.create(config);
  window.setWidth(screen.width);
  window.setHeight(screen.height);
  const laid = new Map<number, Laid>();

  /** Puts what was drawn into the node around it, and lets go of what isn't there any more. */
  function place(into: Node, children: Drawn[], before: Drawn[], parent: number): void {
    const nodes = children.map((child) => follow(child, parent).node);
    const isSame =
      children.length === before.length && children.every(({ tag }, at) => tag === before[at].tag);
    if (isSame) return;
    while (into.getChildCount() > 0) into.removeChild(into.getChild(0));
    for (const [at, node] of nodes.entries()) into.insertChild(node, at);
    const tags = new Set(children.map(({ tag }) => tag));
    for (const child of before) if (!tags.has(child.tag)) forget(child);
  }

  function restyle({ node, drawn }: Laid, before?: Drawn): void {
    const has = (name: string) => styles.has(name) || name === "edges" || name === "mode";
    const names = Object.keys({ ...before?.props, ...drawn.props }).filter(has);
    if (before && names.every((name) => before.props[name] === drawn.props[name])) return;
    node.copyStyle(unstyled);
    const own = { ...drawn.props, ...nativeStyles(drawn, BARS) };
    // A dialog is a window of its own, wherever its view lies.
    const dialog = { position: "absolute", width: screen.width, height: screen.height };
    for (const [name, value] of Object.entries(isDialog(drawn) ? dialog : own)) {
      styles.get(name)?.(node, value, screen.isRtl);
    }
  }

  function forget({ tag, children }: Drawn): void {
    const known = laid.get(tag);
    if (!known) return;
    laid.delete(tag);
    for (const child of children) forget(child);
    known.node.getParent()?.removeChild(known.node);
    known.node.free();
  }

  /** What is drawn as before is the same object, and nothing within it has changed either. */
  function follow(drawn: Drawn, parent: number): Laid {
    const known = laid.get(drawn.tag);
    if (known?.drawn === drawn) return known;
    const now = known ?? { drawn, parent, node: yoga.Node.create(config), box: NOWHERE };
    const before = known?.drawn;
    now.drawn = drawn;
    restyle(now, before);
    if (isMeasured(drawn)) {
      if (before) now.node.markDirty();
      else {
        now.node.setMeasureFunc((...room) =>
          isText(now.drawn) ? measureText(now.drawn, screen, room) : SWITCH,
        );
      }
    } else if (!isLeaf(drawn)) {
      place(now.node, drawn.children, before?.children ?? [], drawn.tag);
    }
    laid.set(drawn.tag, now);
    return now;
  }

  /** What lies in a view that isn't displayed stays where it was (YogaLayoutableShadowNode.cpp). */
  function settle(views: Drawn[], parent?: Drawn): void {
    for (const [at, { tag, view, children, props }] of views.entries()) {
      const known = laid.get(tag);
      if (!known?.node.hasNewLayout()) continue;
      known.node.markLayoutSeen();
      const { left, top, width, height } = known.node.getComputedLayout();
      // Android puts its pages side by side.
      const before = parent?.view === "RNCViewPager" ? at * width : 0;
      // What scrolls sideways begins at 0, from right to left too. A row that is shorter than its room stays at
      // the right edge there (AndroidHorizontalScrollContentViewShadowNode.cpp).
      const isRow = view === "AndroidHorizontalScrollContentView" && screen.isRtl;
      const x = isRow ? Math.max(0, left) : left + before;
      known.box = isDialog(known.drawn)
        ? { x: 0, y: 0, width, height }
        : { x, y: top, width, height };
      if (props.display !== "none") settle(children, known.drawn);
    }
  }

  const isDisplayed = (tag: number): boolean => {
    const known = laid.get(tag);
    return !known || (known.drawn.props.display !== "none" && isDisplayed(known.parent));
  };

  let shown: Drawn[] = [];
  return {
    layOut(roots: Drawn[]): void {
      place(window, roots, shown, 0);
      shown = roots;
      const { LTR, RTL } = yoga.Direction;
      window.calculateLayout(screen.width, screen.height, screen.isRtl ? RTL : LTR);
      settle(roots);
    },
    /** Within the view that it lies in. */
    boxOf: (tag: number): Box => laid.get(tag)?.box ?? NOWHERE,
    parentOf: (tag: number): number => laid.get(tag)?.parent ?? 0,
    isDisplayed,
    isWithin(tag: number, outer: number): boolean {
      for (let at = tag; at !== 0; at = laid.get(at)?.parent ?? 0) if (at === outer) return true;
      return false;
    },
    /** Whether places are told from there: dialogs have windows of their own. */
    isWindow(tag: number): boolean {
      const known = laid.get(tag);
      return !known || isDialog(known.drawn);
    },
    /** How the words of a text have come out in the room that it has, and where that begins. */
    textIn(drawn: Drawn): LaidText & { room: number; x: number; y: number } {
      const { node, box } = laid.get(drawn.tag) ?? { node: unstyled, box: NOWHERE };
      const { width, height } = box;
      const [x, y, right, bottom] = [0, 1, 2, 3].map((edge) => node.getComputedPadding(edge));
      const [room, high] = [width - x - right, height - y - bottom];
      const text = measureText(drawn, screen, [room, ROOM.exactly, high, ROOM.exactly]);
      const { textAlign = screen.isRtl ? "right" : "left" } = drawn.props;
      const before = { center: 0.5, right: 1 }[String(textAlign)] ?? 0;
      const links = text.links.map((link) => ({
        ...link,
        ...{ x: x + link.x + before * link.free, y: y + link.y },
      }));
      return { ...text, room, x, y, links };
    },
  };
}

export type Layout = ReturnType<typeof createLayout>;
