/** React Native's styles as its layout engine hears them (conversions.h, YogaStylableProps.cpp). */
import type { Node } from "yoga-layout/load";
import type { Drawn } from "./drawn";

/**
 * Values come as the app wrote them, hence unknown. Each entry checks its own, and leaves the node
 * as it was if the value doesn't fit.
 */
type Apply = (node: Node, value: unknown, isRtl: boolean) => void;

/**
 * Turns a style's word into the spelling of Yoga's enum keys: "space-between" becomes
 * "SpaceBetween", and "row" becomes "Row".
 */
const camel = (word: string) =>
  word.replace(/(^|-)(.)/g, (_all, _dash, letter) => letter.toUpperCase());

/** Each style that changes where something stands, by its name. */
export function createStyles(yoga: typeof globalThis.layoutPackages.yoga): Map<string, Apply> {
  const styles = new Map<string, Apply>();

  // For styles that take one of a few words. A word that isn't known finds no number, and the node
  // isn't touched.
  const word = (name: string, set: (node: Node, value: number) => void, known: object) => {
    const values = new Map(Object.entries(known));
    styles.set(name, (node, value) => {
      const found = values.get(camel(String(value)));
      if (typeof found === "number") set(node, found);
    });
  };
  // Spelled out here because Yoga's own keys are LTR and RTL, which camel never yields: it makes
  // "Ltr" of "ltr".
  word("direction", (node, value) => node.setDirection(value), { Inherit: 0, Ltr: 1, Rtl: 2 });
  word("flexDirection", (node, value) => node.setFlexDirection(value), yoga.FlexDirection);
  word("justifyContent", (node, value) => node.setJustifyContent(value), yoga.Justify);
  word("alignContent", (node, value) => node.setAlignContent(value), yoga.Align);
  word("alignItems", (node, value) => node.setAlignItems(value), yoga.Align);
  word("alignSelf", (node, value) => node.setAlignSelf(value), yoga.Align);
  word("position", (node, value) => node.setPositionType(value), yoga.PositionType);
  word("overflow", (node, value) => node.setOverflow(value), yoga.Overflow);
  word("display", (node, value) => node.setDisplay(value), yoga.Display);
  word("boxSizing", (node, value) => node.setBoxSizing(value), yoga.BoxSizing);
  // Yoga's key is NoWrap, but "nowrap" has no dash and comes out of camel as "Nowrap", so the keys
  // are given by hand.
  word("flexWrap", (node, value) => node.setFlexWrap(value), {
    Nowrap: yoga.Wrap.NoWrap,
    Wrap: yoga.Wrap.Wrap,
    WrapReverse: yoga.Wrap.WrapReverse,
  });

  // Digits in a string, such as "1", are not taken for a number.
  const number = (name: string, set: (node: Node, value: number, isRtl: boolean) => void) =>
    styles.set(name, (node, value, isRtl) => {
      if (typeof value === "number") set(node, value, isRtl);
    });
  number("flex", (node, value) => node.setFlex(value));
  number("flexGrow", (node, value) => node.setFlexGrow(value));
  number("flexShrink", (node, value) => node.setFlexShrink(value));

  type Length = number | "auto" | `${number}%`;
  // Takes points, "auto" and percentages such as "50%" or "-12.5%". Other strings, "12px" or a
  // bare "50" among them, are dropped.
  const length = (name: string, set: (node: Node, value: Length, isRtl: boolean) => void) =>
    styles.set(name, (node, value, isRtl) => {
      if (value === "auto" || typeof value === "number") set(node, value, isRtl);
      else if (/^-?[\d.]+%$/.test(String(value))) set(node, value as Length, isRtl);
    });
  /** It can't be "auto". */
  const size = (
    name: string,
    set: (node: Node, value: number | `${number}%`, isRtl: boolean) => void,
  ) =>
    length(name, (node, value, isRtl) => {
      // The check in length has let "auto" through, which these setters don't take.
      if (value !== "auto") set(node, value, isRtl);
    });
  length("flexBasis", (node, value) => node.setFlexBasis(value));
  length("width", (node, value) => node.setWidth(value));
  length("height", (node, value) => node.setHeight(value));
  size("minWidth", (node, value) => node.setMinWidth(value));
  size("minHeight", (node, value) => node.setMinHeight(value));
  size("maxWidth", (node, value) => node.setMaxWidth(value));
  size("maxHeight", (node, value) => node.setMaxHeight(value));
  size("columnGap", (node, value) => node.setGap(yoga.Gutter.Column, value));
  size("rowGap", (node, value) => node.setGap(yoga.Gutter.Row, value));
  size("gap", (node, value) => node.setGap(yoga.Gutter.All, value));

  const { Edge } = yoga;
  /** From right to left Android takes left for the beginning, and right for the end. */
  const turned = (edge: number, isRtl: boolean) => {
    // With isRtl, marginLeft goes to the Start edge, which Yoga puts on the right in a node that
    // runs from right to left. Edges other than Left and Right pass unchanged.
    if (isRtl && edge === Edge.Left) return Edge.Start;
    return isRtl && edge === Edge.Right ? Edge.End : edge;
  };
  // The keys are the endings of style names, and the empty one stands for all sides. Inline and
  // Block names are further names for the same edges: BlockStart is Top, whichever way the text
  // runs.
  const EDGES = {
    ...{ "": Edge.All, Left: Edge.Left, Top: Edge.Top, Right: Edge.Right, Bottom: Edge.Bottom },
    ...{ Start: Edge.Start, End: Edge.End, Horizontal: Edge.Horizontal, Vertical: Edge.Vertical },
    ...{ Inline: Edge.Horizontal, Block: Edge.Vertical, InlineStart: Edge.Start },
    ...{ InlineEnd: Edge.End, BlockStart: Edge.Top, BlockEnd: Edge.Bottom },
  };
  // Each ending yields four styles: Left makes left, marginLeft, paddingLeft and borderLeftWidth.
  for (const [name, edge] of Object.entries(EDGES)) {
    // Position styles don't share one pattern: the empty ending becomes inset and BlockStart
    // becomes insetBlockStart, while Top becomes plain top.
    const isInset = name === "" || /^(Inline|Block)/.test(name);
    length(isInset ? `inset${name}` : name.toLowerCase(), (node, value, isRtl) => {
      if (value === "auto") node.setPositionAuto(turned(edge, isRtl));
      else node.setPosition(turned(edge, isRtl), value);
    });
    // Of these three only a margin may be "auto". Padding takes numbers and percentages, a
    // border's width just numbers.
    length(`margin${name}`, (node, value, isRtl) => node.setMargin(turned(edge, isRtl), value));
    size(`padding${name}`, (node, value, isRtl) => node.setPadding(turned(edge, isRtl), value));
    number(`border${name}Width`, (node, value, isRtl) =>
      node.setBorder(turned(edge, isRtl), value),
    );
  }

  // Both 1.5 and "16/9" work: without a slash the height counts as 1. For "auto" the width is NaN,
  // which isn't above 0, so no ratio is set.
  styles.set("aspectRatio", (node, value) => {
    const [wide, high = 1] = String(value).split("/").map(Number);
    if (wide > 0) node.setAspectRatio(wide / high);
  });
  // The transform itself moves nothing in the layout. What counts is that a transformed view
  // becomes the one by which absolutely placed views within it are positioned, and an empty list
  // doesn't do that.
  styles.set("transform", (node, value) =>
    node.setAlwaysFormsContainingBlock(Array.isArray(value) && value.length > 0),
  );
  return styles;
}

