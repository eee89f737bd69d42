import type { Answerer } from "./answer";

/** What is on, out of the calendar that the phone has sent. */
export const answerDays: Answerer = () => null;
