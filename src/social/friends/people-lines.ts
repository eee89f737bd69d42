import type { FriendPerson } from "../../services/friends/friends-client";

/** A line of a list: somebody, or the heading of those that follow. */
type PeopleLine =
  | { id: string; person: FriendPerson; title?: undefined }
  | { id: string; title: string; count: number; none?: string };

export const peopleLines = (people: readonly FriendPerson[] = [], group = ""): PeopleLine[] =>
  people.map((person) => ({ id: `${group} ${person.user_id}`, person }));

interface ListedRequests extends Record<"incoming" | "outgoing", readonly FriendPerson[]> {
  /** How many of the incoming ones are still to be answered. */
  waiting: number;
}

/** Nothing until the requests have come: nobody knows yet whether there are any. */
export function requestLines(requests: ListedRequests | undefined): PeopleLine[] {
  if (!requests) return [];
  const { incoming, outgoing, waiting } = requests;
  const heading = (
    title: string,
    count: number,
    people: readonly FriendPerson[],
    none: string,
  ) => ({
    id: title,
    title,
    count,
    none: people.length === 0 ? none : undefined,
  });
  return [
    heading("Incoming", waiting, incoming, "No incoming requests"),
    ...peopleLines(incoming, "Incoming"),
    heading("Sent", outgoing.length, outgoing, "No sent requests"),
    ...peopleLines(outgoing, "Sent"),
  ];
}
