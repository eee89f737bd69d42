/** The phone's screen: the views that React Native asks for, as Android keeps, scrolls and changes them. */
import { androidViews } from "./android-views";
import { type Drawn, nodes, type ScreenSize, withChildren } from "./drawn";
import type { Frames } from "./frames";
import { BARS, createLayout } from "./layout";
import { hear, type NativeState, newState } from "./native-state";
import { createScrolling } from "./scrolling";
import { createTyping } from "./typing";
import { isScroller, type View } from "./views";

type Dispatch = (handle: unknown, event: string, payload: object) => void;
type Frame = (x: number, y: number, width: number, height: number, ...page: number[]) => void;

export function createScreen(
  size: ScreenSize,
  frames: Frames,
  tell: (event: string, payload: unknown) => void,
) {
  const layout = createLayout(size);
  const states = new Map<number, NativeState>();
  const measured = new Map<number, string>();
  /** What React Native has asked for, and what the views show of it since the latest frame. */
  let drawn: Drawn[] = [];
  let shown: Drawn[] = [];
  /** Android's views of that, once somebody has looked. */
  let window: View | undefined;
  let dispatch: Dispatch = () => {};

  /** Each event says by the steady clock when it came (`UIManagerBinding.cpp`), however late it is heard. */
  const raise = ({ handle }: Drawn, event: string, payload: object = {}) => {
    const told = { timeStamp: performance.now(), ...payload };
    setTimeout(() => dispatch(handle, event, told));
  };
  const stateOf = ({ tag }: Pick<Drawn, "tag">): NativeState => {
    const known = states.get(tag) ?? newState();
    states.set(tag, known);
    return known;
  };
  const scrolling = createScrolling(size, layout, stateOf, raise);
  const typing = createTyping(size, stateOf, raise, tell);

  const commands: Record<string, (view: Drawn, args: unknown[]) => void> = {
    ...scrolling.commands,
    ...typing.commands,
  };
  /** A view that isn't there yet hears it one frame later, or never. */
  const command = (tag: number, name: string, args: unknown[], isLast = false): void =>
    frames.command(() => {
      const view = withChildren(shown).find((one) => one.tag === tag);
      if (view) commands[name]?.(view, args);
      else if (!isLast) command(tag, name, args, true);
    });

  /** What was asked for shows, and the views hear what is new about them. */
  function mount(): void {
    const gone = new Map(withChildren(shown).map((view) => [view.tag, view]));
    shown = drawn;
    window = undefined;
    const views = withChildren(shown);
    for (const view of views) {
      const { props } = gone.get(view.tag) ?? {};
      gone.delete(view.tag);
      if (props === view.props) continue;
      hear(stateOf(view), view, props);
      const { text, mostRecentEventCount } = view.props;
      if (text !== props?.text) typing.setText(view, text, mostRecentEventCount);
      if (!props && view.view === "RNCViewPager") {
        stateOf(view).scrolled.x = Number(view.props.initialPage) * layout.boxOf(view.tag).width;
      }
    }
    for (const view of views) if (isScroller(view)) scrolling.settle(view);
    typing.follow(views);
    for (const tag of gone.keys()) {
      states.delete(tag);
      measured.delete(tag);
    }
  }

  /** The script hears where its views stand as soon as that is known, and often before they stand there. */
  function tellLayout(): void {
    for (const view of withChildren(drawn)) {
      if (!view.props.onLayout) continue;
      const box = layout.boxOf(view.tag);
      const now = Object.values(box).join();
      if (measured.get(view.tag) === now) continue;
      measured.set(view.tag, now);
      raise(view, "topLayout", { layout: box });
    }
  }

  function placeOf({
    tag,
  }: Pick<Drawn, "tag">): [x: number, y: number, width: number, height: number] {
    if (!layout.isDisplayed(tag)) return [0, 0, 0, 0];
    let { x, y, width, height } = layout.boxOf(tag);
    for (let at = layout.parentOf(tag); !layout.isWindow(at); at = layout.parentOf(at)) {
      const box = layout.boxOf(at);
      const { scrolled } = stateOf({ tag: at });
      x += box.x - scrolled.x;
      y += box.y - scrolled.y;
    }
    return [x, y, width, height];
  }
  const measures = {
    measure(node: Drawn, answer: Frame) {
      const [x, y, width, height] = placeOf(node);
      const box = layout.boxOf(node.tag);
      answer(box.x, box.y, width, height, x, y);
    },
    measureInWindow: (node: Drawn, answer: Frame) => answer(...placeOf(node)),
    measureLayout(node: Drawn, other: Drawn, fail: () => void, answer: Frame) {
      if (!layout.isWithin(node.tag, other.tag)) return fail();
      const [[x, y, width, height], [left, top]] = [placeOf(node), placeOf(other)];
      answer(x - left, y - top, width, height);
    },
    getBoundingClientRect: placeOf,
  };
  const manager = {
    ...nodes,
    ...measures,
    registerEventHandler: (handler: Dispatch) => {
      dispatch = handler;
    },
    completeRoot(_root: number, set: Drawn[]) {
      drawn = set;
      layout.layOut(drawn);
      tellLayout();
      frames.change(mount);
    },
    dispatchCommand: ({ tag }: Drawn, name: string, args: unknown[]) => command(tag, name, args),
  };

  return {
    size,
    layout,
    /** What shows, from the outermost view on. */
    views: () => withChildren(shown),
    /** The app's window as a finger finds it, with all that has come by the frame that is due. */
    window(): View {
      frames.finish();
      window ??= androidViews(shown, layout, stateOf, size);
      return window;
    },
    stateOf,
    placeOf,
    raise,
    scrollTo: scrolling.scrollTo,
    typing,
    /** How far down the app's window is free of the phone's own. */
    end: () => size.height - BARS.bottom - typing.keyboardHeight(),
    modules: { NativeDOMCxx: { ...measures, isConnected: () => true, linkRootNode: () => null } },
    manager: new Proxy(manager, { get: (known, key) => Reflect.get(known, key) ?? (() => {}) }),
  };
}

export type Screen = ReturnType<typeof createScreen>;
