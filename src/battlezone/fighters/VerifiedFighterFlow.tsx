import { useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { type Slot, useSlot } from "../../platform/slot";
import type { Store } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { useRowPause } from "../../ui/press-pause";
import { type Stack, useSharedStack } from "../../ui/use-stack";
import { type Fighter, staffOf } from "../core/clients/fighters-client";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { useZoneBack } from "../core/look/use-zone-back";
import { useOnScreen } from "../core/on-screen";
import { FighterCommunityScreen } from "./community/FighterCommunityScreen";
import { type HeldCommunity, useCommunity } from "./community/use-community";
import { FighterPublicScreen } from "./FighterPublicScreen";
import { FighterAskScreen } from "./request/FighterAskScreen";
import { FighterRosterScreen } from "./roster/FighterRosterScreen";
import { useFighterActs } from "./use-fighter-acts";
import { useFighters } from "./use-fighters";

export interface VerifiedFighterFlowProps {
  session: Session;
  /** Opens the claims that wait for the staff. */
  staffKey?: string;
  /** What lies over the list of fighters, and has the whole screen. */
  opened: Store<Stack<FighterPage>>;
  /** The one of the page that shows it. */
  community: Store<HeldCommunity | null>;
  /** Ids of users whose pages are to be opened. */
  requests: Slot<string>;
  /** What came of a challenge after its form was left. */
  refusals: Slot<RefusedChallenge>;
  onChallenge?: (fighter: Fighter) => void;
  /** Leads back to where the fighter was asked for; false when that was right here. */
  onExitEntry: () => boolean;
}

export type FighterPage =
  | { kind: "form" }
  /** `isCalled`: asked for from elsewhere, where back leads. */
  | { kind: "fighter"; fighter: Fighter; isCalled: boolean }
  | { kind: "community" };

export interface RefusedChallenge {
  /** Who was challenged. */
  userId: string;
  error: string;
}

/** The fighters, their pages and their communities. */
export function VerifiedFighterFlow(props: VerifiedFighterFlowProps) {
  const { session, staffKey, opened, requests, refusals } = props;
  const { onChallenge, onExitEntry } = props;
  const staff = useMemo(() => (staffKey ? staffOf(session, staffKey) : null), [session, staffKey]);
  const lists = useFighters(session, staff);
  const acts = useFighterActs(session, staff, lists);
  const community = useCommunity(session, acts, props.community);

  const { pages, direction, go } = useSharedStack(opened);
  const page = pages.at(-1);
  // The list tells of everybody, each page of its own alone.
  const whom = page?.kind === "fighter" ? page.fighter.user_id : page?.kind;
  const { busy, error, complain } = whom === undefined ? acts : acts.about(whom);
  function open(next: FighterPage): void {
    complain("");
    go(() => [next]);
  }
  function back(): void {
    complain("");
    go((shown) => shown.slice(0, -1));
    if (page?.kind === "fighter" && page.isCalled) onExitEntry();
  }
  // The second tap on a community's way back would leave its fighter, too.
  const isClosing = useRowPause(pages.map(({ kind }) => kind));
  useZoneBack(page !== undefined, () => {
    back();
    return true;
  });

  useSlot(
    requests,
    // Whoever is writing isn't called away.
    (id) => page?.kind !== "form" && lists.fighters.find(({ user_id }) => user_id === id),
    (fighter) => open({ kind: "fighter", fighter, isCalled: true }),
  );
  // Nor is who goes elsewhere before the fighter has come.
  const isOnScreen = useOnScreen();
  useSlot(
    refusals,
    // Another fighter's page would seem to speak of that one.
    (refusal) =>
      isOnScreen &&
      (!page || (page.kind === "fighter" && page.fighter.user_id === refusal.userId)) &&
      refusal,
    ({ userId, error }) => acts.about(userId).complain(error),
  );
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
          onCommunity={() =>
            community.open(fighter, () =>
              // Who has gone on to something else meanwhile isn't called away.
              go((shown) => (shown.at(-1) === page ? [page, { kind: "community" }] : shown)),
            )
          }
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
        onOpen={(fighter) => open({ kind: "fighter", fighter, isCalled: false })}
        onFollow={acts.toggleFollow}
        onChallenge={onChallenge}
        onAsk={() => open({ kind: "form" })}
        onVerify={acts.verify}
      />
    );
  }
  return (
    <ScreenSlide routeKey={page?.kind ?? "roster"} direction={direction}>
      <View style={[styles.page, { pointerEvents: isClosing ? "none" : "auto" }]}>
        {drawPage()}
      </View>
    </ScreenSlide>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
