import { useRef } from "react";
import type { Session } from "../../../services/http/session";
import { type Save, useSaves } from "../../../services/use-saves";
import { type Battle, makeHost, makeSpeaker, rejectBattle } from "../../core/battles-client";
import type { LiveRecord } from "../../core/live/live-record";
import type { RoleGrants } from "../role-grants";

const ROLES = {
  host: { make: makeHost, failed: "Could not make them a host" },
  speaker: { make: makeSpeaker, failed: "Could not make them a speaker" },
};

/** What the user does to a fight or to the people in it: one thing at a time. */
export function useFightActs(session: Session, live: LiveRecord<Battle>, onRejected: () => void) {
  const { saving, error, save } = useSaves();
  const [busyKey = ""] = saving;
  const { id } = live.record.get();
  // Two presses can come before the next drawing.
  const isBusy = useRef(false);

  const act: Save = async (...job) => {
    if (isBusy.current) return;
    isBusy.current = true;
    await save(...job);
    isBusy.current = false;
  };

  const grants: RoleGrants = {
    busyKey,
    error,
    grant(kind, { user_id }) {
      const { make, failed } = ROLES[kind];
      void act(`${kind}:${user_id}`, failed, () => live.save(() => make(session, id, user_id)));
    },
  };
  return {
    grants,
    isRejecting: busyKey === "reject",
    reject: () =>
      act("reject", "Could not reject the fight", () => rejectBattle(session, id), onRejected),
  };
}
