import { SHARE_MOODS } from "./share-moods";

/** The note as it is kept: the mood in front of what the user wrote. */
export function composedNote(note: string, moodId: string): string {
  const text = note.trim();
  const mood = SHARE_MOODS.find(({ id }) => id === moodId);
  if (!mood) return text;
  const mark = `${mood.emoji} ${mood.label}`;
  if (!text) return mark;
  return text.startsWith(mark) ? text : `${mark} — ${text}`;
}
