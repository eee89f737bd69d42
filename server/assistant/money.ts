import type { Answerer } from "./answer";

/** Spending, the budget, payments and deliveries, out of the texts that the phone has sent. */
export const answerMoney: Answerer = () => null;
