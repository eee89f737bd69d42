/*
 * Turns the known fields of a person into one line of sentences, leaving out those with nothing to
 * say.
 */
import type { ContactPersona } from "../../services/persona/persona-client";
import { isolated } from "../../words/isolated";
import { oneSpaced } from "../../words/one-spaced";
import { ended, sentence } from "../../words/sentence";

type PersonaText = "tone" | "goal" | "relationship" | "closeness" | "voice" | "instructions";

/** What is known of a person, as a few sentences; empty when nothing is. */
export function compiledPersonality(
  known: Pick<ContactPersona, PersonaText> & { name?: string },
): string {
  // Both lists must keep the same order, as only the position ties a name to its field. A missing
  // field becomes "", which drops its sentence below.
  const [name, tone, goal, relationship, closeness, voice, notes] = [
    known.name,
    known.tone,
    known.goal,
    known.relationship,
    known.closeness,
    known.voice,
    known.instructions,
  ].map((text = "") => oneSpaced(text));

  // "sister" and "Close" give "Sister, Close."; either alone becomes its own sentence.
  return [
    tone && `${isolated(name || "They")} comes across as ${tone}.`,
    goal && `Suggest should ${goal}.`,
    relationship && closeness
      ? `${sentence(relationship)}, ${closeness}.`
      : ended(sentence(relationship || closeness)),
    voice && `How they text: ${voice}.`,
    ended(notes),
  ]
    .filter(Boolean)
    .join(" ");
}
