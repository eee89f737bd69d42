/*
 * Builds the handle by which tests or a preview steer the server. The controls keep no state of
 * their own: they pass calls on to the modules that hold it. The run is looked up at each call, so
 * a handle obtained before a reset acts on the run that `run` gives afterwards.
 */
import { accountAt } from "./accounts";
import { changeAppConfig } from "./app-config";
import { outboxOf } from "./assistant/outbox";
import { arrangeFor } from "./battlezone/battles";
import { staffKeyOf } from "./battlezone/staff";
import type { Controls, LoggedRequest } from "./controls.types";
import { issueDeviceKey } from "./device-keys";
import { setLiveVideoAway } from "./live/lines";
import { muteIn } from "./live/seats";
import { openLiveRoom } from "./live/tokens";
import { behave } from "./manners";
import type { PlannedAnswers } from "./planned-answers";
import { interviewMannersOf } from "./voice/interviewer";
import type { World } from "./world";

/** What starts afresh with every reset. */
export interface Run {
  world: World;
  log: LoggedRequest[];
  answers: PlannedAnswers;
}

export function createControls(run: () => Run, reset: () => void): Controls {
  const world = () => run().world;
  return {
    now: () => world().clock.now(),
    setTime: (time) => world().clock.set(time),
    advanceTime: (ms) => world().clock.advance(ms),
    holdTime: (isHeld) => world().clock.hold(isHeld),
    answerNext: (answer) => run().answers.plan(answer),
    // A new array, so sorting it leaves the log alone; the entries themselves are shared.
    requests: () => [...run().log],
    outbox: () => [...outboxOf(world())],
    signIn: (email) => issueDeviceKey(world(), accountAt(world(), email)),
    staffKey: () => staffKeyOf(world()),
    setCredits: (email, credits) => {
      accountAt(world(), email).credits = credits;
    },
    arrangeBattle: (email, fight) => arrangeFor(world(), accountAt(world(), email), fight),
    changeAppConfig: (changes) => changeAppConfig(world(), changes),
    behave: (manners) => behave(world(), manners),
    // Merges into the current manners: what is left out keeps its last value. `void` drops the
    // object that `Object.assign` returns.
    changeInterviews: (changes) => void Object.assign(interviewMannersOf(world()), changes),
    openLiveRoom: (asked, room, person) => openLiveRoom(world(), asked, room, person),
    muteInLiveRoom: (room, identity) => muteIn(world(), room, identity),
    setLiveVideoAway: (isAway) => setLiveVideoAway(world(), isAway),
    reset,
  };
}
