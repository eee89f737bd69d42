/*
 * Answers two routes: one lists the interviewers to pick from, the other makes a fresh random
 * token with the chosen one's prefix and names the model to use it with.
 */
import { bodyOf, createRoutes, type Routes, textOf } from "./http";
import { refuse } from "./refuse";

/** Who can lead the spoken interview, and how the tokens for it begin. */
const INTERVIEWERS: Record<string, { model: string; tokenStart: string }> = {
  gemini: { model: "models/live-interviewer", tokenStart: "auth_tokens/" },
  chatgpt: { model: "realtime-interviewer", tokenStart: "ek_" },
};

export function voiceTokenRoutes(): Routes {
  const routes = createRoutes();

  routes.get("/persona/voice/status", (context) =>
    context.json({ available: true, providers: Object.keys(INTERVIEWERS) }),
  );

  routes.post("/persona/voice/ephemeral", async (context) => {
    const provider = textOf((await bodyOf(context)).provider);
    // Looks at own keys only, so a provider such as "toString" is refused instead of finding
    // something inherited.
    if (!Object.hasOwn(INTERVIEWERS, provider)) {
      return refuse(400, "This voice is not available right now. Type instead.");
    }
    const { model, tokenStart } = INTERVIEWERS[provider];
    return context.json({ ephemeral_token: tokenStart + crypto.randomUUID(), model });
  });

  return routes;
}
