import { type ReactNode, useEffect, useState } from "react";
import { type Fighter, listFighters } from "../../../src/battlezone/core/clients/fighters-client";
import { useZoneSaves } from "../../../src/battlezone/core/use-zone-saves";
import { FighterCommunityScreen } from "../../../src/battlezone/fighters/community/FighterCommunityScreen";
import { useCommunity } from "../../../src/battlezone/fighters/community/use-community";
import { FighterPublicScreen } from "../../../src/battlezone/fighters/FighterPublicScreen";
import { FighterAskScreen } from "../../../src/battlezone/fighters/request/FighterAskScreen";
import { VerifiedFighterScreen } from "../../../src/battlezone/fighters/VerifiedFighterScreen";
import { BattleBookingFlow } from "../../../src/battlezone/profile/booking/BattleBookingFlow";
import { BattleBookingScreen } from "../../../src/battlezone/profile/booking/BattleBookingScreen";
import {
  type BookingRequest,
  loadBookings,
} from "../../../src/battlezone/profile/booking/bookings-client";
import { CounterScreen } from "../../../src/battlezone/profile/booking/CounterScreen";
import { PracticeFlow } from "../../../src/battlezone/profile/practice/PracticeFlow";
import { ZoneProfile } from "../../../src/battlezone/profile/ZoneProfile";
import { createSlot } from "../../../src/platform/slot";
import type { Session } from "../../../src/services/http/session";
import { hideGameTutorial } from "../../../src/ui/tutorials/tutorial-memory";
import type { BenchParts } from "../../bench/bench-part";
import { Staged } from "./Staged";

const back = () => window.history.back();
const nothing = async () => {};

/** A screen about somebody or something that the server has. */
function About<Found>(props: {
  load: () => Promise<Found | undefined>;
  children: (found: Found) => ReactNode;
}) {
  const [found, setFound] = useState<Found>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is looked for once
  useEffect(() => {
    void props.load().then((answer) => setFound(() => answer));
  }, []);
  return <Staged>{found && props.children(found)}</Staged>;
}

async function findFighter(session: Session, isYou: boolean): Promise<Fighter | undefined> {
  return (await listFighters(session)).find(({ is_you }) => is_you === isYou);
}

interface PageOfFighter {
  session: Session;
  /** It is the user's own. */
  isYou?: boolean;
  /** The user is a fighter. */
  isFighter?: boolean;
}

const FighterPage = ({ session, isYou = false, isFighter = false }: PageOfFighter) => (
  <About load={() => findFighter(session, isYou)}>
    {(fighter) => (
      <FighterPublicScreen
        {...{ fighter, isFighter }}
        error=""
        busy=""
        onBack={back}
        onFollow={nothing}
        onCommunity={nothing}
        onChallenge={nothing}
      />
    )}
  </About>
);

function Community({ session, fighter }: { session: Session; fighter: Fighter }) {
  const { opened, open } = useCommunity(session, useZoneSaves(), true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it opens once
  useEffect(() => open({ ...fighter, you_joined: true }, nothing), []);
  return opened && <FighterCommunityScreen {...opened} isFighter onBack={back} />;
}

async function findChallenge(session: Session): Promise<BookingRequest | undefined> {
  return (await loadBookings(session)).requests.find(({ you_challenged }) => !you_challenged);
}

function Profile({ session }: { session: Session }) {
  const [requests] = useState(() => createSlot<"profile">());
  return (
    <Staged>
      <ZoneProfile session={session} requests={requests} onBooked={nothing} onTryAgain={nothing} />
    </Staged>
  );
}

export const fighterScreens = {
  "bz-roster": ({ session }) => (
    <Staged>
      <VerifiedFighterScreen {...session} onClose={back} />
    </Staged>
  ),
  "bz-profile": Profile,
  "bz-practice": ({ session }) => (
    <Staged>
      <PracticeFlow session={session} onClose={back} />
    </Staged>
  ),
  "bz-practice-live": ({ session }) => (
    <Staged prepare={() => hideGameTutorial("squat")}>
      <PracticeFlow session={session} kind="squat" onClose={back} />
    </Staged>
  ),
  "bz-public": ({ session }) => <FighterPage isFighter session={session} />,
  "bz-follow": ({ session }) => <FighterPage session={session} />,
  "bz-mine": ({ session }) => <FighterPage isYou isFighter session={session} />,
  "bz-community": ({ session }) => (
    <About load={() => findFighter(session, true)}>
      {(fighter) => <Community session={session} fighter={fighter} />}
    </About>
  ),
  "bz-ask": ({ session }) => (
    <Staged>
      <FighterAskScreen
        session={session}
        error=""
        isSending={false}
        onBack={back}
        onSend={nothing}
      />
    </Staged>
  ),
  "bz-inbox": ({ session }) => (
    <Staged>
      <BattleBookingScreen {...session} onClose={back} />
    </Staged>
  ),
  "bz-challenge": ({ session }) => (
    <About load={() => findFighter(session, false)}>
      {(fighter) => <BattleBookingFlow session={session} opponent={fighter} onClose={back} />}
    </About>
  ),
  "bz-counter": ({ session }) => (
    <About load={() => findChallenge(session)}>
      {(request) => (
        <CounterScreen
          request={request}
          error=""
          isSending={false}
          onBack={back}
          onSend={nothing}
        />
      )}
    </About>
  ),
} satisfies BenchParts;
