/*
 * Lays one list of sample rooms out twice, side by side and below each other. The plain records
 * pass through readRoomListItem once, as the module loads, and both layouts draw the same result.
 */
import { RoomTile } from "../../src/rooms/hub/RoomTile";
import { readRoomListItem } from "../../src/services/rooms/room-records";
import { Cards } from "./Cards";

/**
 * A room's name doubles as its id, which is also its key among the tiles, so no two rooms here may
 * share a name.
 */
const ROOMS = [
  { name: "Sketch walks", role: "owner", member_count: 22, description: "One street, any pen." },
  {
    name: "Sunday kitchen",
    role: "member",
    member_count: 8,
    owner_name: "Farhan",
    unseen_count: 3,
  },
  { name: "Night sky", member_count: 3, child_count: 1, latest_line: "Bring a blanket." },
  {
    name: "Everybody who ever walked to Hampi and back",
    member_count: 1,
    owner_name: "Kabir Sethi",
  },
].map((room) => readRoomListItem({ id: room.name, ...room }));

const Tiles = ({ list }: { list: boolean }) => (
  <Cards list={list}>
    {ROOMS.map((room) => (
      <RoomTile key={room.id} room={room} list={list} onPress={() => {}} />
    ))}
  </Cards>
);

export const roomTileSpecimens = [
  { title: "Rooms side by side", node: <Tiles list={false} /> },
  { title: "Rooms below each other", node: <Tiles list /> },
];
