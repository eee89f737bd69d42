const LIFTS: Record<string, string> = {
  squat: "Squats",
  jack: "Jumping jacks",
  high_knees: "High knees",
  lunge: "Lunges",
  push_ups: "Push ups",
  sit_up: "Sit ups",
  pull_ups: "Pull ups",
};

/** What a fight is fought with, as it is shown; a kind that is new to the app goes by its own name. */
export const fightLabel = (fightType: string): string =>
  Object.hasOwn(LIFTS, fightType) ? (LIFTS[fightType] ?? fightType) : fightType;
