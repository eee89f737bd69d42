declare const performance: { now(): number };

/**
 * For how long something lasts before the user's eyes: the difference of two such moments, in whole ms. The phone's
 * own clock can be set meanwhile, by its user or by the network, and this one can't. It rests while the phone sleeps.
 */
export const steadyNow = (): number => Math.floor(performance.now());
