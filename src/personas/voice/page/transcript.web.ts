import { postToApp } from "../../../platform/post-to-app";

/** Characters, labels included. Less tells nobody how the user sounds. */
export const MIN_TRANSCRIPT = 80;

const DONE = new RegExp(
  [
    "tap finish",
    "that'?s (all|everything|enough)",
    "we'?re (done|all set)",
    "all set",
    "i have (enough|what i need)",
    "you can finish",
    "that covers",
  ].join("|"),
  "i",
);

/** What was said, a line for each piece of speech, marked with who said it. */
const lines: string[] = [];
let userTurn = "";

export const transcript = () => lines.join("\n").trim();

/** Whether the interviewer has heard enough, by these words of theirs. */
export const agentIsDone = (text: string) => DONE.test(text);

export const userSpokenLength = () =>
  lines.reduce((sum, line) => sum + (line.startsWith("[You]") ? line.length : 0), 0);

export function appendLog(speaker: "You" | "Kiru", text: string): void {
  lines.push(`[${speaker}] ${text}`);
  if (speaker !== "You") {
    userTurn = "";
    return;
  }
  userTurn = userTurn ? `${userTurn} ${text}` : text;
  postToApp({ type: "user_said", text: userTurn });
}
