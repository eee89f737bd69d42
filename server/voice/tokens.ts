import type { Account } from "../accounts";
import { MINUTE } from "../clock";
import { accountOf, bodyOf, createRoutes, type Routes, textOf } from "../http";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";

/** Who can lead the spoken interview, and how the tokens for it begin. */
const INTERVIEWERS: Record<string, { model: string; tokenStart: string }> = {
  gemini: { model: "models/live-interviewer", tokenStart: "auth_tokens/" },
  chatgpt: { model: "realtime-interviewer", tokenStart: "ek_" },
};

/** How long after it was given a token can begin an interview. */
const TOKEN_LASTS = 2 * MINUTE;

const tokensOf = stateOf(() => new Map<string, { account: Account; givenAt: number }>());

/** Whose token it is. Each opens one line, soon after it was given. */
export function redeemVoiceToken(world: World, token: string): Account | undefined {
  const tokens = tokensOf(world);
  const grant = tokens.get(token);
  tokens.delete(token);
  return grant && world.clock.now() - grant.givenAt < TOKEN_LASTS ? grant.account : undefined;
}

export function voiceTokenRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/persona/voice/status", (context) =>
    context.json({ available: true, providers: Object.keys(INTERVIEWERS) }),
  );

  routes.post("/persona/voice/ephemeral", async (context) => {
    const provider = textOf((await bodyOf(context)).provider);
    if (!Object.hasOwn(INTERVIEWERS, provider)) {
      return refuse(400, "This voice is not available right now. Type instead.");
    }
    const { model, tokenStart } = INTERVIEWERS[provider];
    const token = tokenStart + crypto.randomUUID();
    tokensOf(world).set(token, { account: accountOf(context), givenAt: world.clock.now() });
    return context.json({ ephemeral_token: token, model });
  });

  return routes;
}
