import { useEffect, useRef } from "react";
import type { TextInput } from "../../ui/text";

const ARRIVAL_MS = 80;

/** Focuses a field again when its stage has begun to come in: the phone may drop the first try. */
export function useArrivalFocus() {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), ARRIVAL_MS);
    return () => clearTimeout(timer);
  }, []);
  return field;
}
