import { useEffect, useEffectEvent, useMemo, useRef } from "react";
import { StyleSheet, View } from "react-native";
import type { Session } from "../../services/http/session";
import { useRowPause } from "../../ui/press-pause";
import { useStack } from "../../ui/use-stack";
import { type Fighter, staffOf } from "../core/fighters-client";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { useZoneBack } from "../core/look/use-zone-back";
import { useActs } from "../core/use-acts";
import { FighterCommunityScreen } from "./community/FighterCommunityScreen";
import { useCommunity } from "./community/use-community";
import { FighterPublicScreen } from "./FighterPublicScreen";
import { fighterActs } from "./fighter-acts";
import { FighterAskScreen } from "./request/FighterAskScreen";
import { FighterRosterScreen } from "./roster/FighterRosterScreen";
import { useFighters } from "./use-fighters";

export interface VerifiedFighterFlowProps {
  session: Session;
  /** Opens the claims that wait for the staff. */
  staffKey?: string;
  /** Another one asks for a fighter; 0 for none. */
  fighterToken: number;
  fighterUserId: string;
  /** Whether one of its pages has the whole screen: everything but the list of fighters. */
  onFull: (isFull: boolean) => void;
  onChallenge?: (fighter: Fighter) => void;
  /** Leads back to where the fighter was asked for; false when that was right here. */
  onExitEntry: () => boolean;
  /** The user has sent a request, and may be a fighter now. */
  onApplied: () => void;
}

/** What lies over the list of fighters. */
type Page =
  | { kind: "form" }
  /** `isCalled`: asked for from elsewhere, where back leads. */
  | { kind: "fighter"; opened: Fighter; isCalled: boolean }
  | { kind: "community" };

/** The fighters, their pages and their communities. */
export function VerifiedFighterFlow(props: VerifiedFighterFlowProps) {
  const { session, staffKey, fighterToken, fighterUserId } = props;
  const { onFull, onChallenge, onExitEntry, onApplied } = props;
  const staff = useMemo(() => (staffKey ? staffOf(session, staffKey) : null), [session, staffKey]);
  const lists = useFighters(session, staff);
  const acts = useActs();
  const { busy, error, complain } = acts;
  const { toggleFollow, apply, verify } = fighterActs(session, staff, acts, lists);
  const community = useCommunity(session, acts, lists.showFighter);

  const { pages, direction, go } = useStack<Page>([]);
  const page = pages.at(-1);
  function open(next: Page): void {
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
  const isFull = page !== undefined;
  useZoneBack(isFull, () => {
    back();
    return true;
  });
  const tellFull = useEffectEvent(onFull);
  useEffect(() => tellFull(isFull), [isFull]);

  const seen = useRef(0);
  const follow = useEffectEvent(() => {
    // Whoever is writing isn't called away.
    if (fighterToken === seen.current || page?.kind === "form") return;
    const opened = lists.fighters.find(({ user_id }) => user_id === fighterUserId);
    if (!opened) return;
    seen.current = fighterToken;
    open({ kind: "fighter", opened, isCalled: true });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a request waits for its fighter, and for the form
  useEffect(() => follow(), [fighterToken, lists.fighters, page?.kind]);

  function drawPage() {
    if (page?.kind === "form") {
      return (
        <FighterAskScreen
          session={session}
          error={error}
          isSending={busy === "submit"}
          onBack={back}
          onSend={(form) =>
            apply(form, () => {
              // Who has left the form meanwhile stays where they are.
              go((shown) => (shown.at(-1)?.kind === "form" ? [] : shown));
              onApplied();
            })
          }
        />
      );
    }
    if (page?.kind === "fighter") {
      const { opened } = page;
      const fighter = lists.fighters.find(({ user_id }) => user_id === opened.user_id) ?? opened;
      return (
        <FighterPublicScreen
          fighter={fighter}
          isFighter={lists.isFighter}
          error={error}
          busy={busy}
          onBack={back}
          onFollow={() => toggleFollow(fighter)}
          onCommunity={() =>
            community.open(fighter, () =>
              // Who has gone on to something else meanwhile isn't called away.
              go((shown) =>
                shown.length === 0 || shown.at(-1) === page ? [page, { kind: "community" }] : shown,
              ),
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
        onOpen={(opened) => open({ kind: "fighter", opened, isCalled: false })}
        onFollow={toggleFollow}
        onChallenge={onChallenge}
        onAsk={() => open({ kind: "form" })}
        onVerify={verify}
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
