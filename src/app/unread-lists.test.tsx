/*
 * Draws whole screens against a fake server and checks that the words for an empty list go away
 * once that list can't be read any more. A row of PLACES gives the first answer, the way to the
 * words and, for lists that need a push, the topic that reloads them. The order matters: the
 * answer is prepared, the screen drawn and the words found, and only then is the path refused and
 * read again. The second test does the same for searches, but listens to what is announced instead
 * of what is drawn.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { AccessibilityInfo } from "react-native";
import { VerifiedFighterFlow } from "../battlezone/fighters/VerifiedFighterFlow";
import { BookingInbox } from "../battlezone/profile/booking/BookingInbox";
import { PrivateZoneScreen } from "../battlezone/zones/PrivateZoneScreen";
import { CuratorixScreen } from "../curatorix/CuratorixScreen";
import { ShareSavedScreen } from "../curatorix/landing/ShareSavedScreen";
import { ShareToFriendSheet } from "../curatorix/sheets/ShareToFriendSheet";
import { createSlot } from "../platform/slot";
import { fakeKeyboardSide } from "../platform/testing";
import { RoomChatsScreen } from "../rooms/chats/RoomChatsScreen";
import { RoomScreen } from "../rooms/room/RoomScreen";
import type { Session } from "../services/http/session";
import { forgetKept } from "../services/kept";
import { forgetAnswers, reloadLists } from "../services/server-data/changes";
import { startServer } from "../services/testing";
import { FriendsScreen } from "../social/friends/FriendsScreen";
import { passSlowly, press } from "../ui/testing";
import { PeopleScreen } from "../writer/people/PeopleScreen";

// Answers and kept values outlive a component, so without this a list read in one case could show
// in the next before its own server is asked.
beforeEach(() => {
  forgetAnswers();
  forgetKept();
  fakeKeyboardSide();
});

const nothing = () => {};
const ROOMS = "/api/v1/finds/rooms";
const THREADS = "/api/v1/threads";
const FRIENDS = "/api/v1/friends";
const FIGHTERS = "/api/v1/battlezone/fighters/";
const AMARA = { user_id: "amara", name: "Amara Eze", you_joined: true, posts: [], members: [] };
/**
 * A chat that the server does list, though the screen for people still says it has nothing: being
 * empty is judged by what is left to show, not by the length of the answer.
 */
const GRAMMAR = { id: "g", app_package: "com.kiru.type.writer", contact_name: "grammar" };
/**
 * The same for the Curatorix screen, where one listed chat still leaves "Nothing written yet."
 */
const ROOM_CHAT = { id: "r", app_package: "com.kiru.type.rooms.42", contact_name: "Ferns" };

const chats = (session: Session) => (
  <RoomChatsScreen {...session} onBack={nothing} onOpenRoom={nothing} />
);
const people = (session: Session, peopleOnly: boolean) => (
  <PeopleScreen
    {...session}
    peopleOnly={peopleOnly}
    onOpenContact={nothing}
    onOpenOperation={nothing}
  />
);
/**
 * The key is optional, so this can stand as a row's draw as it is; only the row for waiting
 * requests passes one.
 */
const fighters = (session: Session, staffKey?: string) => (
  <VerifiedFighterFlow
    staffKey={staffKey}
    session={session}
    requests={createSlot()}
    refusals={createSlot()}
    onFull={nothing}
    onChallenge={nothing}
  />
);

interface Place {
  /**
   * Names the test and is also what it looks for. A plain string has to match the whole text of an
   * element, so a changed full stop fails the case.
   */
  says: string;
  /** What is read, and how it stands at first: nothing of it shows. */
  path: string;
  first: object;
  /** Under which it is known, where it isn't asked for again and again. */
  topic?: string;
  draw: (session: Session) => ReactElement;
  /** Leads from what shows first to the words. */
  go?: () => Promise<void>;
}

