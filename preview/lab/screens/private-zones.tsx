import type { fightsRecord, zoneRecord } from "../../../server/battlezone/zones/records";
import { PrivateZoneScreen } from "../../../src/battlezone/zones/PrivateZoneScreen";
import type { Session } from "../../../src/services/http/session";
import type { BenchParts } from "../../bench/bench-part";
import { Staged } from "./Staged";
import { inSeconds, openRoom, readWire, stage, stagedId } from "./stage";

type Zone = ReturnType<typeof zoneRecord>;
type Fights = ReturnType<typeof fightsRecord>;

const ZONES = "/api/v1/battlezone/zones";
const ROOM = "quiz-night";
const SEEDED = "who-blinks-first";

/** How far the zone's fight has come; null for none. */
const MATCHES = {
  none: null,
  ready: { status: "ready", ready_ends_at: inSeconds(600), recipient_ready: true },
  live: { status: "live", live_at: inSeconds(-10), sender_pulse: 3, recipient_pulse: 5 },
};

interface Moment {
  match: keyof typeof MATCHES;
  /** The user hosts the zone, and fights where somebody does. */
  isOwn: boolean;
}

/** A zone with the user inside, among others. */
async function stageZone(session: Session, id: string, { match, isOwn }: Moment) {
  const zone = await readWire<Zone>(session, `${ZONES}/${SEEDED}/`);
  const fights = await readWire<Fights>(session, `${ZONES}/${SEEDED}/fight/`);
  const [sender, recipient] = zone.people;
  const you = {
    user_id: "you",
    display_name: "Asha Menon",
    identity: "you",
    avatar_url: "",
    is_host: isOwn,
    is_speaker: false,
    is_you: true,
  };
  const opened = {
    ...zone,
    id,
    you_are_inside: true,
    you_are_host: isOwn,
    people: [you, ...zone.people],
  };
  const first = isOwn ? you : sender;
  const current = MATCHES[match] && {
    id: "staged",
    sender_id: first.user_id,
    sender_name: first.display_name,
    recipient_id: recipient.user_id,
    recipient_name: recipient.display_name,
    stake: 5,
    you_are_in_it: isOwn,
    ...MATCHES[match],
  };
  const path = `${ZONES}/${id}`;
  await stage({
    ...Object.fromEntries(["", "join/", "leave/"].map((call) => [`${path}/${call}`, opened])),
    [`${path}/chat/`]: { messages: [] },
    ...Object.fromEntries(
      ["fight/", "pulse/", "matches/staged/ready/", "matches/staged/frame/"].map((call) => [
        `${path}/${call}`,
        { ...fights, current, result: null },
      ]),
    ),
    [`${path}/token/`]: await openRoom(id, "you", true),
  });
}

const back = () => window.history.back();

function Live({ session, ...moment }: Moment & { session: Session }) {
  const id = stagedId(`${moment.match}-${moment.isOwn}`);
  return (
    <Staged prepare={() => stageZone(session, id, moment)}>
      <PrivateZoneScreen {...session} roomId={ROOM} zoneId={id} onClose={back} />
    </Staged>
  );
}

function Seeded(props: { session: Session; roomId?: string; zoneId?: string }) {
  const { session, roomId = ROOM, zoneId } = props;
  return (
    <Staged>
      <PrivateZoneScreen {...session} roomId={roomId} zoneId={zoneId} onClose={back} />
    </Staged>
  );
}

export const privateZoneScreens = {
  "bz-lobby": Seeded,
  "bz-enter": ({ session }) => <Seeded session={session} zoneId={SEEDED} />,
  "bz-empty": ({ session }) => <Seeded session={session} zoneId="nobody-yet" />,
  "bz-ended": ({ session }) => (
    <Seeded session={session} roomId="room-joined" zoneId="window-seat" />
  ),
  "bz-live": ({ session }) => <Live isOwn match="none" session={session} />,
  "bz-live-view": ({ session }) => <Live isOwn={false} match="none" session={session} />,
  "bz-ready": ({ session }) => <Live isOwn match="ready" session={session} />,
  "bz-fight": ({ session }) => <Live isOwn match="live" session={session} />,
  "bz-fight-view": ({ session }) => <Live isOwn={false} match="live" session={session} />,
} satisfies BenchParts;
