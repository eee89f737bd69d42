import { countOf } from "./count-of";

/** "1 pulse", "50 pulses": what rooms are played for. */
export const pulseLabel = (amount: number): string => countOf(whole(amount), "pulse");

/** "1 volt", "50 volts": what is raised on fighters. */
export const voltLabel = (amount: number): string => countOf(whole(amount), "volt");

/** Amounts are shown whole, and never as a debt. */
const whole = (amount: number): number => Math.max(0, Math.floor(amount || 0));
