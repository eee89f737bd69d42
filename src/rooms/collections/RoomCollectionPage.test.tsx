import { fireEvent, render, screen } from "@testing-library/react-native";
import { moveOnTo } from "../../platform/moved-on";
import { listFinds } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import type { RoomDetail } from "../../services/rooms/room-records";
import { getRoom } from "../../services/rooms/rooms-client";
import { holdCalls, startServer } from "../../services/testing";
import { pass, press, pressOn } from "../../ui/testing";
import { useRoom } from "../room/use-room";
import { RoomCollectionPage } from "./RoomCollectionPage";

const OWNED = "sketch-walks";
const JOINED = "sunday-kitchen";

interface OpenedProps {
  session: Session;
  first: RoomDetail;
  place: number;
  onOpenFind: (findId: string) => void;
}

/** Holds the room as its screen does. */
function Opened({ first, place, ...props }: OpenedProps) {
  const room = useRoom(props.session, first.id).answer ?? first;
  return (
    <RoomCollectionPage
      {...props}
      room={room}
      reload={async () => {}}
      collection={room.collections[place]}
      onBack={() => {}}
    />
  );
}

async function openCollection(roomId: string) {
  const server = startServer();
  const { session } = server;
  const first = await getRoom(session, roomId);
  const onOpenFind = jest.fn();
  const draw = (place: number) => (
    <Opened session={session} first={first} place={place} onOpenFind={onOpenFind} />
  );
  return { ...server, first, onOpenFind, draw };
}

const itemsIn = ({ collections }: RoomDetail, place: number) => collections[place].items;

test("the owner renames a collection and takes saves out of it", async () => {
  const { controls, session, first, draw } = await openCollection(OWNED);
  render(draw(0));
  await pass(500);
  expect(screen.getByText("3 saves")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Save" })).toBeNull();
  await pressOn(screen.getAllByRole("button", { name: "Remove" })[0]);
  await pass();
  expect(screen.getByText("2 saves")).toBeOnTheScreen();
  expect(screen.getByText(itemsIn(first, 0)[0].title)).toBeOnTheScreen();
  expect(screen.getByText("Removed")).toBeOnTheScreen();

  const field = () => screen.getByLabelText("Collection name");
  fireEvent.changeText(field(), " ");
  await press("Save name");
  expect(screen.getByRole("alert")).toHaveTextContent("Write a name for the collection.");
  expect(field().props.value).toBe(" ");
  fireEvent.changeText(field(), "Pens");
  await press("Save name");
  fireEvent.changeText(field(), "Pencils");
  await press("Back");
  expect(field().props.value).toBe("Pens");
  expect(screen.getByRole("heading", { name: "Pens" })).toBeOnTheScreen();
  const { collections } = await getRoom(session, OWNED);
  expect(collections[0]).toMatchObject({ name: "Pens", item_count: 2 });
  expect(controls.requests().filter(({ method }) => method === "DELETE")).toHaveLength(1);
});

test("a save that couldn't be taken out stays, whatever else was removed just before", async () => {
  const { controls, first, draw } = await openCollection(OWNED);
  render(draw(0));
  await pass(500);
  const [gone, stays] = itemsIn(first, 0);
  const path = `/api/v1/finds/rooms/${OWNED}/collections/${first.collections[0].id}/items/${stays.id}`;
  controls.answerNext({ path, method: "DELETE", status: 504, text: "" });
  const letGo = holdCalls("DELETE", `/items/${gone.id}`);
  const [one, another] = screen.getAllByRole("button", { name: "Remove" });
  await pressOn(one);
  await pressOn(another);
  letGo();
  await pass();
  expect(screen.getByText("Removed")).toBeOnTheScreen();
  expect(screen.getAllByRole("button", { name: "Remove" })).toHaveLength(2);
  expect(screen.getByText(stays.title)).toBeOnTheScreen();
  expect(screen.getByRole("alert")).toBeOnTheScreen();
});

test("everybody else saves to their own library once, and sees the copy, also when the answer is lost", async () => {
  const { controls, session, first, onOpenFind, draw } = await openCollection(JOINED);
  const before = (await listFinds(session)).total;
  render(draw(0));
  await pass(500);
  expect(screen.queryByRole("button", { name: "Remove" })).toBeNull();
  expect(screen.queryByLabelText("Collection name")).toBeNull();
  const [item] = itemsIn(first, 0);
  const path = `/api/v1/finds/${item.find_id}/keep`;
  controls.answerNext({ path, method: "POST", status: 504, text: "", acts: true });
  await pressOn(screen.getAllByRole("button", { name: "Save" })[0]);
  await pass();
  const {
    items: [newest],
    total,
  } = await listFinds(session);
  expect(total).toBe(before + 1);
  expect(newest.title).toBe(item.title);
  expect(onOpenFind.mock.calls).toEqual([[newest.id]]);
  await press(item.title);
  expect(onOpenFind).toHaveBeenLastCalledWith(item.find_id);
});

test("a save that comes late opens no find over the search of its collection", async () => {
  const { onOpenFind, draw } = await openCollection(JOINED);
  const opened = jest.fn();
  onOpenFind.mockImplementation(() => moveOnTo(opened));
  render(draw(0));
  await pass(500);
  const letGo = holdCalls("POST", "/keep");
  await pressOn(screen.getAllByRole("button", { name: "Save" })[0]);
  await pressOn(screen.getByLabelText("Search in this collection"));
  letGo();
  await pass();
  expect(onOpenFind).toHaveBeenCalledTimes(1);
  expect(opened).not.toHaveBeenCalled();
});

test("saves that come late don't land in another collection", async () => {
  const { first, draw } = await openCollection(OWNED);
  const [slow, quick] = first.collections;
  const letGo = holdCalls("GET", `/collections/${slow.id}/items`);
  const { rerender } = render(draw(0));
  await pass();
  rerender(draw(1));
  await pass();
  letGo();
  await pass();
  expect(screen.getByText(quick.items[0].title)).toBeOnTheScreen();
  expect(screen.queryByText(slow.items[0].title)).toBeNull();
});
