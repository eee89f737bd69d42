interface Lift {
  /** It can be practised alone, and adds up. */
  isPractised: boolean;
  /** Where the roster counts it; null for nowhere. */
  counted: "squats" | "jacks" | "highKnees" | "lunges" | null;
}

/** What can be fought with. */
export const LIFTS: Record<string, Lift> = {
  squat: { isPractised: true, counted: "squats" },
  jack: { isPractised: true, counted: "jacks" },
  high_knees: { isPractised: true, counted: "highKnees" },
  lunge: { isPractised: true, counted: "lunges" },
  push_ups: { isPractised: false, counted: null },
  sit_up: { isPractised: false, counted: null },
  pull_ups: { isPractised: false, counted: null },
};
