import { ASHA } from "../../accounts.seeds";
import { DAY, HOUR, MINUTE } from "../../clock";

export interface SeededZone {
  id: string;
  room: string;
  name: string;
  fightType: string;
  /** How long ago it was opened. */
  age: number;
  /** Who is inside: first the host, then a speaker, then those who listen. */
  people: string[];
  /** Of a zone that has ended. */
  story?: Story;
}

/** What a recording shows. Times are seconds from its start. */
interface Story {
  people: [at: number, kind: "join" | "leave", who: string][];
  lines: [at: number, by: string, text: string][];
  /** When it was accepted, when it went live and when it was over. */
  fight: { sender: string; recipient: string; stake: number; times: [number, number, number] };
  winner: string;
}

/** The latest first. */
export const ZONES: SeededZone[] = [
  {
    id: "nobody-yet",
    room: "quiz-night",
    name: "Rematch?",
    fightType: "laugh",
    age: 2 * MINUTE,
    people: [],
  },
  {
    id: "who-blinks-first",
    room: "quiz-night",
    name: "Who blinks first",
    fightType: "blink",
    age: 12 * MINUTE,
    people: ["ravi", "sofia", "ishita"],
  },
  {
    id: "straight-faces",
    room: "sunday-kitchen",
    name: "Straight faces",
    fightType: "laugh",
    age: 12 * HOUR,
    people: [],
    story: {
      people: [
        [0, "join", "farhan"],
        [6, "join", "lucia"],
        [9, "join", "anita"],
        [58, "leave", "anita"],
        [64, "leave", "lucia"],
        [65, "leave", "farhan"],
      ],
      lines: [
        [7, "farhan", "Whoever laughs washes up."],
        [12, "anita", "I brought a spoon. For rhythm."],
        [33, "anita", "He is thinking of the burnt lentils."],
        [41, "lucia", "The lentils! Not fair."],
        [52, "farhan", "The sponge is on the left."],
      ],
      fight: { sender: "farhan", recipient: "lucia", stake: 5, times: [15, 28, 40] },
      winner: "farhan",
    },
  },
  {
    id: "window-seat",
    room: "room-joined",
    name: "Window seat",
    fightType: "blink",
    age: 6.5 * HOUR,
    people: [],
    story: {
      people: [
        [0, "join", "kabir"],
        [1, "join", "diya"],
        [3, "join", ASHA],
        [28, "leave", ASHA],
        [30, "leave", "kabir"],
      ],
      lines: [
        [4, "kabir", "Loser carries the tent"],
        [11, "diya", "don't look at the nose don't look at the nose"],
        [19, ASHA, "I looked at the nose"],
      ],
      fight: { sender: "kabir", recipient: "diya", stake: 3, times: [2, 9, 21] },
      winner: "diya",
    },
  },
  {
    id: "last-booth",
    room: "booth-three",
    name: "The last booth",
    fightType: "look",
    age: 4 * HOUR,
    people: ["noor", "sofia"],
  },
  ...gameZones("studio-4b", "jonas", {
    draw: "Palms at noon",
    rps: "Scissors, paper, glaze",
    call: "Do as the wall says",
    hands: "Hands off the kiln",
  }),
  ...gameZones("fern-clinic", "greta", {
    laugh: "No laughing at ferns",
    wide: "Say aah",
    statue: "Be a plant",
    lean: "Towards the light",
  }),
];

/** A zone for each game that has none above, with somebody to play against. */
function gameZones(room: string, host: string, names: Record<string, string>): SeededZone[] {
  return Object.entries(names).map(([fightType, name]) => ({
    id: `play-${fightType}`,
    room,
    name,
    fightType,
    age: 40 * DAY,
    people: [host],
  }));
}

/** The pictures of those who have one. */
export const FACES: Record<string, string> = {
  ravi: "radio-2",
  sofia: "sea-1",
  jonas: "desk-4",
  noor: "books-5",
};

/** What those inside say to each other while a user is there. */
export const TALK: string[] = [
  "Welcome. We have snacks and no mercy.",
  "I have been practising on my cat.",
  "The cat always wins.",
  "Is the light all right on my side?",
  "You look like a passport photo. So yes.",
  "Who wants to go next?",
  "My eyes need a minute.",
  "Somebody challenge somebody, please.",
];
