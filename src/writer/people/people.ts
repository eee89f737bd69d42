import type { ImageSourcePropType } from "react-native";
import type { ContactThread } from "../../services/writing/threads-client";
import { portraitOf } from "../../ui/portrait-of";
import { isFoundBy } from "../../words/is-found-by";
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

export const findPeople = (people: Person[], query: string): Person[] =>
  people.filter(({ name }) => isFoundBy(query, name));
