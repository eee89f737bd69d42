import type { World } from "../world";
import { guestsIn, isSeen, setPublishRight } from "./seats";

/** Shows in a live room those who act by themselves, for as long as a user is there to see them. */
export function showFilmed(world: World, room: string, ids: string[]): void {
  const here = guestsIn(world, room);
  if (!isSeen(here)) return;
  for (const { identity, guest } of here) {
    if (guest?.film !== null && !ids.includes(identity)) guest?.leave();
  }
  const missing = ids.filter((id) => !here.some(({ identity }) => identity === id));
  if (missing.length === 0) return;
  const seats = missing.map((id) => setPublishRight(world, room, id, true));
  void import("./filmed-guest").then(({ enterFilmed }) => {
    for (const seat of seats) enterFilmed(seat, () => guestsIn(world, room));
  });
}
