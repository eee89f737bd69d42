import { type RefObject, useEffect } from "react";
import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight, measureFocusedField } from "../platform/keyboard";
import type { ScrollingPage } from "../platform/keyboard.types";
import { useStore } from "../platform/store";
import { followField } from "./field-in-sight";

/** Lets the phone lay out the room above the keyboard before the field is looked for. */
const LAYOUT_MS = 60;
/** Nothing tells the page when a field in it is pushed down. */
const LOOK_MS = 100;
const FIELD_MARGIN = 16;

/** Keeps the field of a page that the user types in above the keyboard. */
export function useFieldInSight(page: RefObject<ScrollingPage | null>, offset: RefObject<number>) {
  const keyboard = useStore(keyboardHeight);
  const lowest =
    useWindowDimensions().height - useSafeAreaInsets().bottom - keyboard - FIELD_MARGIN;

  useEffect(() => {
    if (keyboard === 0) return;
    let place: ReturnType<typeof followField> | null = null;
    let timer = setTimeout(look, LAYOUT_MS);
    let isOver = false;

    async function look() {
      const field = page.current && (await measureFocusedField(page.current));
      if (isOver) return;
      timer = setTimeout(look, LOOK_MS);
      place =
        field &&
        followField(place, {
          end: field.top + field.height,
          hidden: field.y + field.height - lowest,
        });
      if (place?.scrollBy) page.current?.scrollTo({ y: offset.current + place.scrollBy });
    }
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [page, offset, keyboard, lowest]);
}
