import { useState } from "react";
import { useSteady } from "../../platform/steady";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import type { FighterRequest } from "../core/clients/fighters-client";
import { StatusNote } from "../core/look/StatusNote";
import { DeclineSheet } from "./notices/DeclineSheet";
import type { FightNotice, NoticeAction } from "./notices/fight-notice";
import { RequestCard } from "./notices/RequestCard";
import { ProfileHead } from "./ProfileHead";
import type { useFightNotices } from "./use-fight-notices";

interface ProfileScreenProps {
  fighter: FighterRequest;
  fights: ReturnType<typeof useFightNotices>;
  /** The key of what runs; "" for nothing. */
  busy: string;
  /** Of what was done last. */
  error: string;
  onAct: (notice: FightNotice, action: NoticeAction) => void;
  onPractice: () => void;
  onCommunity: () => void;
}

/** The user as a fighter, with what there is to answer. */
export function ProfileScreen({ fighter, fights, busy, error, ...ways }: ProfileScreenProps) {
  const [declinedId, setDeclinedId] = useState("");
  const { onAct, onReject } = useSteady({
    onAct: ways.onAct,
    onReject: (notice: FightNotice) => setDeclinedId(notice.id),
  });
  return (
    <>
      <PagedScroll
        pages={fights}
        complaint={error}
        loadingLabel="Loading fight notices"
        header={
          <ProfileHead
            fighter={fighter}
            counts={fights.counts}
            busy={busy}
            onPractice={ways.onPractice}
            onCommunity={ways.onCommunity}
          />
        }
        empty={
          <StatusNote
            mark="quiet"
            title="No fight notices"
            text="A request, a booked fight, or a result shows here."
          />
        }
      >
        {(notice) => <RequestCard notice={notice} busy={busy} onAct={onAct} onReject={onReject} />}
      </PagedScroll>
      <DeclineSheet
        // It closes by itself when the challenge is gone.
        notice={fights.items.find(({ id }) => id === declinedId) ?? null}
        onAct={onAct}
        onClose={() => setDeclinedId("")}
      />
    </>
  );
}
