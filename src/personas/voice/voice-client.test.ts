import { startServer } from "../../services/testing";
import { fetchVoiceStatus, mintVoiceEphemeral } from "./voice-client";

test("a voice token is asked for with what the caller leaves open", async () => {
  const { session, controls } = startServer();
  expect(await fetchVoiceStatus(session)).toMatchObject({ available: true });
  const grant = await mintVoiceEphemeral(session, { language: "" });
  expect(grant.ephemeral_token).toMatch(/^auth_tokens\//);
  expect(controls.requests().at(-1)?.body).toEqual({
    language: "auto",
    user_first_name: "",
    provider: "gemini",
    questions: [],
  });
});
