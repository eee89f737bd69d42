/** A view as React Native hands it to the phone. Each change of it is another object with the same tag. */
export interface Drawn {
  tag: number;
  view: string;
  props: Record<string, unknown>;
  /** By which the phone tells React Native what happened to the view. */
  handle: unknown;
  children: Drawn[];
}

/** In points, like all places and sizes. */
export interface Place {
  x: number;
  y: number;
}

export interface Box extends Place {
  width: number;
  height: number;
}

/** The phone's screen. */
export interface ScreenSize {
  width: number;
  height: number;
  /** Pixels in a point. */
  scale: number;
  /** How much larger than usual its user has all letters. */
  letters: number;
  isRtl: boolean;
  /** How wide the phone's own bar is at the right, where a turned phone can have it. */
  side: number;
}

/** As low and narrow as phones are, with letters as large as many have them. */
export const SMALL = { width: 320, height: 640, letters: 1.3 };

export const isDialog = ({ view }: Drawn) => view === "RCTModalHostView";

/** A part of a text that can be pressed by itself. */
export const isLink = ({ view, props }: Drawn) =>
  view === "RCTVirtualText" && Boolean(props.onClick);

export const textOf = ({ props, children }: Drawn): string =>
  String(props.text ?? "") + children.map(textOf).join("");

export function withChildren(views: Drawn[], all: Drawn[] = []): Drawn[] {
  for (const view of views) {
    all.push(view);
    withChildren(view.children, all);
  }
  return all;
}

/** What React Native asks for while it draws. */
export const nodes = {
  createNode: (tag: number, view: string, _root: number, props: object, handle: unknown) =>
    changed({ tag, view, props: {}, handle, children: [] }, [], props),
  cloneNode: (old: Drawn) => changed(old, [...old.children]),
  cloneNodeWithNewChildren: (old: Drawn, children: Drawn[] = []) => changed(old, children),
  cloneNodeWithNewProps: (old: Drawn, props: object) => changed(old, [...old.children], props),
  cloneNodeWithNewChildrenAndProps: (old: Drawn, ...rest: [object] | [Drawn[], object]) =>
    rest.length === 1 ? changed(old, [], rest[0]) : changed(old, ...rest),
  createChildSet: () => [],
  appendChild: (parent: Drawn, child: Drawn) => parent.children.push(child),
  appendChildToSet: (set: Drawn[], child: Drawn) => set.push(child),
};

/** Properties that stay are the same object. */
function changed(before: Drawn, children: Drawn[], changes?: object | null): Drawn {
  if (!changes) return { ...before, children };
  // What is taken back comes as null.
  const props = Object.entries({ ...before.props, ...changes }).filter(([, to]) => to != null);
  return { ...before, children, props: Object.fromEntries(props) };
}
