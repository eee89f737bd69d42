interface Lift {
  value: string;
  label: string;
  /** Several of them, in a sentence. */
  word: string;
  one: string;
}

/** What a fight can be fought with, in the order in which they are offered. */
export const LIFTS: readonly Lift[] = [
  { value: "squat", label: "Squats", word: "squats", one: "squat" },
  { value: "jack", label: "Jumping jacks", word: "jumping jacks", one: "jumping jack" },
  { value: "high_knees", label: "High knees", word: "high knees", one: "high knee" },
  { value: "lunge", label: "Lunges", word: "lunges", one: "lunge" },
  { value: "push_ups", label: "Push ups", word: "push ups", one: "push up" },
  { value: "sit_up", label: "Sit ups", word: "sit ups", one: "sit up" },
  { value: "pull_ups", label: "Pull ups", word: "pull ups", one: "pull up" },
];

/** A kind that is new to the app goes by its own name. */
const named = (name: keyof Lift) => (fightType: string) =>
  LIFTS.find(({ value }) => value === fightType)?.[name] ?? fightType;

/** "Jumping jacks" */
export const fightLabel = named("label");
/** "jumping jacks" */
export const liftWord = named("word");
/** "jumping jack" */
export const oneLift = named("one");

export const isLift = (fightType: string) => LIFTS.some(({ value }) => value === fightType);
