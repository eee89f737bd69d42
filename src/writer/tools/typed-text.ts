import { useState } from "react";
import { createStore, type Store } from "../../platform/store";

/** What stands in a tool's field; null as long as that is what the tool was opened with. */
export type TypedText = Store<string | null>;

export const newTypedText = (): TypedText => createStore<string | null>(null);

/** The text of whoever keeps it while the tool is away, else one that goes with the tool. */
export function useTypedText(kept?: TypedText): TypedText {
  const [own] = useState(newTypedText);
  return kept ?? own;
}
