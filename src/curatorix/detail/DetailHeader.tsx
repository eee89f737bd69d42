/*
 * Lays out the top row of a find's page: the way back, the shelf's name, a lock sign and the share
 * buttons.
 */
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { BackButton } from "../../ui/HeaderRow";
import { LineIcon } from "../../ui/LineIcon";
import { disc } from "../../ui/look/disc";
import { Text } from "../../ui/text";
import { detailIcons } from "./detail-icons";
import { detailLook } from "./detail-look";

interface DetailHeaderProps {
  shelfLabel: string;
  onBack: () => void;
  /** Missing where there is no address to share. */
  onShare?: () => void;
  /** Only the user's own finds go to friends. */
  onShareFriend?: () => void;
}

/**
 * The two share callbacks differ when missing: without onShare its button stays in place but is
 * disabled, while without onShareFriend there is no button at all.
 */
export const DetailHeader = ({ shelfLabel, onBack, onShare, onShareFriend }: DetailHeaderProps) => (
  <View style={styles.header}>
    <BackButton label="Go back" edge={homeOnGlow.chipLine} pressScale={0.9} onPress={onBack} />
    <View style={styles.middle}>
      <View style={[detailLook.chip, styles.shelf]}>
        <LineIcon path={detailIcons.folder} size={16} color={homeOnGlow.ink} />
        <Text numberOfLines={1} style={detailLook.chipText}>
          {shelfLabel}
        </Text>
      </View>
    </View>
    <View accessible role="img" aria-label="On-device lock status" style={styles.lock}>
      <LineIcon path={detailIcons.lock} size={16} color={homeOnGlow.ink} />
    </View>
    {onShareFriend && (
      <IconButton
        label="Share with a friend"
        icon={detailIcons.friend}
        pressScale={0.92}
        onPress={onShareFriend}
      />
    )}
    <IconButton
      label="Share reel"
      icon={detailIcons.share}
      pressScale={0.92}
      disabled={!onShare}
      onPress={onShare}
    />
  </View>
);

/**
 * The middle takes all the width that is left and so keeps the buttons at the far edge. Its
 * minWidth of 0 lets it become narrower than its text; the shelf's chip shrinks with it, is never
 * wider than 160, and a long name is cut to one line.
 */
const styles = StyleSheet.create({
  header: { ...glowLook.row, paddingHorizontal: 16, paddingVertical: 8 },
  middle: { flex: 1, minWidth: 0, flexDirection: "row" },
  shelf: { flexShrink: 1, maxWidth: 160, minHeight: 36 },
  lock: { ...disc(28), backgroundColor: homeOnGlow.chip },
});
