import type { RoomViewProps } from "./room-view.types";

/** Not built yet. */
export function RoomView(_: RoomViewProps) {
  return null;
}
