import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView, View } from "react-native";
import { pass } from "../testing";
import { LongThread } from "./LongThread";
import type { ThreadLine } from "./near-lines";
import type { Thread } from "./use-thread";

export interface TestLine extends ThreadLine {
  id: number;
  height: number;
}

type Host = ReturnType<typeof screen.getByTestId>;

/** Where a child of the thread's content stands, in points. */
interface Place {
  view: Host;
  /** The id of a line, "head" or "space". */
  name: string;
  top: number;
  height: number;
}

/** The children of a view as the phone knows them. */
const hostsIn = (view: Host): Host[] =>
  (view.children as (Host | string)[]).flatMap((child) => {
    if (typeof child === "string") return [];
    return typeof child.type === "string" ? [child] : hostsIn(child);
  });

const GAP = 10;
const HEAD = 160;

/** Shows a thread on a phone that lays it out and scrolls it, which tests otherwise don't. */
export function showThread(thread: Thread, lines: readonly TestLine[]) {
  const state = {
    lines,
    openId: null as number | null,
    /** How much higher the line is for what is open under it. */
    openedHeight: 0,
    /** Of the thread. */
    height: 0,
  };
  let offset = 0;
  let places: Place[] = [];
  /** Of the content that the phone shows: it tells of another before that is there. */
  let drawnHeight = 0;

  const draw = () => (
    <LongThread
      thread={thread}
      lines={state.lines}
      gap={GAP}
      openId={state.openId}
      head={<View testID="head" />}
    >
      {({ id }) => <View testID={`${id}`} />}
    </LongThread>
  );
  const { rerender } = render(draw());

  const contentHeight = () => places.reduce((end, place) => Math.max(end, endOf(place)), 0);
  function scrollTo(to: number) {
    const end = Math.max(0, drawnHeight - state.height);
    const next = Math.min(end, Math.max(0, to));
    if (next === offset) return;
    offset = next;
    thread.tell({ kind: "scrolled", offset, toEnd: end - offset });
  }
  const toEnd = () => contentHeight() - state.height - offset;
  const view = {
    scrollTo: ({ y }: { y: number }) => scrollTo(y),
    scrollToEnd: () => scrollTo(Number.POSITIVE_INFINITY),
  };
  thread.follow(view as ScrollView, 1);

  function measure(view: Host): Omit<Place, "top"> {
    const [name = "space"] = view.findAll(isNamed).map(({ props }: Host) => props.testID);
    const line = state.lines.find(({ id }) => `${id}` === name);
    if (!line) return { view, name, height: name === "head" ? HEAD : view.props.style.height };
    const opened = line.id === state.openId ? state.openedHeight : 0;
    return { view, name, height: line.height + opened };
  }

  /** Tells whether anything has moved. */
  function layOut(): boolean {
    const scroller = screen.UNSAFE_getByType(ScrollView);
    const content = hostsIn(hostsIn(scroller)[0])[0];
    const before = new Map(places.map((place) => [place.view, place]));
    // What shows first below the head is held in its place.
    const held = places.slice(1).find((place) => endOf(place) > offset);
    let top = 0;
    places = hostsIn(content).map((child) => {
      const place = { ...measure(child), top };
      top = endOf(place) + GAP;
      return place;
    });
    const now = places.find(({ view }) => view === held?.view);
    thread.tell({ kind: "content laid out", contentHeight: contentHeight() });

    const moved = places.filter((place) => {
      const old = before.get(place.view);
      return old?.top !== place.top || old.height !== place.height;
    });
    for (const { view, top, height } of moved) {
      const layout = { y: top, height };
      if (view.props.onLayout) fireEvent(view, "layout", { nativeEvent: { layout } });
    }
    // What was told to scroll by now has ended where the content did before.
    const isFirst = drawnHeight === 0;
    drawnHeight = contentHeight();
    // Content that has got lower moves it first, and what shows is held after that.
    scrollTo(isFirst ? scroller.props.contentOffset.y : offset);
    scrollTo(offset + (held && now ? now.top - held.top : 0));
    return moved.length > 0;
  }

  /** Shows it with other lines, something else open, or another height. */
  function change(next: Partial<typeof state>) {
    Object.assign(state, next);
    rerender(draw());
    if (next.height) act(() => thread.tell({ kind: "laid out", height: state.height }));
  }
  change({ height: 600 });

  return {
    state,
    change,
    /** Lets time pass until nothing moves any more, and tells how far from the end each frame was. */
    async settle(): Promise<number[]> {
      const frames: number[] = [];
      for (let still = 0; still < 4; ) {
        let hasMoved = false;
        act(() => {
          hasMoved = layOut();
        });
        frames.push(toEnd());
        still = hasMoved ? 0 : still + 1;
        await pass(16);
      }
      return frames;
    },
    /** The user's hand moves the lines down by so many points. */
    async drag(points: number) {
      thread.tell({ kind: "dragged" });
      for (let step = 0; step < 10; step++) {
        scrollTo(offset - points / 10);
        act(layOut);
        await pass(16);
      }
    },
    /** What shows, as far from the thread's upper edge as the user sees it. */
    seen: () =>
      places
        .filter((place) => endOf(place) > offset && place.top < offset + state.height)
        .map((place) => ({ ...place, top: place.top - offset })),
    toEnd,
  };
}

const isNamed = ({ type, props }: Host) => typeof type === "string" && props.testID;
const endOf = ({ top, height }: Place) => top + height;
