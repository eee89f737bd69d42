const HINDI_WORDS = /\b(haan|nahi|nahin|yaar|kya|hai|hoon|accha|theek|bhai|mujhe|aur)\b/gi;

/**
 * Answers to the persona questions that can be told from how the user spoke. The transcript has a
 * line for each piece of speech, marked with who said it; nothing but the user's own counts.
 */
export function answersFromInterview(
  transcript: string,
  firstName: string,
): Record<string, string> | undefined {
  const said = transcript
    .split("\n")
    .filter((line) => line.startsWith("[You]"))
    .map((line) => line.slice("[You]".length).trim());
  const speech = said.join(" ").trim();
  if (!speech) return undefined;

  const name = nameOf(firstName) || nameOf(speech.match(/\b(?:call me|name is|naam) (\w+)/i)?.[1]);
  const words = speech.split(/\s+/).length;
  const hindi = speech.match(HINDI_WORDS)?.length ?? 0;
  return {
    ...(name && { name }),
    language: hindi / words > 0.3 ? "hindi" : hindi > 0 ? "hinglish" : "english",
    length: words / said.length < 6 ? "one_liners" : words / said.length < 20 ? "short" : "longer",
    warmth: /\b(love|miss|care|hug|dear)/i.test(speech) ? "warm" : "casual",
    slang: /\b(lol|haha|bro|dude|yaar|emoji)/i.test(speech) ? "some" : "none",
    goal: /\b(plan|meet|weekend|tonight)/i.test(speech) ? "plans" : "moving",
  };
}

/** The interview calls people "there" until it has heard a name. */
function nameOf(word = ""): string {
  const name = word.trim();
  return name.toLowerCase() === "there" ? "" : name;
}
