import { createStore } from "../../src/platform/store";

/** What the keyboard said last. A record, so that the same words twice show twice. */
export const latestToast = createStore<{ text: string } | null>(null);

export const showToast = (text: string): void => latestToast.set({ text });
