import type { ImageSourcePropType } from "react-native";
import type { ContactThread } from "../../services/writing/threads-client";
import { portraitOf } from "../../ui/portrait-of";
import { isSuggestPerson, personLabel } from "./suggest-people";

export interface Person {
  id: string;
  thread: ContactThread;
  name: string;
  portrait: ImageSourcePropType;
}

/** The people among the chats. */
export const peopleOf = (threads: readonly ContactThread[]): Person[] =>
  threads.filter(isSuggestPerson).map((thread) => ({
    id: thread.id,
    thread,
    name: personLabel(thread),
    portrait: portraitOf(thread.id),
  }));

export function findPeople(people: Person[], query: string): Person[] {
  const wanted = query.trim().toLowerCase();
  return people.filter(({ name }) => name.toLowerCase().includes(wanted));
}
