import { startServer } from "../testing";
import {
  fetchPersonaWizard,
  fetchSelfPersona,
  onboardSelfPersona,
  onboardSelfPersonaFromTranscript,
  patchSelfPersona,
} from "./persona-client";

test("answers make the user's persona, in writing and by voice", async () => {
  const { session } = startServer("leo@kiru.example");
  const { steps } = await fetchPersonaWizard(session, "self");
  expect(steps?.[0]).toMatchObject({ id: "name", required: true });

  await onboardSelfPersona(session, { name: "Leo" });
  await patchSelfPersona(session, { rewrite_styles: ["warm"] });
  expect(await fetchSelfPersona(session)).toMatchObject({
    source: "onboarding",
    wizard_answers: { name: "Leo" },
    rewrite_styles: ["warm"],
  });

  const talk = "[You] haan yaar, call me Leonard";
  expect(await onboardSelfPersonaFromTranscript(session, talk)).toMatchObject({
    display_name: "Leonard",
  });
});
