import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { createOpened } from "../../platform/moved-on";
import { type Slot, useSlot } from "../../platform/slot";
import { useSteady } from "../../platform/steady";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { tellDone } from "../../services/tell-done";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { GlowButton } from "../../ui/glow/GlowButton";
import { useHardwareBack } from "../../ui/hardware-back";
import { OnScreen, useOnScreen } from "../../ui/on-screen";
import { useAsking } from "../../ui/use-asking";
import { isolated } from "../../words/isolated";
import { useOwnRequest } from "../core/clients/use-own-request";
import { SlideCover } from "../core/look/SlideCover";
import { StatusNote } from "../core/look/StatusNote";
import { useFull } from "../core/use-full";
import { useZoneSaves } from "../core/use-zone-saves";
import { FighterCommunityScreen } from "../fighters/community/FighterCommunityScreen";
import { useCommunity } from "../fighters/community/use-community";
import type { BookingRequest } from "./booking/bookings-client";
import { CounterScreen } from "./booking/CounterScreen";
import { ANSWERS, answerChallenge } from "./notices/answer-notice";
import { actionKey, type FightNotice, type NoticeAction } from "./notices/fight-notice";
import { ProfileScreen } from "./ProfileScreen";
import { PracticeFlow } from "./practice/PracticeFlow";
import { useFightNotices } from "./use-fight-notices";

interface ZoneProfileProps {
  session: Session;
  /** The profile itself is to show, with the latest news. */
  requests: Slot<"profile">;
  /** Hears whether something has the whole screen in place of the profile. */
  onFull?: (isFull: boolean) => void;
  /** A fight was booked, and the user is still here. */
  onBooked: () => void;
  /** The profile didn't load. */
  onTryAgain: () => Promise<unknown>;
}

/** A challenge that gets other times, or a page by its name. */
type ProfilePage = BookingRequest | "community" | "practice";

/** The user as a fighter, with their challenges and fights. */
export function ZoneProfile(props: ZoneProfileProps) {
  const { session, requests, onFull, onBooked, onTryAgain } = props;
  const own = useOwnRequest(session, "Could not load your profile", {
    // Vazuva Vive has just looked, or there would be no way here.
    staleTime: 60_000,
  });
  const { isAsking, ask } = useAsking();
  const [opened] = useState(() => createOpened<ProfilePage | null>(null));
  const page = useStore(opened);
  const isCovered = page !== null;
  useFull(isCovered, onFull);
  const fights = useFightNotices(session, !isCovered);
  const saves = useZoneSaves();
  const { busy, error, complain, about } = saves;
  const community = useCommunity(session, saves, page === "community");
  const isOnScreen = useOnScreen();
  const { tellAnswered } = useSteady({
    tellAnswered(leaves: string) {
      // Who has gone on to something else meanwhile isn't called away.
      if (isOnScreen && leaves === "booked") onBooked();
    },
  });
  const refresh = () => {
    complain("");
    return fights.reload();
  };

  useSlot(
    requests,
    (request) => isOnScreen && request,
    () => {
      open(null);
      // At the first showing the news is on its way.
      if (!fights.isFirstLoad) void fights.reload();
    },
  );

  function open(next: ProfilePage | null) {
    complain("");
    opened.set(next);
  }
  useHardwareBack(() => open(null), isCovered);

  const tellServer = (id: string, kind: NoticeAction["kind"], ...starts: string[]) =>
    answerChallenge(session, fights.readDesk, id, kind, starts);

  function answer(notice: FightNotice, action: NoticeAction) {
    if (busy) return;
    if (action.kind === "counter") {
      return open(fights.desk.requests.find(({ id }) => id === notice.requestId) ?? null);
    }
    const { failed, leaves } = ANSWERS[action.kind];
    void about(notice.requestId).save(
      actionKey(notice.id, action),
      failed,
      async () => {
        await tellServer(notice.requestId, action.kind, action.start ?? "");
        if (leaves !== "booked") return;
        const start = action.kind === "pick" ? action.label : notice.time.value;
        tellDone(session, `Booked with ${isolated(notice.name)}: ${start}`);
      },
      () => tellAnswered(leaves),
    );
  }

  const sendTimes = (asked: BookingRequest, starts: string[]) =>
    about(asked.id).save("counter", ANSWERS.counter.failed, async () => {
      await tellServer(asked.id, "counter", ...starts);
      // Also for who is elsewhere by then: the form would wait there to be sent again.
      open(null);
    });

  // A request that still waits makes nobody a fighter.
  const fighter = own.answer?.squat_verified ? own.answer : null;
  if (!fighter) {
    const isNone = own.answer !== undefined && !own.isLoading;
    const error = own.error || (isNone && "You are not verified.");
    return (
      <View style={styles.middle}>
        {error ? (
          <StatusNote mark="failed" tone="failed" title="Profile did not load" text={error}>
            <GlowButton label="Try again" busy={isAsking} onPress={() => ask(onTryAgain)} />
          </StatusNote>
        ) : (
          <DsLoadingWheel onGlow label="Loading profile" />
        )}
      </View>
    );
  }
  return (
    <SlideCover cover={page && drawPage(page)}>
      <OnScreen value={!isCovered}>
        <ProfileScreen
          fighter={fighter}
          fights={{ ...fights, reload: refresh }}
          busy={busy}
          error={isCovered ? "" : error}
          onAct={answer}
          onPractice={() => open("practice")}
          onCommunity={() =>
            community.open({ ...fighter, is_you: true, you_joined: true }, () =>
              opened.set("community"),
            )
          }
        />
      </OnScreen>
    </SlideCover>
  );

  function drawPage(page: ProfilePage) {
    if (page === "practice") return <PracticeFlow session={session} onClose={() => open(null)} />;
    if (page === "community") {
      return (
        community.opened && (
          <FighterCommunityScreen {...community.opened} isFighter onBack={() => open(null)} />
        )
      );
    }
    return (
      <CounterScreen
        key={page.id}
        request={page}
        error={about(page.id).error}
        isSending={about(page.id).busy === "counter"}
        onBack={() => open(null)}
        onSend={(starts) => void sendTimes(page, starts)}
      />
    );
  }
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: "center", padding: 20 } });
