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

/** The part of a page's content that its frame shows. */
interface Shown {
  from: number;
  height: number;
}

/** Keeps the field that the user types in above the keyboard, and above what stands below the page. */
export function useFieldInSight(page: RefObject<ScrollingPage | null>, shown: RefObject<Shown>) {
  const keyboard = useStore(keyboardHeight);
  const screenEnd = useWindowDimensions().height - useSafeAreaInsets().bottom;
  // Above the keyboard, a field is hidden only by the end of its page.
  const keyboardTop = use(IsAboveKeyboard) ? Number.POSITIVE_INFINITY : screenEnd - keyboard;

  useEffect(() => {
    if (keyboard === 0) return;
    let place: ReturnType<typeof followField> | null = null;
    let timer = setTimeout(look, LAYOUT_MS);
    let isOver = false;

    async function look() {
      const field = page.current && (await measureFocusedField(page.current));
      if (isOver) return;
      timer = setTimeout(look, LOOK_MS);
      place = field && followField(place, placeOf(field, shown.current, keyboardTop));
      if (place?.scrollBy) page.current?.scrollTo({ y: shown.current.from + place.scrollBy });
    }
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [page, shown, keyboard, keyboardTop]);
}

function placeOf({ y, top, height }: FieldFrame, shown: Shown, keyboardTop: number): FieldPlace {
  const end = top + height;
  const underKeyboard = y + height - keyboardTop;
  const underPage = end - shown.from - shown.height;
  return { end: end - shown.height, hidden: Math.max(underKeyboard, underPage) + FIELD_MARGIN };
}
