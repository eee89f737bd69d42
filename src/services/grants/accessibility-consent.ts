import { createStore } from "../../platform/store";

interface ConsentRequest {
  answered: Promise<boolean>;
  answer: (accepted: boolean) => void;
}

const openRequest = createStore<ConsentRequest | null>(null);

/** Puts the question to the user; everybody who asks while it is open gets the same answer. */
export function askAccessibilityConsent(): Promise<boolean> {
  const request = openRequest.get() ?? createRequest();
  openRequest.set(request);
  return request.answered;
}

function createRequest(): ConsentRequest {
  let answer: ConsentRequest["answer"] = () => {};
  const answered = new Promise<boolean>((resolve) => {
    answer = resolve;
  });
  return { answered, answer };
}

/** The window closes before those who asked go on. */
export function answerAccessibilityConsent(accepted: boolean): void {
  const request = openRequest.get();
  openRequest.set(null);
  request?.answer(accepted);
}

/** Whether the question is open. */
export const getAccessibilityConsentSnapshot = () => openRequest.get() !== null;

export const subscribeAccessibilityConsent = openRequest.subscribe;
