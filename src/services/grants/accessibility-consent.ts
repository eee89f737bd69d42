import { createStore } from "../../platform/store";

const isOpen = createStore(false);
let waiting: ((accepted: boolean) => void)[] = [];

/** Puts the question to the user; everybody who asks while it is open gets the same answer. */
export const askAccessibilityConsent = (): Promise<boolean> =>
  new Promise((hear) => {
    waiting.push(hear);
    isOpen.set(true);
  });

/** The window closes before those who asked go on. */
export function answerAccessibilityConsent(accepted: boolean): void {
  const asked = waiting;
  waiting = [];
  isOpen.set(false);
  for (const hear of asked) hear(accepted);
}

/** Whether the question is open. */
export const getAccessibilityConsentSnapshot = isOpen.get;

export const subscribeAccessibilityConsent = isOpen.subscribe;
