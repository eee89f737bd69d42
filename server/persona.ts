/*
 * Keeps what each account has answered about its way of writing and serves it over HTTP. The state
 * is one mutable Persona per account, which the handlers change in place; personaRecord then
 * derives the display name, voice line and gender from the answers afresh, so these are not stored
 * a second time. Both onboarding routes end in the same helper, which also names an account that
 * has no name.
 */
import { type Account, accountStateOf } from "./accounts";
import { SECOND } from "./clock";
import { accountOf, bodyOf, createRoutes, isRecord, type Routes, textOf, textsOf } from "./http";
import { answersFromInterview } from "./interview";
import { PERSONAS } from "./persona.seeds";
import { PERSONA_QUESTIONS } from "./persona-questions.seeds";
import { composeVoice } from "./persona-voice";
import { refuse } from "./refuse";
import type { World } from "./world";

type Answers = Record<string, string>;

interface Persona {
  /** "onboarding" once the user has answered the questions, in writing or by voice. */
  source: string;
  answers: Answers;
  /** The picks on the keyboard's writer keys. */
  lists: Record<string, string[]>;
}

/**
 * A patch takes over lists under these keys only; any other list in the body is ignored.
 */
const WRITER_LISTS = ["translate_languages", "rewrite_styles", "humanize_styles"];

const SEEDED: Record<string, Persona> = PERSONAS;

/**
 * The clone keeps later changes out of the seed constants. For an account without a seed,
 * structuredClone gets undefined and gives it back, so the empty persona steps in.
 */
const personaOf = accountStateOf(
  ({ id }): Persona => structuredClone(SEEDED[id]) ?? { source: "", answers: {}, lists: {} },
);

/** What somebody has told about how they write. */
export const ownAnswers = (world: World, account: Account): Answers =>
  personaOf(world, account).answers;

/** Suggestions and greetings go by the persona's name. Who has answered nothing has no persona yet. */
export function renamePersona(world: World, account: Account, name: string): void {
  const { source, answers } = personaOf(world, account);
  if (source) answers.name = name;
}

export function personaRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/persona/wizard/self", (context) => context.json({ steps: PERSONA_QUESTIONS }));

  routes.get("/persona/me", (context) => context.json(personaRecord(world, accountOf(context))));

  routes.patch("/persona/me", async (context) => {
    const persona = personaOf(world, accountOf(context));
    const changes = await bodyOf(context);
    if (changes.gender !== undefined) persona.answers.gender = textOf(changes.gender);
    for (const list of WRITER_LISTS) {
      if (changes[list] !== undefined) persona.lists[list] = textsOf(changes[list]);
    }
    return context.json(personaRecord(world, accountOf(context)));
  });

  const onboard = (account: Account, answers: Answers) => {
    // Replaces the answers as a whole and leaves the keyboard lists alone. A caller that wants to
    // keep earlier answers has to merge them in first, as the voice route does.
    Object.assign(personaOf(world, account), { source: "onboarding", answers });
    // Else nobody would find or know a newcomer among friends.
    account.display_name ||= answers.name?.trim() ?? "";
    return personaRecord(world, account);
  };

  routes.post("/persona/me/onboard", async (context) => {
    const { answers } = await bodyOf(context);
    if (!isRecord(answers)) return refuse(400, "Answer a few questions first.");
    const texts = Object.entries(answers).map(([question, answer]) => [question, textOf(answer)]);
    return context.json(onboard(accountOf(context), Object.fromEntries(texts)));
  });

  routes.post("/persona/me/onboard-voice", async (context) => {
    const { transcript, user_first_name } = await bodyOf(context);
    const heard = answersFromInterview(textOf(transcript), textOf(user_first_name));
    if (!heard) return refuse(400, "We did not hear you. Talk a little, then finish.");
    await world.pause(2 * SECOND);
    // Read after the pause, so that a change made in the meantime is merged in too; what was heard
    // comes last and wins where both have an answer.
    const { answers } = personaOf(world, accountOf(context));
    return context.json(onboard(accountOf(context), { ...answers, ...heard }));
  });

  return routes;
}

function personaRecord(world: World, account: Account) {
  const { source, answers, lists } = personaOf(world, account);
  return {
    source,
    wizard_answers: answers,
    display_name: answers.name?.trim() ?? "",
    voice: composeVoice(answers),
    traits: { gender: answers.gender ?? "" },
    ...lists,
  };
}
