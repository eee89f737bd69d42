/*
 * Lists the shares friends have sent as cards, each with up to three buttons. The same props
 * travel from the inbox to each card, which asks them by share id whether its own share is being
 * kept or declined. An action the parent doesn't pass leaves out its button, so one inbox serves
 * pages that allow different things.
 */
import { StyleSheet, View } from "react-native";
import type { FriendShare } from "../../services/finds/friend-shares-client";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { RowButton } from "../../ui/glow/RowButton";
import { Rows } from "../../ui/Rows";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import type { FriendSharesProps } from "./friend-shares-props";

interface FriendShareInboxProps extends FriendSharesProps {
  /** The shares alone, for a page that names them itself. */
  headless?: boolean;
}

/** What friends have sent, to look at, keep or decline. */
export function FriendShareInbox({ headless, ...props }: FriendShareInboxProps) {
  const { friendShares = [] } = props;
  // An empty or missing list draws nothing, not even the heading.
  if (friendShares.length === 0) return null;
  return (
    <Rows style={styles.inbox}>
      {!headless && <FriendSharesHeading />}
      {friendShares.map((share) => (
        <ShareCard key={share.id} share={share} {...props} />
      ))}
    </Rows>
  );
}

/**
 * Exported for pages that show the inbox headless and place the heading themselves.
 */
export const FriendSharesHeading = () => <CountedHeading title="From friends" />;

interface ShareCardProps extends FriendSharesProps {
  share: FriendShare;
}

function ShareCard({ share, ...props }: ShareCardProps) {
  const lines = useLines();
  const { onOpenFriendShare, onKeepFriendShare, onDeclineFriendShare } = props;
  const isShelf = share.kind === "shelf";
  // Uses || because the names can be empty strings, which ?? would let through as a blank title.
  const title = isShelf ? share.shelf_name || "Shelf" : share.find_title || "Save";
  // Trimmed first, so a name of blanks also becomes "a friend".
  const sharer = share.sharer_name.trim() || "a friend";
  // Without these callbacks a share counts as idle.
  const isKeeping = props.isKeepingShare?.(share.id) ?? false;
  const isDeclining = props.isDecliningShare?.(share.id) ?? false;
  // Spread into all three buttons. Either kind of work disables them together, so a share can't be
  // declined while it is still being kept.
  const button = { disabled: isKeeping || isDeclining, hitSlop: 8, pressScale: 0.98 };
  return (
    <View style={styles.card}>
      <View>
        <Text numberOfLines={lines(1)} style={glowText.title}>
          {title}
        </Text>
        <Text numberOfLines={lines(1)} style={glowText.lede}>{`From ${sharer}`}</Text>
      </View>
      <View style={glowLook.wrap}>
        {onOpenFriendShare && (
          <RowButton
            {...button}
            row={share}
            label="View"
            aria-label={`View. Open ${isShelf ? "shelf " : ""}${title} from ${sharer}`}
            onPress={() => onOpenFriendShare(share)}
          />
        )}
        {onKeepFriendShare && (
          <RowButton
            {...button}
            row={share}
            tone="bright"
            label={isKeeping ? "Saving…" : "Keep"}
            done="Kept"
            aria-label={`Keep ${title}`}
            onPress={() => onKeepFriendShare(share.id)}
          />
        )}
        {onDeclineFriendShare && (
          <RowButton
            {...button}
            row={share}
            label={isDeclining ? "…" : "Decline"}
            done="Declined"
            aria-label={`Decline ${title}`}
            onPress={() => onDeclineFriendShare(share.id)}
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
