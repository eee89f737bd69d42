import type { Line, LiveCaller } from "../controls.types";
import type { World } from "../world";
import { guestsIn, liveVideoOf } from "./seats";

const OUT_OF_REACH = 1013;

/** Takes a line to the live video server: its token says into which room, and as whom. */
export function takeLiveLine(world: World, address: URL, line: Line): LiveCaller {
  const { isAway, tokens, lines } = liveVideoOf(world);
  if (isAway) {
    line.close(OUT_OF_REACH, "");
    return { hear: () => {}, hangUp: () => {} };
  }
  lines.add(line);
  const token = tokens.get(address.searchParams.get("access_token") ?? "");

  // The kit that carries the media is large, and few who use the server ever need it.
  const joining = import("./guest").then(({ askToJoinAnew, createGuest, refuseGuest }) => {
    if (!token) return refuseGuest(line);
    if (address.searchParams.get("reconnect")) return askToJoinAnew(line);
    const { seat, canPublish } = token;
    seat.canPublish = canPublish;
    return createGuest(seat, () => guestsIn(world, seat.room), line);
  });
  let turn: Promise<unknown> = joining;
  return {
    hear(frame) {
      turn = turn.then(async () => (await joining)?.hear(frame)).catch(console.error);
    },
    hangUp() {
      lines.delete(line);
      void joining.then((guest) => guest?.leave());
    },
  };
}

/** Takes the live video server out of everybody's reach, or brings it back. */
export function setLiveVideoAway(world: World, isAway: boolean): void {
  const live = liveVideoOf(world);
  live.isAway = isAway;
  if (isAway) for (const line of [...live.lines]) line.close(OUT_OF_REACH, "");
}
