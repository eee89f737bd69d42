import type { FriendPerson } from "../../services/friends/friends-client";

/** A line of a list: somebody, or the heading of those that follow. */
type PeopleLine =
  | { id: string; person: FriendPerson; title?: undefined }
  | { id: string; title: string; count: number; none: string };

export const peopleLines = (people: readonly FriendPerson[] = [], group = ""): PeopleLine[] =>
  people.map((person) => ({ id: `${group} ${person.user_id}`, person }));

type ListedRequests = Record<"incoming" | "outgoing", readonly FriendPerson[]>;

/** Nothing until the requests have come: nobody knows yet whether there are any. */
export function requestLines(requests: ListedRequests | undefined): PeopleLine[] {
  if (!requests) return [];
  const group = (title: string, people: readonly FriendPerson[], none: string): PeopleLine[] => [
    { id: title, title, count: people.length, none },
    ...peopleLines(people, title),
  ];
  return [
    ...group("Incoming", requests.incoming, "No incoming requests"),
    ...group("Sent", requests.outgoing, "No sent requests"),
  ];
}
