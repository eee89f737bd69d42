import { useEffect, useState } from "react";
import type { ZoneRecording } from "../../../services/rooms/zone-recording";
import type { ZoneReplay } from "../../../services/rooms/zone-replay";
import { untilReached } from "../../../services/server-data/until-reached";
import { canPlay } from "./can-play";

/** A recording as far as it is known. */
export type KnownReplay = ZoneRecording & Partial<Pick<ZoneReplay, "zoneName">>;

/** Asks the server for all there is of a zone's recording; null when it has none. */
export type LoadReplay = (zoneId: string) => Promise<ZoneReplay | null>;

/** What a recording shows, and its video's address; "" for none that could play. */
export function useReplay(known: KnownReplay, load: LoadReplay | undefined) {
  const { zoneId } = known;
  const [whole, setWhole] = useState<ZoneReplay | null>(null);
  const [asked, setAsked] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time that it is asked again
  useEffect(() => {
    if (!load) return;
    let isOver = false;
    untilReached(
      () => load(zoneId),
      () => !isOver,
    ).then(
      (answer) => {
        if (!isOver && answer && canPlay(answer.url)) setWhole(answer);
      },
      () => {
        // What is known already shows.
      },
    );
    return () => {
      isOver = true;
    };
  }, [load, zoneId, asked]);

  return {
    zoneName: known.zoneName || whole?.zoneName || "recording",
    messages: known.messages.length > 0 ? known.messages : (whole?.messages ?? []),
    people: whole?.people ?? [],
    fights: whole?.fights ?? [],
    // Signed addresses run out, while the message with the first one stays in its room.
    url: whole?.url ?? (canPlay(known.url) ? known.url : ""),
    askAgain: () => setAsked((times) => times + 1),
  };
}
