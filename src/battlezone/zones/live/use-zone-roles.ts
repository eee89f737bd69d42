import type { Session } from "../../../services/http/session";
import { useSaves } from "../../../services/use-saves";
import { type PrivateZone, setSpeaker, type ZonePerson } from "../../core/clients/zones-client";
import type { LiveRecord } from "../../core/live/live-record";

interface RoleNeeds {
  session: Session;
  zone: PrivateZone;
  change: LiveRecord<PrivateZone>["change"];
  /** What is under way around the zone; "" for nothing. */
  busy: string;
  onGiveHost: (person: ZonePerson) => void;
}

export type ZoneRoles = ReturnType<typeof useZoneRoles>;

/** How a host gives out roles in a private zone. */
export function useZoneRoles({ session, zone, change, busy, onGiveHost }: RoleNeeds) {
  const { saving, error, save } = useSaves();
  return {
    /** Nothing can be done about them for now. */
    isBusyWith: ({ user_id }: ZonePerson) => busy !== "" || saving.includes(user_id),
    error,
    giveHost: onGiveHost,
    giveMic({ user_id }: ZonePerson, isSpeaking: boolean) {
      void save(user_id, `Could not ${isSpeaking ? "give" : "take"} the mic`, () =>
        change(
          () => setSpeaker(session, zone.id, user_id, isSpeaking),
          ({ people }) =>
            people.some((one) => one.user_id === user_id && one.is_speaker === isSpeaking),
        ),
      );
    },
  };
}
