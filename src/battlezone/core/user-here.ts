import { isAppActive, onAppActive } from "../../platform/app-life/app-state";
import { createListeners } from "../../platform/store";

/** Questions of the phone that Vazuva Vive has asked and nobody has answered yet. */
let questions = 0;
const answered = createListeners<void>();

/** Asks the user a question of the phone's. Meanwhile the user counts as being here. */
export async function whileAsked<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  questions += 1;
  try {
    return await ask();
  } finally {
    questions -= 1;
    answered.tell();
  }
}

/** Whether the user is in the app, or only answers a question that it has asked. */
export const isUserHere = () => isAppActive() || questions > 0;

/**
 * Tells each time the user goes (false) or comes back (true). Android puts the app in the background for its
 * own questions too: whoever is asked for the camera must not lose a fight for it.
 */
export function onUserHere(listener: (isHere: boolean) => void): () => void {
  let isHeldBack = false;
  const stopApp = onAppActive((isActive) => {
    const wasHeldBack = isHeldBack;
    isHeldBack = !isActive && questions > 0;
    if (!isHeldBack && !wasHeldBack) listener(isActive);
  });
  const stopAnswers = answered.subscribe(() => {
    if (!isHeldBack || questions > 0) return;
    isHeldBack = false;
    listener(false);
  });
  return () => {
    stopApp();
    stopAnswers();
  };
}
