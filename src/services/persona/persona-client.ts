import { isGone } from "../http/api-error";
import { ask } from "../http/ask";
import { fieldsOf } from "../http/json-record";
import { path } from "../http/path";
import {
  filled,
  flag,
  id,
  listOf,
  nothing,
  optional,
  recordReader,
  text,
} from "../http/record-reader";
import type { Session } from "../http/session";

/** Answers to the persona questions, by the question's id. */
export type PersonaAnswers = Record<string, string>;

const answers = (sent: unknown): PersonaAnswers =>
  Object.fromEntries(Object.entries(fieldsOf(sent)).map(([name, answer]) => [name, text(answer)]));

/** The picks on the keyboard's writer keys. */
const writerLists = {
  translate_languages: optional(listOf(text)),
  rewrite_styles: optional(listOf(text)),
  humanize_styles: optional(listOf(text)),
};

/** How the user writes. Somebody new has fields without a word in them. */
const readSelfPersona = filled(
  recordReader({
    ...writerLists,
    /** "onboarding" once the questions are answered. */
    source: optional(text),
    wizard_answers: optional(answers),
    display_name: optional(text),
    /** One line on how the user sounds. */
    voice: optional(text),
    traits: optional(recordReader({ ...writerLists, gender: optional(text) })),
  }),
);
export type SelfPersona = ReturnType<typeof readSelfPersona>;

/** How to write to the contact of a captured chat. */
const readContactPersona = filled(
  recordReader({
    contact_name: optional(text),
    tone: optional(text),
    goal: optional(text),
    relationship: optional(text),
    closeness: optional(text),
    voice: optional(text),
    /** The user's notes about the contact. */
    instructions: optional(text),
    source: optional(text),
    wizard_answers: optional(answers),
  }),
);
export type ContactPersona = ReturnType<typeof readContactPersona>;

const readQuestion = recordReader({
  id,
  /** "mcq" has options to pick from; "text" and "textarea" are typed. */
  kind: text,
  prompt: text,
  hint: optional(text),
  label: optional(text),
  placeholder: optional(text),
  required: flag,
  options: optional(listOf(recordReader({ id, label: text, lede: optional(text) }))),
});
export type PersonaQuestion = ReturnType<typeof readQuestion>;

/** A question to pick from without anything to pick would hold up whoever has to answer it. */
const readQuestions = (sent: unknown) =>
  listOf(readQuestion)(sent).filter(({ kind, options }) => kind !== "mcq" || options?.length);

const OWN = path`/api/v1/persona/me`;

/** Somebody new may have none yet. */
export const fetchSelfPersona = (session: Session): Promise<SelfPersona> =>
  ask(session, "GET", OWN, readSelfPersona).catch((failure: unknown) => {
    if (isGone(failure)) return {};
    throw failure;
  });

export const patchSelfPersona = (
  session: Session,
  fields: Pick<SelfPersona, keyof typeof writerLists> & { gender?: string },
) => ask(session, "PATCH", OWN, readSelfPersona, { body: fields });

export const onboardSelfPersona = (session: Session, answers: PersonaAnswers) =>
  ask(session, "POST", path`${OWN}/onboard`, readSelfPersona, { body: { answers } });

/** The server reads the whole interview, which takes its time. */
export const onboardSelfPersonaFromTranscript = (
  session: Session,
  transcript: string,
  userFirstName = "",
) =>
  ask(session, "POST", path`${OWN}/onboard-voice`, readSelfPersona, {
    body: { transcript, user_first_name: userFirstName },
    timeoutMs: 45_000,
  });

export const fetchPersonaWizard = (session: Session, wizard: string) =>
  ask(
    session,
    "GET",
    path`/api/v1/persona/wizard/${wizard}`,
    recordReader({ steps: readQuestions }),
  );

const ofContact = (threadId: string) => path`/api/v1/persona/threads/${threadId}`;

export const fetchContactPersona = (session: Session, threadId: string) =>
  ask(session, "GET", ofContact(threadId), readContactPersona);

export const patchContactPersona = (
  session: Session,
  threadId: string,
  fields: Partial<ContactPersona>,
) => ask(session, "PATCH", ofContact(threadId), readContactPersona, { body: fields });

export const deleteContactPersona = (session: Session, threadId: string) =>
  ask(session, "DELETE", ofContact(threadId), nothing);

export const onboardContactPersona = (
  session: Session,
  threadId: string,
  answers: PersonaAnswers,
) =>
  ask(session, "POST", path`${ofContact(threadId)}/onboard`, readContactPersona, {
    body: { answers },
  });
