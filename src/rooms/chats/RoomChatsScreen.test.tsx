import { fireEvent, render, screen } from "@testing-library/react-native";
import { markRoomsChanged } from "../../services/server-data/changes";
import { startServer } from "../../services/testing";
import { pass, press, pull } from "../../ui/testing";
import { RoomChatsScreen } from "./RoomChatsScreen";

const ROOMS = "/api/v1/finds/rooms";
const PAYLOAD = '{"kind":"poll","zone":1}';

const room = (id: string, more = {}) => ({ id, name: `Room ${id}`, role: "member", ...more });

/** Rooms whose newest message is the one that the list of rooms tells. */
function openChats(rooms: object[]) {
  const { session, controls } = startServer();
  const path = ROOMS;
  const answerRooms = () => controls.answerNext({ path, body: { items: rooms } });
  answerRooms();
  const onOpenRoom = jest.fn();
  const open = async () => {
    const { unmount } = render(
      <RoomChatsScreen {...session} onBack={() => {}} onOpenRoom={onOpenRoom} />,
    );
    await pass();
    return unmount;
  };
  return { session, controls, answerRooms, onOpenRoom, open };
}

const cards = () => screen.getAllByRole("button", { name: /^Room / });
const names = () =>
  cards().map((card) => card.props.accessibilityLabel ?? card.props["aria-label"]);

test("rooms with something new come first, and no card shows raw data", async () => {
  const { open, onOpenRoom } = openChats([
    room("a", { latest_line: PAYLOAD }),
    room("b", { latest_line: "Bo: See you", unseen_count: 150, member_count: 1 }),
    room("c", { role: "" }),
  ]);
  await open();
  expect(names()).toEqual(["Room b. 99+ new. Bo: See you", "Room a"]);
  expect(screen.getByText("99+ listening")).toBeOnTheScreen();
  expect(screen.getByText("1 member")).toBeOnTheScreen();
  expect(screen.getByText("No messages yet.")).toBeOnTheScreen();
  expect(screen.getByText("Room quiet for now")).toBeOnTheScreen();
  expect(screen.getByText("2 rooms synced")).toBeOnTheScreen();
  await press("Room a");
  expect(onOpenRoom).toHaveBeenCalledWith("a");
});

test("filters and words narrow the list down", async () => {
  const { open } = openChats([
    room("a", { description: "Ferns" }),
    room("b", { unseen_count: 1 }),
    room("c", { latest_line: "Repot the FERN" }),
  ]);
  await open();
  await press("New shares");
  expect(names()).toEqual(["Room b. 1 new"]);
  await press("With notes");
  expect(cards()).toHaveLength(2);
  await press("All rooms");
  const search = screen.getByLabelText("Search room chats or notes");
  fireEvent.changeText(search, " fern ");
  expect(cards()).toHaveLength(2);
  fireEvent.changeText(search, "moss");
  expect(screen.getByText("Nothing matches this filter.")).toBeOnTheScreen();
});

test("the list asks again only when rooms have changed, or by hand", async () => {
  const { session, controls, answerRooms, open } = openChats([room("a")]);
  const close = await open();
  const asked = controls.requests().length;
  close();
  await open();
  expect(controls.requests()).toHaveLength(asked);

  answerRooms();
  markRoomsChanged(session.deviceKey);
  await pass();
  expect(controls.requests()).toHaveLength(2 * asked);

  controls.answerNext({ path: ROOMS, status: 500, body: { detail: "We are full" } });
  await pull();
  expect(screen.getByRole("alert")).toHaveTextContent("We are full");
  expect(names()).toEqual(["Room a"]);
});

test("looking at the list leaves what is new as it was", async () => {
  const { session } = startServer();
  render(<RoomChatsScreen {...session} onBack={() => {}} onOpenRoom={() => {}} />);
  await pass();
  const before = screen.getAllByText(/ listening$/).length;
  await pull();
  await pull();
  expect(screen.getAllByText(/ listening$/)).toHaveLength(before);
});

test.each([
  [{ items: [] }, "No rooms yet. Join one, or start one from Saved."],
  [null, "Could not load rooms"],
])("the answer %j reads %j", async (body, words) => {
  const { session, controls } = startServer();
  controls.answerNext({ path: ROOMS, body });
  render(<RoomChatsScreen {...session} onBack={() => {}} onOpenRoom={() => {}} />);
  await pass();
  expect(screen.getByText(words)).toBeOnTheScreen();
});
