/** What was said, a line for each piece of speech, marked with who said it. */
export const TRANSCRIPT_SCRIPT = String.raw`
  // Characters, labels included. Less tells nobody how the user sounds.
  const MIN_TRANSCRIPT = 80;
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
    "i"
  );

  const lines = [];
  let userTurn = "";

  const transcript = () => lines.join("\n").trim();
  const agentIsDone = (text) => DONE.test(text);
  const userSpokenLength = () =>
    lines.reduce((sum, line) => sum + (line.startsWith("[You]") ? line.length : 0), 0);

  function appendLog(speaker, text) {
    lines.push("[" + speaker + "] " + text);
    if (speaker !== "You") {
      userTurn = "";
      return;
    }
    userTurn = userTurn ? userTurn + " " + text : text;
    post({ type: "user_said", text: userTurn });
  }
`;
