/*
 * Holds the conversations an account starts out with, keyed by account id. `tasksOf` clones them
 * and works out their ids and roles from their positions, so the order of tasks and messages
 * carries meaning. Only `ASHA` has an entry; any other account starts with an empty list.
 */
import { ASHA } from "../accounts.seeds";
import { idOfSaved } from "../finds/library";
import type { Answer } from "./answer";
import { withCards } from "./cards";

/**
 * Has no role on its messages: `tasksOf` gives "user" to even positions and "assistant" to odd
 * ones. Adding or removing a single message in the middle would swap the speakers of all that
 * follow.
 */
interface SeededTask {
  title: string;
  /** The user's and the assistant's in turns. */
  messages: Answer[];
}

/**
 * Spread into a card, so that its link and its picture carry the same id.
 */
const saved = (source: string) => {
  const id = idOfSaved(ASHA, source);
  return { url: `kiru://find/${id}`, image: `find:${id}` };
};

/** What the accounts have asked before, the latest first. */
export const TASKS: Record<string, SeededTask[]> = {
  [ASHA]: [
    {
      title: "What did I save about Hampi?",
      messages: [
        { body: "what did I save about Hampi?" },
        {
          body: withCards("Among your saves:", [
            {
              title: "Hampi in two days, on foot",
              detail: "Boulders at sunrise, the river at noon, and a way back without the crowd.",
              ...saved("hampiOnFoot"),
            },
            {
              title: "Crossing the river in a basket",
              detail: "A coracle turns three times and arrives. The boatman sings if you ask.",
              ...saved("coracle"),
            },
          ]),
          suggestions: [{ label: "Weather there", send: "weather in Hampi" }],
        },
      ],
    },
    {
      title: "Draft a message: tell Farhan I bring plates",
      messages: [
        { body: "Draft a message: tell Farhan I bring plates" },
        { body: "Here you go:", draft: "Hey Farhan, I bring plates." },
        { body: "thanks" },
        { body: "Any time." },
      ],
    },
    {
      title: "Weather in Lisbon",
      messages: [
        { body: "weather in Lisbon" },
        {
          body: withCards("**Lisbon**: a few clouds.", [
            { title: "17°C", detail: "Daytime" },
            { title: "11°C", detail: "At night" },
            { title: "20%", detail: "Chance of rain" },
          ]),
        },
      ],
    },
  ],
};
