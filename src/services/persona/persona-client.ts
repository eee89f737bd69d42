import { request } from "../http/core-request";
import { pathId } from "../http/path-id";

/** The picks on the keyboard's writer keys. */
interface WriterLists {
  translate_languages?: string[];
  rewrite_styles?: string[];
  humanize_styles?: string[];
}

/** Answers to the persona questions, by the question's id. */
export type PersonaAnswers = Record<string, string>;

/** How the user writes. Somebody new has none of it. */
export interface SelfPersona extends WriterLists {
  /** "onboarding" once the questions are answered. */
  source?: string;
  wizard_answers?: PersonaAnswers;
  display_name?: string;
  /** One line on how the user sounds. */
  voice?: string;
  traits?: WriterLists & { gender?: string };
}

/** How to write to the contact of a captured chat. */
export interface ContactPersona {
  contact_name?: string | null;
  tone?: string | null;
  goal?: string | null;
  relationship?: string | null;
  closeness?: string | null;
  voice?: string | null;
  /** The user's notes about the contact. */
  instructions?: string | null;
  source?: string;
  wizard_answers?: PersonaAnswers;
}

export interface PersonaQuestion {
  id: string;
  /** "mcq" has options to pick from; "text" and "textarea" are typed. */
  kind: string;
  prompt: string;
  hint?: string;
  label?: string;
  placeholder?: string;
  required: boolean;
  options?: { id: string; label: string; lede?: string }[];
}

export const fetchSelfPersona = (baseUrl: string, deviceKey: string) =>
  request<SelfPersona>(baseUrl, deviceKey, "GET", "/api/v1/persona/me");

export const patchSelfPersona = (
  baseUrl: string,
  deviceKey: string,
  fields: WriterLists & { gender?: string },
) => request<SelfPersona>(baseUrl, deviceKey, "PATCH", "/api/v1/persona/me", fields);

export const onboardSelfPersona = (baseUrl: string, deviceKey: string, answers: PersonaAnswers) =>
  request<SelfPersona>(baseUrl, deviceKey, "POST", "/api/v1/persona/me/onboard", { answers });

/** The server reads the whole interview, which takes its time. */
export const onboardSelfPersonaFromTranscript = (
  baseUrl: string,
  deviceKey: string,
  transcript: string,
  userFirstName = "",
) =>
  request<SelfPersona>(
    baseUrl,
    deviceKey,
    "POST",
    "/api/v1/persona/me/onboard-voice",
    { transcript, user_first_name: userFirstName },
    45_000,
  );

export const fetchPersonaWizard = async (baseUrl: string, deviceKey: string, wizard: string) =>
  request<{ steps?: PersonaQuestion[] }>(
    baseUrl,
    deviceKey,
    "GET",
    `/api/v1/persona/wizard/${pathId(wizard)}`,
  );

const contactPath = (threadId: string) => `/api/v1/persona/threads/${pathId(threadId)}`;

export const fetchContactPersona = async (baseUrl: string, deviceKey: string, threadId: string) =>
  request<ContactPersona>(baseUrl, deviceKey, "GET", contactPath(threadId));

export const patchContactPersona = async (
  baseUrl: string,
  deviceKey: string,
  threadId: string,
  fields: Partial<ContactPersona>,
) => request<ContactPersona>(baseUrl, deviceKey, "PATCH", contactPath(threadId), fields);

export const deleteContactPersona = async (baseUrl: string, deviceKey: string, threadId: string) =>
  request<unknown>(baseUrl, deviceKey, "DELETE", contactPath(threadId));

export const onboardContactPersona = async (
  baseUrl: string,
  deviceKey: string,
  threadId: string,
  answers: PersonaAnswers,
) =>
  request<ContactPersona>(baseUrl, deviceKey, "POST", `${contactPath(threadId)}/onboard`, {
    answers,
  });
