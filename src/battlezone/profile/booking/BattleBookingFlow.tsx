import { serverNow } from "../../../platform/server-clock";
import { failureText } from "../../../services/http/failure-text";
import type { Session } from "../../../services/http/session";
import { tellDone } from "../../../services/tell-done";
import { useSave } from "../../../services/use-save";
import { isolated } from "../../../words/isolated";
import { BookingInbox } from "./BookingInbox";
import { ChallengeScreen, type FightPlan, type Opponent } from "./ChallengeScreen";
import { sendChallenge } from "./send-challenge";

interface BattleBookingFlowProps {
  session: Session;
  /** Without one, all challenges and booked fights show. */
  opponent?: Opponent;
  onClose: () => void;
  /** Hears why a challenge wasn't sent, also after the user has gone back. */
  onRefused?: (error: string, failure: unknown) => void;
}

/** Challenges a fighter. */
export const BattleBookingFlow = ({ opponent, ...props }: BattleBookingFlowProps) =>
  opponent ? <Challenge opponent={opponent} {...props} /> : <BookingInbox {...props} />;

const FAILED = "Could not send the challenge";

function Challenge(props: BattleBookingFlowProps & { opponent: Opponent }) {
  const { session, opponent, onClose, onRefused } = props;
  const { isSaving, error, save } = useSave(FAILED);
  const send = (plan: FightPlan, starts_at: string, instant: boolean) => {
    const challenge = { ...plan, opponent_id: opponent.user_id, starts_at, instant };
    const tellWhy = (failure: unknown) => {
      onRefused?.(failureText(failure, FAILED), failure);
      throw failure;
    };
    const finish = () => {
      tellDone(session, `Challenge sent to ${isolated(opponent.name)}`);
      // Also for who is elsewhere by then: the form would wait there to be sent again.
      onClose();
    };
    return save(() => sendChallenge(session, challenge).then(finish, tellWhy));
  };
  return (
    <ChallengeScreen
      fighter={opponent}
      error={error}
      isSending={isSaving}
      onBack={onClose}
      onSend={(plan, start) => send(plan, start, false)}
      onFightNow={(plan) => send(plan, new Date(serverNow() + SOON_MS).toISOString(), true)}
    />
  );
}

/** The server wants a start to come, although a fight for now begins when it is accepted. */
const SOON_MS = 60_000;
