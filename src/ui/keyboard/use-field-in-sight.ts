import { type RefObject, use, useEffect } from "react";
import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight, measureFocusedField } from "../../platform/keyboard";
import type { FieldFrame, ScrollingPage } from "../../platform/keyboard.types";
import { useStore } from "../../platform/store";
import { IsAboveKeyboard } from "./AboveKeyboard";
import { type FieldPlace, followField } from "./field-in-sight";

/** Lets the phone lay out the room above the keyboard before the field is looked for. */
const LAYOUT_MS = 60;
/** Nothing tells the page when a field in it is pushed down. */
const LOOK_MS = 100;
const FIELD_MARGIN = 16;
/** So far below a finger ends the line that it has touched. */
const LINE = 28;

/** The part of a page's content that its frame shows. */
export interface Shown {
  from: number;
  height: number;
  /** Where a finger has touched the content since the last look. */
  touched?: number;
  /** How much of a long text goes on below the line that is typed in: that may stay hidden. */
  tail?: number;
}

/** Keeps the field that the user types in above the keyboard, and above what stands below the page. */
export function useFieldInSight(page: RefObject<ScrollingPage | null>, shown: RefObject<Shown>) {
  const keyboard = useStore(keyboardHeight);
  const screenEnd = useWindowDimensions().height - useSafeAreaInsets().bottom;
  // Above the keyboard, a field is hidden only by the end of its page.
  const keyboardTop = use(IsAboveKeyboard) ? Number.POSITIVE_INFINITY : screenEnd - keyboard;

  useEffect(() => {
    if (keyboard === 0) {
      shown.current.tail = 0;
      return;
    }
    let place: ReturnType<typeof followField> | null = null;
    let timer = setTimeout(look, LAYOUT_MS);
    let isOver = false;

    async function look() {
      const field = page.current && (await measureFocusedField(page.current));
      if (isOver) return;
      timer = setTimeout(look, LOOK_MS);
      if (field) chooseLine(field, shown.current, keyboardTop);
      place = field && followField(place, placeOf(field, shown.current, keyboardTop));
      if (place?.scrollBy) page.current?.scrollTo({ y: shown.current.from + place.scrollBy });
    }
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [page, shown, keyboard, keyboardTop]);
}

/** Of a text with more lines than there is room for, those down to the touched one are brought into sight. */
function chooseLine(field: FieldFrame, shown: Shown, keyboardTop: number): void {
  if (shown.touched === undefined) return;
  const depth = shown.touched - shown.from - field.y;
  shown.touched = undefined;
  // Who touches something else types on where they did.
  if (depth < 0 || depth > field.height) return;
  const isLong = field.height + FIELD_MARGIN > roomOf(field, shown, keyboardTop);
  shown.tail = isLong ? Math.max(0, field.height - depth - LINE) : 0;
}

function placeOf(field: FieldFrame, shown: Shown, keyboardTop: number): FieldPlace {
  const room = roomOf(field, shown, keyboardTop);
  const height = field.height - (shown.tail ?? 0);
  const end = field.top + height;
  // Rather its first line than a margin.
  const margin = Math.min(FIELD_MARGIN, Math.max(0, room - height));
  return { end: end - shown.height, hidden: end - shown.from - room + margin };
}

/** How much of the page shows above the keyboard. */
function roomOf({ y, top }: FieldFrame, shown: Shown, keyboardTop: number): number {
  const pageTop = y - top + shown.from;
  return Math.min(shown.height, keyboardTop - pageTop);
}
