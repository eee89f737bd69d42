import type { ImageSourcePropType } from "react-native";
import { stitchPortraits } from "../../assets/portraits/stitch-portraits";
import type { ContactThread } from "../../services/writing/threads-client";
import { isSuggestPerson, personLabel } from "./suggest-people";

export interface Person {
  id: string;
  thread: ContactThread;
  name: string;
  portrait: ImageSourcePropType;
}

/** The people among the chats. A portrait goes by the place among all chats, so that it stays. */
export const peopleOf = (threads: readonly ContactThread[]): Person[] =>
  threads.flatMap((thread, place) => {
    if (!isSuggestPerson(thread)) return [];
    const portrait = stitchPortraits[place % stitchPortraits.length];
    return [{ id: thread.id, thread, name: personLabel(thread), portrait }];
  });

export function findPeople(people: Person[], query: string): Person[] {
  const wanted = query.trim().toLowerCase();
  return people.filter(({ name }) => name.toLowerCase().includes(wanted));
}
