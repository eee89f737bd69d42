import type { ZoneFights, ZoneOffer } from "../../../core/clients/zone-fights-client";
import type { PrivateZone } from "../../../core/clients/zones-client";
import type { ChallengesShown } from "../use-challenges";
import type { TakingPart } from "../use-take-part";
import { ChallengeSheet } from "./ChallengeSheet";
import { OfferDialog } from "./OfferDialog";

interface ChallengesProps {
  fights: ZoneFights;
  zone: PrivateZone;
  /** Whose microphones are open, by their names in the live room. */
  openMics: ReadonlySet<string>;
  part: TakingPart;
  shown: ChallengesShown;
  /** The one to be answered now. */
  offer: ZoneOffer | null;
}

/** Over a private zone: a challenge that waits for the user's answer, and the sheet with all of them. */
export function Challenges({ fights, zone, openMics, part, shown, offer }: ChallengesProps) {
  const { busy, error, about } = part;
  // An answer can come when somebody else is to be challenged by now.
  const { incoming, outgoing } = fights;
  const inSheet = [shown.targetId, outgoing?.id, ...incoming.map(({ id }) => id)];
  return (
    <>
      <OfferDialog
        {...{ offer, busy }}
        error={offer ? about(offer.id).error : ""}
        count={incoming.length}
        balance={fights.pulse_balance}
        onAccept={part.accept}
        onDecline={part.decline}
        onShowAll={() => {
          shown.dismiss();
          shown.open();
        }}
        onClose={shown.dismiss}
      />
      <ChallengeSheet
        {...{ fights, zone, openMics, busy }}
        error={inSheet.some((whom) => whom && about(whom).error === error) ? error : ""}
        visible={shown.isOpen}
        targetId={shown.targetId}
        stakeText={shown.stakeText}
        onPick={(userId) => {
          shown.setTarget(userId);
          part.complain("");
        }}
        onStake={shown.setStake}
        onSend={(userId, stake) => {
          shown.close();
          void part.challenge(userId, stake, shown.hasAsked);
        }}
        onWithdraw={part.withdraw}
        onAccept={part.accept}
        onDecline={part.decline}
        onClose={shown.close}
      />
    </>
  );
}
