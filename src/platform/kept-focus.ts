/** Where whoever listens is, or goes by keys. When something goes or comes, the focus finds its place again. */
import type { PressableProps } from "react-native";
import {
  type Control,
  controlGone,
  controls,
  isBeside,
  type PagePlace,
  standingFor,
} from "./controls";
import { frontDialog } from "./in-front";
import { nearestFrame } from "./nearest-frame";
import { isSeen } from "./press-meant";
import { focusOn, frameOf, watchFocus } from "./reader-focus";
import type { Frame } from "./reader-focus.types";
import { steadyNow } from "./steady-clock";

/** A control that had the focus: it was pressed, or the focus was brought there. */
interface Stay {
  readonly control: Control;
  /** As the control was drawn then. */
  readonly props: PressableProps;
  /** The pages around it then, from the innermost. */
  readonly pages: readonly unknown[];
  frame?: Frame;
  /** Not if the user has gone on by themselves; undefined where nobody knows. */
  readonly isKept: () => boolean | undefined;
  /** When it came there, or when what it had started there ended. */
  at: number;
  /** Another page has been seen since. */
  wasLeft?: boolean;
}

/** The newest last. A way back leads no further than this. */
const MOST_STAYS = 12;
let stays: readonly Stay[] = [];

/** When the focus was brought somewhere. */
let foundAt = Number.NEGATIVE_INFINITY;

/** Whether the press was meant for this control. Nobody has heard yet of one that has just been given the focus. */
export function readerPressed(control: Control): boolean {
  const isMeant = isSeen(steadyNow() - foundAt);
  if (isMeant) stayAt(control, stays);
  return isMeant;
}

/** Fingers need no focus. */
export function fingerPressed(): void {
  stays = [];
}

/** Of what had the focus beside it before, only that can have it again which has given way to something. */
function stayAt(control: Control, before: readonly Stay[]): void {
  const stay: Stay = {
    control,
    props: control.props,
    pages: pagesAround(control.page),
    isKept: watchFocus(),
    at: steadyNow(),
  };
  const others = before.filter(
    (other) => !isOnPageOf(control, other) || !standingFor(other.control),
  );
  stays = [...others, stay].slice(-MOST_STAYS);
  if (control.view) void frameOf(control.view).then((frame) => Object.assign(stay, { frame }));
}

/** Where the user is, as far as that is known. */
export function lastStay(): Stay | undefined {
  const last = stays.at(-1);
  return last && isInSight(last) ? last : undefined;
}

/** What comes of a press shows by then. Later it changes by itself, and whoever listens has gone on. */
const COMES_MS = 8000;
export const comesOfPress = (): boolean =>
  steadyNow() - (stays.at(-1)?.at ?? Number.NEGATIVE_INFINITY) < COMES_MS;

const isInSight = ({ control, pages }: Stay) =>
  pagesAround(control.page).every((page, place) => Object.is(page, pages[place]));

const isOnPageOf = (control: Control, stay: Stay) =>
  isBeside(stay.control, control) && isInSight(stay);

function pagesAround(place: PagePlace | null): unknown[] {
  return place ? [place.current, ...pagesAround(place.within)] : [];
}

/** Lists and pages have been laid out by then. */
const SETTLES_MS = 200;
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Something has gone or come. Whoever had the focus there finds it where they were: on what has taken the place of
 * the control that they pressed, and back on a page on what had led away from it.
 */
export function keepFocus(): void {
  clearTimeout(timer);
  if (stays.length > 0) timer = setTimeout(() => void look(), SETTLES_MS);
}
frontDialog.subscribe(keepFocus);
controlGone.subscribe(keepFocus);

async function look(): Promise<void> {
  const all = stays;
  for (const stay of [...all].reverse()) {
    // The dialog has the focus, and gives it back.
    if (frontDialog.get() > stay.control.dialog) return;
    if (isInSight(stay)) {
      const isThere = controls.has(stay.control);
      if (!stay.wasLeft && (isThere || !comesOfPress())) return;
      const control = isThere ? stay.control : await successorOf(stay);
      // Something has been pressed meanwhile.
      if (stays !== all) return;
      if (control) return bringTo(control, all.slice(0, all.indexOf(stay) + 1));
    }
    stay.wasLeft = true;
  }
}

function bringTo(control: Control, before: readonly Stay[]): void {
  const last = stays.at(-1);
  // Who has gone on by themselves is left there, and who may have, unless there is no such place any more.
  if (!last || !control.view || !(last.isKept() ?? hasClosed(last))) return;
  foundAt = steadyNow();
  focusOn(control.view);
  stayAt(control, before);
}

/** The dialog or the page where the user has been since. */
const hasClosed = (last: Stay) =>
  last.wasLeft || frontDialog.get() < last.control.dialog || !isInSight(last);

/** What has taken its place: what had given way to it and is back, or else what lies there now. */
async function successorOf({ control, frame }: Stay): Promise<Control | undefined> {
  const before = stays.filter((stay) => stay.control !== control && isOnPageOf(control, stay));
  const [asker] = before.reverse().flatMap((stay) => standingFor(stay.control) ?? []);
  if (asker || !frame) return asker;
  const others = [...controls].filter((other) => isBeside(other, control) && !other.props.disabled);
  const frames = await Promise.all(others.map(({ view }) => view && frameOf(view)));
  return others[nearestFrame(frame, frames)];
}
