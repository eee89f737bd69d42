import { answerOrLook } from "../../../services/answer-or-look";
import type { Session } from "../../../services/http/session";
import { useSaves } from "../../../services/use-saves";
import {
  loadZone,
  type PrivateZone,
  setSpeaker,
  type ZonePerson,
} from "../../core/clients/zones-client";
import type { LiveRecord } from "../../core/live/live-record";

interface RoleNeeds {
  session: Session;
  zone: PrivateZone;
  save: LiveRecord<PrivateZone>["save"];
  /** What is under way around the zone; "" for nothing. */
  busy: string;
  onGiveHost: (person: ZonePerson) => void;
}

export type ZoneRoles = ReturnType<typeof useZoneRoles>;

/** How a host gives out roles in a private zone. One at a time. */
export function useZoneRoles({ session, zone, save, busy, onGiveHost }: RoleNeeds) {
  const change = useSaves();
  const [micBusy = ""] = change.saving;
  return {
    /** Nothing can be done about them for now. */
    isBusyWith: ({ user_id }: ZonePerson) => busy !== "" || micBusy === user_id,
    error: change.error,
    giveHost: onGiveHost,
    giveMic({ user_id }: ZonePerson, isSpeaking: boolean) {
      if (micBusy) return;
      const failed = `Could not ${isSpeaking ? "give" : "take"} the mic`;
      const lookAtThem = async () => {
        const now = await loadZone(session, zone.id);
        const person = now.people.find((one) => one.user_id === user_id);
        return person?.is_speaker === isSpeaking ? now : null;
      };
      void change.save(user_id, failed, () =>
        save(() =>
          answerOrLook(() => setSpeaker(session, zone.id, user_id, isSpeaking), lookAtThem),
        ),
      );
    },
  };
}
