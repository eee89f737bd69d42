/** Which way the phone's language runs, which the page's address may ask for: "?direction=rtl". */
import type { ComponentProps } from "react";
import { View as WebView } from "react-native-web";

const isTurned = new URLSearchParams(window.location.search).get("direction") === "rtl";
if (isTurned) document.documentElement.dir = "rtl";

/** The browser's kit goes by the views around a view. */
const TURNED = { dir: "rtl" };
const TurnedView = (props: ComponentProps<typeof WebView>) => <WebView {...TURNED} {...props} />;
export const View = isTurned ? TurnedView : WebView;

const SIDES: Record<string, string> = { left: "start", right: "end", Left: "Start", Right: "End" };

/** As on a phone, "left" in a style is where lines begin, and "right" where they end. */
export function turned(style: object): object {
  if (!isTurned) return style;
  return Object.fromEntries(
    Object.entries(style).map(([name, value]) => [
      name.replace(/^left$|^right$|Left|Right/, (side) => SIDES[side]),
      name === "textAlign" ? (SIDES[value] ?? value) : value,
    ]),
  );
}

/** Phones count how far a row is scrolled from the left there, too; browsers from the right, below 0. */
function countFromTheLeft() {
  const { get, set } = Object.getOwnPropertyDescriptor(Element.prototype, "scrollLeft") ?? {};
  const most = (row: Element) => row.scrollWidth - row.clientWidth;
  Object.defineProperty(Element.prototype, "scrollLeft", {
    get() {
      return get?.call(this) + most(this);
    },
    set(left: number) {
      set?.call(this, left - most(this));
    },
  });
  // Without it the browser's kit sets `scrollLeft`.
  Object.assign(Element.prototype, { scroll: undefined });
}
// The packages that Vite bundles beforehand bring this module along once more.
if (isTurned && typeof Element.prototype.scroll === "function") countFromTheLeft();
