/*
 * Gives roles to people in a fight and calls the fight off. Both go through one shared save, whose
 * busy key and error therefore stand for whichever was asked last. Each act comes with a way to
 * look at the fight, by which one that took effect can be told from one that failed.
 */
import { removeOrLook } from "../../../services/answer-or-look";
import type { Session } from "../../../services/http/session";
import {
  type Battle,
  loadBattle,
  makeHost,
  makeSpeaker,
  rejectBattle,
} from "../../core/clients/battles-client";
import type { LiveRecord } from "../../core/live/live-record";
import { useZoneSaves } from "../../core/use-zone-saves";
import type { RoleGrants } from "../role-grants";

/**
 * The keys also name the flags on a person, is_host and is_speaker, so a new role needs a flag
 * that matches.
 */
const ROLES = {
  host: { make: makeHost, failed: "Could not make them a host" },
  speaker: { make: makeSpeaker, failed: "Could not make them a speaker" },
} as const;

/** What the user does to a fight or to the people in it: one thing at a time. */
export function useFightActs(session: Session, live: LiveRecord<Battle>, onRejected: () => void) {
  const { busy, error, save } = useZoneSaves();
  const { id } = live.record.get();
  /** A fight that was called off is gone. */
  const callOff = () =>
    removeOrLook(
      () => rejectBattle(session, id),
      () => loadBattle(session, id),
    );

  const grants: RoleGrants = {
    busyKey: busy,
    error,
    grant(kind, { user_id }) {
      const { make, failed } = ROLES[kind];
      // The key holds role and person, as in "host:42", so that the pressed button can be told
      // from the others.
      void save(`${kind}:${user_id}`, failed, () =>
        live.change(
          () => make(session, id, user_id),
          ({ people }) => people.some((one) => one.user_id === user_id && one[`is_${kind}`]),
        ),
      );
    },
  };
  return {
    grants,
    isRejecting: busy === "reject",
    reject: () => save("reject", "Could not reject the fight", callOff, onRejected),
  };
}
