/** A finger on the phone's glass. It presses places, and whoever lies there answers. */
import { type Drawn, isDialog, type Place, textOf } from "./drawn";
import { BARS } from "./layout";
import type { Screen } from "./screen";
import { metBy } from "./touch-target";
import { frontWindow, isScroller, placeInWindow, type View, viewsWithin } from "./views";

/** A hand sees something first, and presses it then. */
const SEEN_MS = 600;
/** What has just come takes no finger, and a list can move on: a hand tries again. */
const TRIES = 10;
const TRY_MS = 200;
/** Of a control at least so much has to take a finger, wherever people press it. */
export const LEAST_SHARE = 0.5;
const GRID = [0.5, 0.3, 0.7, 0.12, 0.88];

export const isControl = ({ view, props }: Drawn) =>
  Boolean(props.onClick) || view === "AndroidTextInput" || view === "AndroidSwitch";

export const nameOf = (drawn: Drawn): string =>
  String(drawn.props.accessibilityLabel ?? drawn.props.placeholder ?? textOf(drawn));

const isInside = (view: View | null, tag: number): boolean =>
  view !== null && (view.drawn.tag === tag || isInside(view.parent, tag));

/** Who answers a finger that meets this view. */
const controlOf = (view: View | null): View | null =>
  view === null || isControl(view.drawn) ? view : controlOf(view.parent);

/** Whether it is there to be seen and touched, and not only kept for later. */
export function isOffered({ drawn, parent, x }: View): boolean {
  const { display, opacity, pointerEvents, accessibilityState: told, editable } = drawn.props;
  if (display === "none" || opacity === 0 || pointerEvents === "none") return false;
  if (Object(told).disabled || editable === false) return false;
  if (parent?.drawn.view === "RNCViewPager" && x !== parent.state.scrolled.x) return false;
  return parent === null || isDialog(drawn) || isOffered(parent);
}

export function createFinger(screen: Screen) {
  const look = () => frontWindow(screen.window());
  /** The phone's own bars and its keyboard lie over every app. */
  const meet = (window: View, place: Place) => {
    const { width, side } = screen.size;
    const isFree = place.y >= BARS.top && place.y < screen.end() && place.x < width - side;
    return isFree ? metBy(place, window) : null;
  };

  /** Of what is higher than the list that it is in, only a part can be seen at a time. */
  function isInSight({ parent }: View, { x, y }: Place): boolean {
    if (parent === null || isDialog(parent.drawn)) return true;
    const [left, top, wide, high] = screen.placeOf(parent.drawn);
    const isCut = x < left || x > left + wide || y < top || y > top + high;
    return !(isScroller(parent.drawn) && isCut) && isInSight(parent, { x, y });
  }

  /** Where a finger can press this view as it stands, and how much of it takes one. */
  function reach(window: View, tag: number) {
    const view = viewsWithin(window).find(({ drawn }) => drawn.tag === tag);
    const places = GRID.flatMap((x) => GRID.map((y) => ({ x, y })));
    const met = places.flatMap(({ x, y }) => {
      const place = view && placeInWindow(view, { x: x * view.width, y: y * view.height }, window);
      return place && isInSight(view, place) ? [{ place, by: meet(window, place) }] : [];
    });
    const own = met.filter(({ by }) => isInside(by, tag));
    const others = met.flatMap(({ by }) => (by && !isInside(by, tag) ? [controlOf(by) ?? by] : []));
    return {
      share: own.length / Math.max(1, met.length),
      // What lies within a card and can be pressed by itself isn't the card.
      place: own.find(({ by }) => !isInside(controlOf(by)?.parent ?? null, tag))?.place,
      others: [...new Set(others.map(({ drawn }) => nameOf(drawn)))],
    };
  }

  /** Scrolls it into the middle of what shows, as far as that goes. */
  function bringIn({ tag }: Drawn): void {
    const window = look();
    const view = viewsWithin(window).find(({ drawn }) => drawn.tag === tag);
    for (let at = view?.parent; view && at; at = at.parent) {
      if (!isScroller(at.drawn)) continue;
      const middle = placeInWindow(view, { x: view.width / 2, y: view.height / 2 }, window);
      const [left, top] = screen.placeOf(at.drawn);
      // The keyboard can lie over its end.
      const room = Math.min(at.height, screen.end() - top);
      const { scrolled } = at.state;
      screen.raise(at.drawn, "topScrollBeginDrag");
      screen.scrollTo(at.drawn, {
        x: scrolled.x + middle.x - left - at.width / 2,
        y: scrolled.y + middle.y - top - room / 2,
      });
      screen.raise(at.drawn, "topScrollEndDrag");
    }
  }

  let touchedAt = Date.now();
  /** A tap on this place, whatever is there. */
  function tap(place: Place): void {
    touchedAt = Date.now();
    const met = meet(look(), place);
    if (!met) return;
    const touch = { identifier: 0, pageX: place.x, pageY: place.y, timestamp: performance.now() };
    const touches = { ...touch, touches: [touch], changedTouches: [touch] };
    screen.raise(met.drawn, "topTouchStart", touches);
    screen.raise(met.drawn, "topTouchEnd", { ...touches, touches: [] });
    if (met.drawn.view === "AndroidTextInput") screen.typing.focus(met.drawn);
  }

  const reached = (views: Drawn[]) => {
    const window = look();
    const all = views.map((drawn) => ({ drawn, ...reach(window, drawn.tag) }));
    return all.find(({ share, place }) => place && share >= LEAST_SHARE) ?? all[0];
  };
  function placeOf(views: Drawn[]): Place | undefined {
    const { share, place } = reached(views);
    return share < LEAST_SHARE ? undefined : place;
  }
  function tapOn(find: () => Drawn[], tries = TRIES): void {
    const views = find();
    const place = placeOf(views);
    if (place) return void tap(place);
    bringIn(views[0]);
    if (tries > 0) return void setTimeout(tapOn, TRY_MS, find, tries - 1);
    const { drawn, share, others } = reached(views);
    const met = others.length > 0 ? `, which meets ${others.join(", ")}` : "";
    throw new Error(`Only ${Math.round(share * 100)} % of "${nameOf(drawn)}" takes a finger${met}`);
  }

  return {
    touchedAt: () => touchedAt,
    /** Touches what isn't the app's. */
    touchElsewhere(): void {
      touchedAt = Date.now();
    },
    tap,
    placeOf,
    /** What there is to be pressed, here or after some scrolling. */
    controls: () =>
      viewsWithin(look())
        .filter((view) => isControl(view.drawn) && isOffered(view))
        .map(({ drawn }) => drawn),
    bringIn,
    /** How much of a view takes a finger. */
    shareOf: (view: Drawn): number => reached([view]).share,
    /** Scrolls to one of these views, and presses it as soon as it has been seen there. */
    press(find: () => Drawn[]): void {
      const { drawn, share } = reached(find());
      if (share < LEAST_SHARE) bringIn(drawn);
      setTimeout(tapOn, SEEN_MS, find);
    },
  };
}
