import { useState } from "react";
import { type Slot, useSlot } from "../../../platform/slot";
import type { ZoneFights } from "../../core/clients/zone-fights-client";
import { isUnderWay } from "./next-look";

/**
 * Which challenges show, and the one that the user is putting together. `requests` name whom they want to
 * challenge; `complain` takes away what has failed before the challenges open.
 */
export function useChallenges(
  fights: ZoneFights | undefined,
  requests: Slot<string>,
  complain: (error: "") => void,
) {
  /** From where it was opened; null while it is closed. */
  const [openedFrom, setOpenedFrom] = useState<"roster" | "plate" | null>(null);
  const [targetId, setTarget] = useState<string | null>(null);
  const [stakeText, setStake] = useState("1");
  /** The stake goes with the person. */
  const aimAt = (userId: string | null) => {
    setTarget(userId);
    if (userId !== targetId) setStake("1");
  };
  const [dismissed, setDismissed] = useState<readonly string[]>([]);

  const current = fights?.current;
  const fightId = isUnderWay(current) && current.you_are_in_it ? current.id : null;
  const [lastFightId, setLastFightId] = useState(fightId);
  if (fightId !== lastFightId) {
    setLastFightId(fightId);
    // The user's own fight is about to begin behind it.
    if (fightId) setOpenedFrom(null);
  }

  useSlot(
    requests,
    (userId) => fights !== undefined && userId,
    (userId) => {
      aimAt(userId);
      // The phone may have asked for the camera until after the user's own fight had begun.
      if (fightId) return;
      setOpenedFrom("roster");
      complain("");
    },
  );

  const sent = fights?.outgoing;
  const sentId = sent?.id ?? null;
  const [lastSentId, setLastSentId] = useState(sentId);
  if (sentId !== lastSentId) {
    setLastSentId(sentId);
    // Somebody else may have been picked since.
    if (sent && sent.recipient_id === targetId) aimAt(null);
  }

  const next = fights?.incoming.find(({ id }) => !dismissed.includes(id)) ?? null;
  const open = () => {
    aimAt(null);
    setOpenedFrom("plate");
    complain("");
  };
  return {
    isOpen: openedFrom !== null,
    /** The roster has just asked for the camera. */
    hasAsked: openedFrom === "roster",
    open,
    close: () => setOpenedFrom(null),
    targetId,
    setTarget,
    stakeText,
    setStake,
    /** To be answered now. Nothing may cover the stage while the user fights on it. */
    offer: fightId ? null : next,
    dismiss: () => next && setDismissed((ids) => [...ids, next.id]),
  };
}

export type ChallengesShown = ReturnType<typeof useChallenges>;
