import { StyleSheet, View } from "react-native";
import { SteadyView } from "../../../platform/drawing/steady-view";
import { keyboardHeight } from "../../../platform/keyboard";
import { useStore } from "../../../platform/store";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { glowLook } from "../../../ui/glow/glow-look";
import { isolated } from "../../../words/isolated";
import { RoomMark } from "../../core/look/RoomMark";
import { placeLine } from "../../core/place-line";
import { FighterFace } from "../FighterFace";
import type { OpenedCommunity } from "./use-community";

interface CommunityHeaderProps extends Pick<OpenedCommunity, "community" | "busy"> {
  onBack: () => void;
  onDetails: () => void;
  /** Left out for who can't follow the fighter. */
  onFollow?: () => void;
}

/** Whose community it is, and what the user can do about them. */
export function CommunityHeader(props: CommunityHeaderProps) {
  const { community, busy, onBack, onDetails, onFollow } = props;
  const { name, you_can_post, you_follow, user_id } = community;
  const follow = you_follow ? "Unfollow" : "Follow";
  const isFollowing = busy === user_id;
  // Above the keyboard there is room for little more than what is answered.
  const isTyping = useStore(keyboardHeight) > 0;
  return (
    <>
      <GlowHeader
        face={<FighterFace name={name} />}
        title={you_can_post ? `${isolated(name)} (You)` : name}
        subtitle={placeLine(community)}
        onBack={onBack}
      />
      <SteadyView style={[styles.row, isTyping && styles.away]}>
        <View>
          <RoomMark label="verified" tone="live" />
        </View>
        <View style={styles.ways}>
          <GlowButton label="Details" aria-label="Community details" onPress={onDetails} />
          {onFollow && (
            <GlowButton
              label={follow}
              aria-label={`${follow} ${name}`}
              aria-busy={isFollowing}
              tone={you_follow ? "quiet" : "bright"}
              disabled={busy !== "" && !isFollowing}
              onPress={onFollow}
            />
          )}
        </View>
      </SteadyView>
    </>
  );
}

/** The same while the members show. */
export const DetailsHeader = ({ name, onBack }: { name: string; onBack: () => void }) => (
  <GlowHeader
    face={<FighterFace name={name} />}
    title="Details"
    subtitle={name}
    backLabel="Back to community"
    onBack={onBack}
  />
);

const styles = StyleSheet.create({
  row: { ...glowLook.wrap, paddingHorizontal: 16, paddingBottom: 8 },
  away: { display: "none" },
  ways: { ...glowLook.row, marginStart: "auto" },
});
