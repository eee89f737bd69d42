import type { View } from "react-native";
import { announce } from "./announce";
import { frontDialog, speakInFront } from "./in-front";
import { nearestFrame } from "./nearest-frame";
import { fieldInUse, focusOn, frameOf, GOES_ON_MS, hasGoneOn } from "./reader-focus";
import type { Frame } from "./reader-focus.types";

/** Where one of several pages shows at a time. */
export interface PagePlace {
  /** Which one it is now. */
  current: unknown;
  /** The place in which this one lies. */
  readonly within: PagePlace | null;
}

/** Something to press. */
export interface Control {
  view: View | null;
  readonly page: PagePlace;
  /** The number of the dialog around; 0 on a page. */
  readonly dialog: number;
  isResting: boolean;
  /** What a screen reader calls it. */
  name: string;
  /** It shows what it has unfolded. */
  isOpen: boolean;
  /** When it was given the focus. */
  foundAt: number;
  /** Its name as something was done by it, for as long as that can take it away. */
  done?: string;
}

/** Where whoever listens was, or whoever presses by keys. */
interface Stay {
  control: Control;
  /** What was pressed, whatever has taken its place since. */
  name: string;
  /** The pages around it at the press, from the innermost. */
  pages: readonly unknown[];
  frame?: Frame;
  pressedAt: number;
  /** What had unfolded the place where it lies. */
  opener?: Control;
  /** The text field that was typed in then. */
  field: unknown;
  /** Another page has been seen since. */
  wasLeft: boolean;
}

/** All that can be pressed now, also out of sight. */
const controls = new Set<Control>();

/** The newest last. A way back leads no further than this. */
const MOST_STAYS = 12;
let stays: readonly Stay[] = [];

/** Lists and pages have been laid out by then. */
const SETTLES_MS = 200;
let timer: ReturnType<typeof setTimeout> | undefined;

/** The answer takes it away. */
export function controlCame(control: Control): () => void {
  controls.add(control);
  return () => {
    controls.delete(control);
    keepFocus();
    if (control.done) tellGone(control, control.done);
  };
}

export function controlPressed(control: Control, pressedAt: number): void {
  const { name } = control;
  const last = stays.at(-1);
  const stay: Stay = {
    control,
    name,
    pages: pagesAround(control.page),
    pressedAt,
    opener: [last?.control, last?.opener].find((before) => before?.isOpen),
    field: fieldInUse(),
    wasLeft: false,
  };
  const others = stays.filter((other) => other.control !== control || other.name !== name);
  stays = [...others, stay].slice(-MOST_STAYS);
  if (control.view) void frameOf(control.view).then((frame) => Object.assign(stay, { frame }));
}

/** Fingers need no focus. */
export function fingerPressed(): void {
  stays = [];
}

/** A list that it has changed has come anew by then. What goes later goes for another reason. */
const SHOWS_MS = 2000;
/** The focus has found its place by then: it is spoken, too. */
const TELLS_MS = 500;

/** What begins so soon after a press has come of it. */
const BEGINS_MS = 100;

/**
 * For what a press begins. The answer is called once that is done: when the control has gone with it, nothing else
 * would tell whoever listens.
 */
export function deedBegins(): () => void {
  const last = stays.at(-1);
  if (!last || Date.now() - last.pressedAt > BEGINS_MS) return () => {};
  const { control, name } = last;
  return () => {
    if (!controls.has(control)) return tellGone(control, name);
    control.done = name;
    setTimeout(() => {
      control.done = undefined;
    }, SHOWS_MS);
  };
}

function tellGone({ dialog }: Control, name: string): void {
  const tell = () => {
    // What it has led on to says its own name, but not what it has led back to. A dialog was no page.
    const isBack = stays.some((stay) => stay.control.dialog === 0 && isSeen(stay));
    if (dialog > 0 || isBack) announce([name, "Done"].filter(Boolean).join(". "));
  };
  setTimeout(() => speakInFront(dialog, tell), TELLS_MS);
}

/** Whether this is what was pressed last, and is still in sight. */
export function isFocused(control: Control): boolean {
  const last = stays.at(-1);
  return last?.control === control && isInFront(control) && isSeen(last) && !isElsewhere(last);
}

/**
 * Something has gone or come. Whoever had the focus there finds it where they were: on what has taken the place of
 * the control that they pressed, and back on a page on what had led away from it.
 */
export function keepFocus(): void {
  clearTimeout(timer);
  if (stays.length > 0) timer = setTimeout(() => void look(), SETTLES_MS);
}
frontDialog.subscribe(keepFocus);

async function look(): Promise<void> {
  const all = stays;
  for (const stay of [...all].reverse()) {
    // The dialog has the focus, and gives it back.
    if (!isInFront(stay.control)) return;
    if (isSeen(stay)) {
      const isThere = controls.has(stay.control);
      if (isThere && !stay.wasLeft) return;
      const isLate = !stay.wasLeft && Date.now() - stay.pressedAt >= GOES_ON_MS;
      if (isLate || isElsewhere(stay)) return;
      const control = isThere ? stay.control : await successorOf(stay);
      // Something has been pressed meanwhile.
      if (stays !== all) return;
      if (control?.view) {
        Object.assign(stay, { control, wasLeft: false });
        control.foundAt = Date.now();
        stays = all.slice(0, all.indexOf(stay) + 1);
        return focusOn(control.view);
      }
    }
    stay.wasLeft = true;
  }
}

const isInFront = ({ dialog }: Control) => frontDialog.get() <= dialog;

const isElsewhere = ({ control, field }: Stay) => hasGoneOn(control.view, field);

const isSeen = ({ control, pages }: Stay) =>
  pagesAround(control.page).every((page, place) => Object.is(page, pages[place]));

function pagesAround(place: PagePlace | null): unknown[] {
  return place ? [place.current, ...pagesAround(place.within)] : [];
}

/**
 * What has taken its place: what had unfolded that and has folded it again, what had asked a question that is over,
 * or else what lies there now.
 */
async function successorOf(stay: Stay): Promise<Control | undefined> {
  const { control, frame, opener } = stay;
  const others = [...controls].filter(
    ({ page, dialog, isResting }) =>
      page === control.page && dialog === control.dialog && !isResting,
  );
  if (opener && !opener.isOpen && others.includes(opener)) return opener;
  const before = stays[stays.indexOf(stay) - 1];
  const hasGone = before !== undefined && !controls.has(before.control);
  const asked = hasGone && others.find(({ name }) => name && name === before.name);
  if (asked) return asked;
  if (!frame) return;
  const frames = await Promise.all(others.map(({ view }) => view && frameOf(view)));
  return others[nearestFrame(frame, frames)];
}
