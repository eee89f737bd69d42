import { StyleSheet, View } from "react-native";
import { glowLook } from "../../../../ui/glow/glow-look";
import { Rows } from "../../../../ui/Rows";
import type { ZoneOffer } from "../../../core/clients/zone-fights-client";
import { RoomMark } from "../../../core/look/RoomMark";
import { ZoneDialog } from "../../../core/look/ZoneDialog";
import { ZonePress } from "../../../core/look/ZonePress";
import { FailedNote } from "../../FailedNote";
import { challengedYou, forYouLabel } from "../fight-words";
import { IncomingOffer, type IncomingOfferProps } from "./IncomingOffer";

interface OfferDialogProps extends Omit<IncomingOfferProps, "offer" | "isLarge"> {
  /** The challenge to answer; null closes the dialog. */
  offer: ZoneOffer | null;
  /** How many have challenged the user. */
  count: number;
  /** What failed last. */
  error: string;
  /** Shows all challenges. */
  onShowAll: () => void;
  onClose: () => void;
}

/** Asks the user about one challenge. */
export function OfferDialog({ offer, ...props }: OfferDialogProps) {
  const { count, error, onShowAll, onClose, ...answer } = props;
  return (
    <ZoneDialog
      visible={offer !== null}
      name={offer ? challengedYou(offer) : undefined}
      label="Close the challenge"
      onClose={onClose}
    >
      {/* One that is taken back gives way to the next, in the same place. */}
      <Rows>
        {offer && (
          <View key={offer.id} style={styles.content}>
            <View style={glowLook.card}>
              <RoomMark label="For you" tone="quiet" />
              <IncomingOffer isLarge offer={offer} {...answer} />
              {count > 1 && (
                <ZonePress
                  label={forYouLabel(count)}
                  tone="accent"
                  disabled={answer.busy !== ""}
                  onPress={onShowAll}
                />
              )}
            </View>
            <FailedNote error={error} />
          </View>
        )}
      </Rows>
    </ZoneDialog>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 } });
