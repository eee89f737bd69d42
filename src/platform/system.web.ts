/**
 * What a phone draws over its apps: questions and settings pages. This module keeps what is open;
 * the preview draws it.
 */
import { coverApp, focusApp } from "./app-life/app-state";
import { dialogOpened, numberDialog } from "./in-front";
import { createStore } from "./store";

/** A question in a dialog of the phone's own. */
interface SystemQuestion {
  title: string;
  message: string;
  buttons: string[];
}

export interface OpenQuestion extends SystemQuestion {
  /** Takes the index of the pressed button, or -1 when the question was waved away. */
  answer: (button: number) => void;
}

/** Open questions, the oldest first: the one that shows. */
export const systemQuestions = createStore<OpenQuestion[]>([]);

/** Asks the user; gives the index of the pressed button, or -1 when the question was waved away. */
export function askSystem(question: SystemQuestion): Promise<number> {
  const close = dialogOpened(numberDialog());
  return new Promise((resolve) => {
    const open: OpenQuestion = {
      ...question,
      answer: (button) => {
        close();
        systemQuestions.set(systemQuestions.get().filter((other) => other !== open));
        resolve(button);
      },
    };
    systemQuestions.set([...systemQuestions.get(), open]);
  });
}

/** Pages of the phone's own: its settings, and its calendar. */
export type SystemPage =
  | "accessibility"
  | "input-methods"
  | "input-method-picker"
  | "app-details"
  | "keyboard-settings"
  | "calendar";

export const systemPage = createStore<SystemPage | null>(null);

/** Opens a settings page in front of the app, or closes it with null. */
export function showSystemPage(page: SystemPage | null): void {
  systemPage.set(page);
  // The picker is a dialog, behind which the app goes on.
  coverApp("system page", page !== null && page !== "input-method-picker");
  focusApp(page === null);
}
