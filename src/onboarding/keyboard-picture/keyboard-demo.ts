import avatar from "../../assets/portraits/portrait-1.jpg";

/** What the picture of the keyboard shows: the suggestion finishes the line that is being typed. */
export const KEYBOARD_DEMO = {
  brand: "KIRU",
  status: "ON-DEVICE",
  tools: ["fix", "rewrite", "suggest"],
  primarySuggestion: "okay but that pasta place is still undefeated",
  secondarySuggestions: ["you pick the spot", "still thinking about that walk"],
  spaceMark: "kiru on-device",
  peer: "Maya",
  peerStatus: "typing...",
  backCount: "12",
  draft: "okay but that past",
  date: "TODAY",
  messages: [
    {
      side: "in",
      time: "9:38 PM",
      text: "wait are we still doing dinner tonight? or are you buried in that presentation lol",
    },
    { side: "out", time: "9:39 PM", text: "just wrapped it! definitely need food" },
    {
      side: "in",
      time: "9:40 PM",
      text: "okay bet!! where are we thinking? somewhere casual pls",
    },
  ],
  avatar,
} as const;
