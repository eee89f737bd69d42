import type { Session } from "../../../services/http/session";
import { UnbuiltPart } from "../../core/home/UnbuiltPart";
import type { PrivateZone, ZonePerson } from "../../core/zones-client";

export interface ZoneLiveProps {
  session: Session;
  /** The user is inside. */
  zone: PrivateZone;
  /** The microphone was switched on before the user came in. */
  startMic: boolean;
  /** Of a leave or a new host; "" for none. */
  error: string;
  /** What is under way: "leave", or the id of who is made a host; "" for nothing. */
  busy: string;
  onLeave: () => void;
  onGiveHost: (person: ZonePerson) => void;
  /** Hears of each change of the zone. */
  onZone: (zone: PrivateZone) => void;
}

/** Inside a private zone. */
export const ZoneLive = ({ zone, onLeave }: ZoneLiveProps) => (
  <UnbuiltPart name={zone.name} onClose={onLeave} />
);
