import type { Session } from "../../../services/http/session";
import { type PrivateZone, setSpeaker, type ZonePerson } from "../../core/clients/zones-client";
import type { LiveRecord } from "../../core/live/live-record";
import { useActs } from "../../core/use-acts";

interface RoleNeeds {
  session: Session;
  zone: PrivateZone;
  change: LiveRecord<PrivateZone>["change"];
  /** What is under way around the zone; "" for nothing. */
  busy: string;
  onGiveHost: (person: ZonePerson) => void;
}

export type ZoneRoles = ReturnType<typeof useZoneRoles>;

/** How a host gives out roles in a private zone. One at a time. */
export function useZoneRoles({ session, zone, change, busy, onGiveHost }: RoleNeeds) {
  const mic = useActs();
  return {
    /** Nothing can be done about them for now. */
    isBusyWith: ({ user_id }: ZonePerson) => busy !== "" || mic.busy === user_id,
    error: mic.error,
    giveHost: onGiveHost,
    giveMic({ user_id }: ZonePerson, isSpeaking: boolean) {
      void mic.act(user_id, `Could not ${isSpeaking ? "give" : "take"} the mic`, () =>
        change(
          () => setSpeaker(session, zone.id, user_id, isSpeaking),
          ({ people }) =>
            people.some((one) => one.user_id === user_id && one.is_speaker === isSpeaking),
        ),
      );
    },
  };
}
