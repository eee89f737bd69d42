import { useEffect, useMemo } from "react";
import { type Slot, useSlot } from "../../platform/slot";
import type { Session } from "../../services/http/session";
import { useHardwareBack } from "../../ui/hardware-back";
import { useOnScreen } from "../../ui/on-screen";
import { useStack } from "../../ui/use-stack";
import { type Fighter, staffOf } from "../core/clients/fighters-client";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { useFull } from "../core/use-full";
import { FighterCommunityScreen } from "./community/FighterCommunityScreen";
import { useCommunity } from "./community/use-community";
import { FighterPublicScreen } from "./FighterPublicScreen";
import { FighterAskScreen } from "./request/FighterAskScreen";
import { FighterRosterScreen } from "./roster/FighterRosterScreen";
import { useFighterActs } from "./use-fighter-acts";
import { useFighters } from "./use-fighters";

export interface VerifiedFighterFlowProps {
  session: Session;
  /** Opens the claims that wait for the staff. */
  staffKey?: string;
  requests: Slot<CalledFighter>;
  /** What came of a challenge after its form was left. */
  refusals: Slot<RefusedChallenge>;
  onChallenge?: (fighter: Fighter) => void;
  /** Hears whether something has the whole screen in place of the list. */
  onFull?: (isFull: boolean) => void;
}

/** A fighter whose page is to be opened. */
export interface CalledFighter {
  /** "" for the list of them. */
  userId: string;
  /** Leads to where they were asked for, once their page is left. */
  leadBack?: () => void;
}

type FighterPage =
  | { kind: "form" }
  | ({ kind: "fighter"; fighter: Fighter } & Pick<CalledFighter, "leadBack">)
  | { kind: "community" };

export interface RefusedChallenge {
  /** Who was challenged. */
  userId: string;
  error: string;
  failure: unknown;
}

/** The fighters, their pages and their communities. */
export function VerifiedFighterFlow(props: VerifiedFighterFlowProps) {
  const { session, staffKey, requests, refusals, onChallenge, onFull } = props;
  const staff = useMemo(() => (staffKey ? staffOf(session, staffKey) : null), [session, staffKey]);
  const lists = useFighters(session, staff);
  const acts = useFighterActs(session, staff, lists);
  const { pages, direction, go } = useStack<FighterPage>([]);
  const page = pages.at(-1);
  useFull(page !== undefined, onFull);
  const community = useCommunity(session, acts, page?.kind === "community");
  // The list tells of everybody; a fighter's page, and the community over it, of that one alone.
  const [first] = pages;
  const whom = first?.kind === "fighter" ? first.fighter.user_id : first?.kind;
  const { busy, error, complain } = whom === undefined ? acts : acts.about(whom);
  function show(next: readonly FighterPage[]): void {
    // What has failed about a fighter is told on their page too.
    if (page) complain("");
    go(() => next);
  }
  function back(): void {
    show(pages.slice(0, -1));
    if (page?.kind === "fighter") page.leadBack?.();
  }
  useHardwareBack(back, page !== undefined);

  useSlot(
    requests,
    ({ userId, leadBack }): readonly FighterPage[] | false => {
      if (!userId) return [];
      const fighter = lists.fighters.find(({ user_id }) => user_id === userId);
      // Whoever is writing isn't called away.
      return (
        page?.kind !== "form" && fighter !== undefined && [{ kind: "fighter", fighter, leadBack }]
      );
    },
    show,
  );
  useSlot(
    refusals,
    (refusal) => refusal,
    ({ userId, error, failure }) => acts.about(userId).complain(error, failure),
  );
  // Nor is who goes elsewhere before the fighter has come.
  const isOnScreen = useOnScreen();
  useEffect(() => {
    if (isOnScreen) return () => void requests.take();
  }, [isOnScreen, requests]);

  function drawPage() {
    if (page?.kind === "form") {
      return (
        <FighterAskScreen
          session={session}
          error={error}
          isSending={busy === "form"}
          onBack={back}
          onSend={(form) =>
            acts.apply(form, () =>
              // Who has left the form meanwhile stays where they are.
              go((shown) => (shown.at(-1)?.kind === "form" ? [] : shown)),
            )
          }
        />
      );
    }
    if (page?.kind === "fighter") {
      const { user_id } = page.fighter;
      const fighter = lists.fighters.find((now) => now.user_id === user_id) ?? page.fighter;
      return (
        <FighterPublicScreen
          fighter={fighter}
          isFighter={lists.isFighter}
          error={error}
          busy={busy}
          onBack={back}
          onFollow={() => acts.toggleFollow(fighter)}
          onCommunity={() => community.open(fighter, () => go(() => [page, { kind: "community" }]))}
          onChallenge={onChallenge && (() => onChallenge(fighter))}
        />
      );
    }
    if (page?.kind === "community" && community.opened) {
      return (
        <FighterCommunityScreen {...community.opened} isFighter={lists.isFighter} onBack={back} />
      );
    }
    return (
      <FighterRosterScreen
        lists={lists}
        busy={busy}
        error={error}
        onOpen={(fighter) => show([{ kind: "fighter", fighter }])}
        onFollow={acts.toggleFollow}
        onChallenge={onChallenge}
        onAsk={() => show([{ kind: "form" }])}
        onSearch={acts.turn}
        onVerify={acts.verify}
      />
    );
  }
  return (
    <ScreenSlide routeKey={page?.kind ?? "roster"} direction={direction}>
      {drawPage()}
    </ScreenSlide>
  );
}