const PLACES: Place[] = [
  {
    says: "You're all caught up. No urgent pings in this sanctuary.",
    path: ROOMS,
    first: { items: [] },
    topic: "room chats",
    draw: chats,
  },
  {
    says: "Nothing matches this filter.",
    path: ROOMS,
    first: { items: [{ id: "sunday-kitchen", role: "member" }] },
    topic: "room chats",
    draw: chats,
    // The one room has to be there: with no rooms at all the screen would say that the user is all
    // caught up, as in the row before.
    go: () => press("New shares"),
  },
  {
    says: "Drop a reply anywhere.",
    path: THREADS,
    first: { items: [GRAMMAR] },
    topic: "captured chats",
    draw: (session) => people(session, true),
  },
  {
    says: "Nothing written yet.",
    path: THREADS,
    first: { items: [ROOM_CHAT] },
    topic: "captured chats",
    draw: (session) => (
      <CuratorixScreen {...session} onBack={nothing} onOpenContentWriter={nothing} />
    ),
  },
  {
    says: "No friends yet",
    path: FRIENDS,
    first: { items: [] },
    draw: (session) => <FriendsScreen {...session} onBack={nothing} />,
  },
  {
    says: "No sent requests",
    path: `${FRIENDS}/requests`,
    first: { incoming: [{ user_id: "zoya" }], outgoing: [], incoming_count: 1 },
    // One request came in and none went out, so the words depend on the outgoing half of the
    // answer alone.
    draw: (session) => <FriendsScreen {...session} startTab="requests" onBack={nothing} />,
  },
  {
    says: "No friends left to invite.",
    path: FRIENDS,
    first: { items: [{ user_id: "diya" }] },
    topic: "friends to invite",
    draw: (session) => (
      <RoomScreen {...session} roomId="sketch-walks" onBack={nothing} onOpenFind={nothing} />
    ),
    // Time passes between the two presses because the second button has to be on the screen before
    // it can be found.
    async go() {
      await press("Room details");
      await passSlowly(1000);
      await press("Add from friends");
    },
  },
  {
    says: "Add friends first, then share here.",
    path: FRIENDS,
    first: { items: [] },
    topic: "receivers",
    draw: (session) => (
      <ShareToFriendSheet {...session} findId="f" visible onClose={nothing} onDone={nothing} />
    ),
  },
  {
    says: "No collections yet — KIRU will file this on a new shelf.",
    path: "/api/v1/finds",
    first: { items: [{ id: "f" }], shelves: [] },
    topic: "library",
    draw: (session) => (
      <ShareSavedScreen
        {...session}
        token="t"
        find={{ id: "f-monsoon-reel", title: "", url: "", text: "", sourceApp: "", note: "" }}
        onTryAgain={async () => {}}
        onClose={nothing}
      />
    ),
  },
  {
    says: "Nothing shared yet",
    path: `${ROOMS}/quiz-night/posts`,
    first: { items: [] },
    topic: "open room",
    draw: (session) => (
      <RoomScreen {...session} roomId="quiz-night" onBack={nothing} onOpenFind={nothing} />
    ),
  },
  {
    says: "No one waiting",
    path: "/api/v1/ops/battlezone/fighters/requests/",
    first: [],
    topic: "claimed lifts",
    draw: (session) => fighters(session, "k"),
  },
  {
    says: "No block booked.",
    path: "/api/v1/battlezone/bookings/",
    first: { requests: [], blocks: [] },
    topic: "bookings",
    draw: (session) => <BookingInbox session={session} onClose={nothing} />,
  },
  {
    says: "No zone is live",
    path: "/api/v1/battlezone/zones/by-room/quiz-night/",
    first: [],
    draw: (session) => <PrivateZoneScreen {...session} roomId="quiz-night" onClose={nothing} />,
  },
  {
    says: "Nothing posted",
    path: `${FIGHTERS}amara/community/`,
    first: AMARA,
    topic: "community",
    draw: fighters,
    // Two steps deep: the profile has to open before its community can be pressed, and the
    // community needs time of its own to show its words.
    async go() {
      await press(/^Open Amara Eze's profile/);
      await passSlowly(1000);
      await press(/Amara Eze's community$/);
      await passSlowly(1000);
    },
  },
];

test.each(PLACES)("“$says” doesn't stand there while that can't be read", async (place) => {
  const { says, path, first, topic, draw, go } = place;
  const { session, controls } = startServer();
  controls.answerNext({ path, method: "GET", body: first });
  // The same body answers a POST below the path, for a place that joins on opening: the
  // community's would go to /api/v1/battlezone/fighters/amara/community/join/.
  controls.answerNext({ path: `${path}join/`, method: "POST", body: first });
  render(draw(session));
  await passSlowly(1000);
  await go?.();
  expect(screen.getByText(says)).toBeOnTheScreen();
  // Refusing comes after the words were seen. Done earlier, the list would never have been known
  // to be empty, and the case would only test a first load that fails.
  controls.behave({ refuses: [{ path, status: 503 }] });
  // Stands in for whatever makes a list stale. Rows without a topic skip this and rely on the
  // screen asking again by itself during the wait below.
  if (topic) act(() => reloadLists([session.deviceKey, topic]));
  await passSlowly(20_000);
  expect(screen.queryByText(says)).toBeNull();
  // Words that are gone could also mean a blank screen, so the failure has to be told, in either
  // wording. Two matches would fail as well.
  expect(screen.getByText(/^Not today|^Could not load/)).toBeOnTheScreen();
});

test.each([
  ["Search room chats or notes", "Nothing matches", ROOMS, "room chats", chats],
  ["Search fighters", "No fighter matches", FIGHTERS, "fighters", fighters],
  [
    "Search contacts",
    "Nobody in that search",
    THREADS,
    "captured chats",
    (session: Session) => people(session, false),
  ],
])("“%s” doesn't say “%s” either", async (label, says, path, topic, draw) => {
  // The outcome of a search is checked by what a screen reader is told, so the spy has to be in
  // place before the screen is drawn.
  const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  const { session, controls } = startServer();
  render(draw(session));
  await passSlowly(1000);
  // For fighters the label is pressed first, to bring up the field that is typed into.
  if (path === FIGHTERS) await press(label);
  const search = async (text: string) => {
    // Clears what earlier searches announced, so that the returned text holds this search's
    // announcements alone.
    spoken.mockClear();
    // Several elements can carry the label, such as a button and the field it opened; the last one
    // is taken.
    fireEvent.changeText(screen.getAllByLabelText(label).at(-1), text);
    await passSlowly(3000);
    return spoken.mock.calls.join();
  };
  // Proves that the words are announced while the list can be read. Without it the check at the
  // end would pass even if nothing were ever spoken.
  expect(await search("nobody at all")).toContain(says);
  controls.behave({ refuses: [{ path, status: 503 }] });
  act(() => reloadLists([session.deviceKey, topic]));
  await passSlowly(3000);
  // The text differs from the first search, since typing the same again might change nothing and
  // so announce nothing.
  expect(await search("nobody at all here")).not.toContain(says);
});
