import { accountOfEmail } from "./accounts";
import { type AppConfigData, changeAppConfig } from "./app-config";
import { issueDeviceKey } from "./device-keys";
import type { PlannedAnswer, PlannedAnswers } from "./planned-answers";
import type { LoggedRequest } from "./request-log";
import type { World } from "./world";

/** What starts afresh with every reset. */
export interface Run {
  world: World;
  log: LoggedRequest[];
  answers: PlannedAnswers;
}

/** What a test or the preview can do to the server behind the app's back. */
export interface Controls {
  now(): number;
  setTime(time: number): void;
  advanceTime(ms: number): void;
  answerNext(answer: PlannedAnswer): void;
  requests(): LoggedRequest[];
  /** A device key of its own for the account, without the way through the login screen. */
  signIn(email: string): string;
  setCredits(email: string, credits: number): void;
  changeAppConfig(changes: Partial<AppConfigData>): void;
  reset(): void;
}

export function createControls(run: () => Run, reset: () => void): Controls {
  const world = () => run().world;
  return {
    now: () => world().clock.now(),
    setTime: (time) => world().clock.set(time),
    advanceTime: (ms) => world().clock.advance(ms),
    answerNext: (answer) => run().answers.plan(answer),
    requests: () => [...run().log],
    signIn: (email) => issueDeviceKey(world(), accountOfEmail(world(), email)),
    setCredits: (email, credits) => {
      accountOfEmail(world(), email).credits = credits;
    },
    changeAppConfig: (changes) => changeAppConfig(world(), changes),
    reset,
  };
}
