import { startServer } from "../testing";
import { fetchVoiceStatus, mintVoiceEphemeral } from "./voice-client";

test("a voice token is asked for with what the caller leaves open", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  expect(await fetchVoiceStatus(baseUrl, deviceKey)).toMatchObject({ available: true });
  const grant = await mintVoiceEphemeral(baseUrl, deviceKey, { language: "" });
  expect(grant.ephemeral_token).toMatch(/^auth_tokens\//);
  expect(controls.requests().at(-1)?.body).toEqual({
    language: "auto",
    user_first_name: "",
    provider: "gemini",
    questions: [],
  });
});
