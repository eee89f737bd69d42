import { startServer } from "../testing";
import {
  fetchPersonaWizard,
  fetchSelfPersona,
  onboardSelfPersona,
  onboardSelfPersonaFromTranscript,
  patchSelfPersona,
} from "./persona-client";

test("answers make the user's persona, in writing and by voice", async () => {
  const { baseUrl, deviceKey } = startServer("leo@kiru.example");
  const { steps } = await fetchPersonaWizard(baseUrl, deviceKey, "self");
  expect(steps?.[0]).toMatchObject({ id: "name", required: true });

  await onboardSelfPersona(baseUrl, deviceKey, { name: "Leo" });
  await patchSelfPersona(baseUrl, deviceKey, { rewrite_styles: ["warm"] });
  expect(await fetchSelfPersona(baseUrl, deviceKey)).toMatchObject({
    source: "onboarding",
    wizard_answers: { name: "Leo" },
    rewrite_styles: ["warm"],
  });

  const talk = "[You] haan yaar, call me Leonard";
  expect(await onboardSelfPersonaFromTranscript(baseUrl, deviceKey, talk)).toMatchObject({
    display_name: "Leonard",
  });
});
