/** What the interviewer asks, and what is taken for the user's answer, whatever the sounds were. */
interface Turn {
  asks: string;
  answer: string;
}

export const talkWith = (name: string): Turn[] => [
  {
    asks: "Hey! I'm here to learn how you sound. What do your friends call you?",
    answer: name ? `Hi, just call me ${name}.` : "Hi, my friends have a new one every week.",
  },
  {
    asks: "Nice to meet you. How would you tell a friend that you are running late?",
    answer: "हाँ भाई, stuck in traffic, ten minutes, save me a seat",
  },
  {
    asks: "And what are most of your chats about?",
    answer: "Mostly a plan for the weekend, who brings what, and where we meet.",
  },
];

export const FAREWELL = "Lovely, now I know how you sound. Tap finish whenever you like.";
