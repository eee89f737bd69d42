import { StyleSheet, View } from "react-native";
import type { FriendShare } from "../../services/finds/friend-shares-client";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { useRowPause } from "../../ui/press-pause";
import { Text } from "../../ui/text";

interface FriendShareInboxProps {
  shares: readonly FriendShare[];
  /** The one that is being kept or declined. */
  keepingShareId?: string | null;
  decliningShareId?: string | null;
  onOpen?: (share: FriendShare) => void;
  onKeep?: (shareId: string) => void;
  onDecline?: (shareId: string) => void;
  /** The shares alone, for a page that names them itself. */
  headless?: boolean;
}

/** What friends have sent, to look at, keep or decline. */
export function FriendShareInbox({ shares, headless, ...actions }: FriendShareInboxProps) {
  const isResting = useRowPause(shares.map(({ id }) => id));
  if (shares.length === 0) return null;
  return (
    <View style={[styles.inbox, { pointerEvents: isResting ? "none" : "auto" }]}>
      {!headless && <FriendSharesHeading />}
      {shares.map((share) => (
        <ShareCard key={share.id} share={share} {...actions} />
      ))}
    </View>
  );
}

export const FriendSharesHeading = () => <CountedHeading title="From friends" count={0} />;

interface ShareCardProps extends Omit<FriendShareInboxProps, "shares" | "headless"> {
  share: FriendShare;
}

function ShareCard({ share, ...props }: ShareCardProps) {
  const { onOpen, onKeep, onDecline } = props;
  const isShelf = share.kind === "shelf";
  const title = isShelf ? share.shelf_name || "Shelf" : share.find_title || "Save";
  const sharer = share.sharer_name.trim() || "a friend";
  const isKeeping = share.id === props.keepingShareId;
  const isDeclining = share.id === props.decliningShareId;
  const button = { disabled: isKeeping || isDeclining, hitSlop: 8, pressScale: 0.98 };
  return (
    <View style={styles.card}>
      <View>
        <Text numberOfLines={1} style={glowText.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={glowText.lede}>{`From ${sharer}`}</Text>
      </View>
      <View style={glowLook.wrap}>
        {onOpen && (
          <GlowButton
            {...button}
            label="View"
            aria-label={`View. Open ${isShelf ? "shelf " : ""}${title} from ${sharer}`}
            onPress={() => onOpen(share)}
          />
        )}
        {onKeep && (
          <GlowButton
            {...button}
            tone="bright"
            label={isKeeping ? "Saving…" : "Keep"}
            aria-label={`Keep ${title}`}
            onPress={() => onKeep(share.id)}
          />
        )}
        {onDecline && (
          <GlowButton
            {...button}
            label={isDeclining ? "…" : "Decline"}
            aria-label={`Decline ${title}`}
            onPress={() => onDecline(share.id)}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  inbox: { gap: 10 },
  card: { ...glowLook.card, gap: 12 },
});