/** What Android's theme gives a text field that names no padding. */
const FIELD_PADDING = { Start: 4, End: 4, Top: 10, Bottom: 11 };
/**
 * The padding props that cover a side, each as the ending of its name. Left belongs to Start in
 * both directions, because turned maps it there from right to left.
 */
const SIDES: Record<string, string[]> = {
  Start: ["", "Start", "Left", "Horizontal"],
  End: ["", "End", "Right", "Horizontal"],
  Top: ["", "Top", "Vertical"],
  Bottom: ["", "Bottom", "Vertical"],
};

/** What the phone adds to the styles that the app gives. */
export function nativeStyles(
  { view, props }: Drawn,
  bars: { top: number; bottom: number },
): object {
  // A side gets the theme's padding only while none of its props is set, and 0 counts as set: with
  // paddingHorizontal 0, just Top 10 and Bottom 11 remain.
  if (view === "AndroidTextInput") {
    const unset = Object.entries(FIELD_PADDING).filter(([side]) =>
      SIDES[side].every((name) => props[`padding${name}`] === undefined),
    );
    return Object.fromEntries(unset.map(([side, size]) => [`padding${side}`, size]));
  }
  if (view === "RNCSafeAreaView") {
    // An edge counts unless it is "off", so a view without edges keeps clear of both bars.
    const { top, bottom } = (props.edges ?? {}) as Record<string, string | undefined>;
    // Any mode but "margin", a missing one too, means padding.
    const kept = props.mode === "margin" ? "margin" : "padding";
    return {
      ...(top !== "off" && { [`${kept}Top`]: bars.top }),
      ...(bottom !== "off" && { [`${kept}Bottom`]: bars.bottom }),
    };
  }
  return {};
}
