import { TrackInfo, TrackSource, TrackType } from "@livekit/protocol";
import { createDice } from "../dice";
import { playFilm } from "./film";
import { infoOf, nextNumber, tellAll } from "./participants";
import { isSeen, type LiveGuest, type Seat } from "./seats";
import type { SentTrack } from "./sent-track";

const FILMS = 4;

/** Those in one room differ, as long as there are enough. */
function filmFor({ identity }: Seat, taken: (number | null | undefined)[]): number {
  const first = createDice(identity)(0, FILMS - 1);
  const inTurn = Array.from({ length: FILMS }, (_, at) => (first + at) % FILMS);
  return inTurn.find((film) => !taken.includes(film)) ?? first;
}

/** Lets somebody who acts by themselves be seen in a room, until its last user has left. */
export function enterFilmed(seat: Seat, guests: () => Seat[]): void {
  if (seat.guest || !isSeen(guests())) return;
  const sid = `PA_${nextNumber()}`;
  const film = filmFor(
    seat,
    guests().map(({ guest }) => guest?.film),
  );
  const sent = playFilm(`server/live/films/workout-${film + 1}.ivf`);
  const info = new TrackInfo({
    sid: `TR_${nextNumber()}`,
    type: TrackType.VIDEO,
    source: TrackSource.CAMERA,
    mimeType: "video/vp8",
    width: 360,
    height: 480,
  });
  const track: SentTrack = { info, carried: sent };

  const leave = () => {
    if (seat.guest !== self) return;
    seat.guest = null;
    sent.stop();
    for (const { guest } of guests()) guest?.drop(track);
    tellAll(guests(), infoOf(seat, sid, [], false));
  };
  const self: LiveGuest = {
    sid,
    film,
    tracks: () => [track],
    // Whatever is said tells of somebody who has come or gone.
    say() {
      if (!isSeen(guests())) leave();
    },
    take() {},
    drop() {},
    permissionChanged() {},
    mute() {},
    hear: async () => {},
    leave,
    giveWay: leave,
  };
  seat.guest = self;
  tellAll(guests(), infoOf(seat, sid, [track]));
  for (const { guest } of guests()) guest?.take(sid, track);
}
