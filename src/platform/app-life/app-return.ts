import { onAppActive } from "./app-state";

/** Acts on each return of the app to the front; the answer stops it. */
export const onReturn = (act: () => void): (() => void) =>
  onAppActive((active) => {
    if (active) act();
  });
