import blink from "../../assets/games/cards/blink.jpg";
import jack from "../../assets/games/cards/jack.jpg";
import knees from "../../assets/games/cards/knees.jpg";
import laugh from "../../assets/games/cards/laugh.jpg";
import look from "../../assets/games/cards/look.jpg";
import squat from "../../assets/games/cards/squat.jpg";

/** What can be tried alone, and where it is played against others. */
export const PRACTICE_GAMES = [
  { id: "squat", label: "Squats", line: "Bend and count", tag: "Public", image: squat },
  { id: "knees", label: "High knees", line: "Drive the knees", tag: "Public", image: knees },
  { id: "jack", label: "Jumping jacks", line: "Jump and count", tag: "Public", image: jack },
  { id: "blink", label: "Blink Me", line: "First blink loses", tag: "Private", image: blink },
  { id: "laugh", label: "Make Me Smile", line: "A real smile loses", tag: "Private", image: laugh },
  {
    id: "look",
    label: "Turn Me Off",
    line: "A turn of the head loses",
    tag: "Private",
    image: look,
  },
];
