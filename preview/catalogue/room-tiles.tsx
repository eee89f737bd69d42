import type { ReactNode } from "react";
import { View } from "react-native";
import { RoomTile } from "../../src/rooms/hub/RoomTile";
import { readRoomListItem } from "../../src/services/rooms/room-records";
import { HOME_GLOW_CANVAS } from "../../src/ui/glow/glow";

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

function Tiles({ list }: { list: boolean }) {
  return (
    <View
      style={{
        flexDirection: list ? "column" : "row",
        flexWrap: list ? "nowrap" : "wrap",
        gap: 12,
        padding: 16,
        backgroundColor: HOME_GLOW_CANVAS,
      }}
    >
      {ROOMS.map((room) => (
        <View key={room.id} style={{ width: list ? "100%" : 164 }}>
          <RoomTile room={room} list={list} onPress={() => {}} />
        </View>
      ))}
    </View>
  );
}

export const roomTileSpecimens: { title: string; node: ReactNode }[] = [
  { title: "Rooms side by side", node: <Tiles list={false} /> },
  { title: "Rooms below each other", node: <Tiles list /> },
];
