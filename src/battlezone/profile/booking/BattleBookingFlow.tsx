import type { Session } from "../../../services/http/session";
import { useSave } from "../../../services/use-save";
import { BookingInbox } from "./BookingInbox";
import { sendChallenge } from "./bookings-client";
import { ChallengeScreen, type FightPlan, type Opponent } from "./ChallengeScreen";

interface BattleBookingFlowProps {
  session: Session;
  /** Without one, all challenges and booked fights show. */
  opponent?: Opponent;
  onClose: () => void;
}

/** Challenges a fighter. */
export const BattleBookingFlow = ({ opponent, ...props }: BattleBookingFlowProps) =>
  opponent ? <Challenge opponent={opponent} {...props} /> : <BookingInbox {...props} />;

function Challenge(props: Required<BattleBookingFlowProps>) {
  const { session, opponent, onClose } = props;
  const { isSaving, error, save } = useSave("Could not send the challenge");
  const send = (plan: FightPlan, starts_at: string, instant: boolean) =>
    save(
      () => sendChallenge(session, { ...plan, opponent_id: opponent.user_id, starts_at, instant }),
      onClose,
    );
  return (
    <ChallengeScreen
      fighter={opponent}
      error={error}
      isSending={isSaving}
      onBack={onClose}
      onSend={(plan, start) => send(plan, start, false)}
      onFightNow={(plan) => send(plan, new Date(Date.now() + SOON_MS).toISOString(), true)}
    />
  );
}

/** The server wants a start to come, although a fight for now begins when it is accepted. */
const SOON_MS = 60_000;
