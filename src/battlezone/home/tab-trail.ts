import type { Battle } from "../core/clients/battles-client";

export const ZONE_TABS = [
  { id: "fights", label: "Fights" },
  { id: "fighters", label: "Fighters" },
  { id: "profile", label: "Profile" },
] as const;
export type ZoneTab = (typeof ZONE_TABS)[number]["id"];

const MOST_STEPS = 12;

/** Where the user has been, the current tab last. */
export const stepTrail = (trail: readonly ZoneTab[], tab: ZoneTab): readonly ZoneTab[] =>
  trail.at(-1) === tab ? trail : [...trail, tab].slice(-MOST_STEPS);

/** The first tab stays: from there back leads out. */
export const popTrail = (trail: readonly ZoneTab[]): readonly ZoneTab[] =>
  trail.length > 1 ? trail.slice(0, -1) : trail;

/** Nobody comes back to it, nor twice to what lay beside it. */
export const leaveTab = (trail: readonly ZoneTab[], left: ZoneTab): readonly ZoneTab[] =>
  trail.filter((tab) => tab !== left).reduce(stepTrail, []);

/** Fights first while there is one; else there is more to see among the fighters. */
export const firstTab = (battles: readonly Battle[]): ZoneTab =>
  battles.some(({ status }) => status !== "ended") ? "fights" : "fighters";
