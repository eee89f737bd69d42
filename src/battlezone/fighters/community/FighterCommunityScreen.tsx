import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Dock } from "../../../ui/glow/Dock";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { homeOnGlow } from "../../../ui/glow/glow";
import { useHardwareBack } from "../../../ui/hardware-back";
import { AboveKeyboard } from "../../../ui/keyboard/AboveKeyboard";
import { FootScroll } from "../../../ui/keyboard/FootScroll";
import { ZonePress } from "../../core/look/ZonePress";
import { CommunityHeader, DetailsHeader } from "./CommunityHeader";
import { CommunityThread } from "./CommunityThread";
import { MemberList } from "./MemberList";
import { PostComposer } from "./PostComposer";
import { QuietNote } from "./QuietNote";
import type { OpenedCommunity } from "./use-community";
import { useNewPost } from "./use-new-post";

interface FighterCommunityProps extends OpenedCommunity {
  /** The user is a verified fighter: they challenge others, and don't follow them. */
  isFighter: boolean;
  onBack: () => void;
}

/** Who has gathered around a fighter, and what is said there. */
export function FighterCommunityScreen({ isFighter, onBack, ...opened }: FighterCommunityProps) {
  const { community, busy } = opened;
  const isOwn = community.you_can_post;
  const canRead = isOwn || community.you_joined;
  const canWrite = canRead && (isOwn || community.you_follow);
  const post = useNewPost(opened);

  const [showsMembers, setShowsMembers] = useState(false);
  const closeMembers = () => setShowsMembers(false);
  useHardwareBack(closeMembers, showsMembers);
  const posts = canRead ? community.posts : undefined;
  const unread = opened.errorBelow(showsMembers ? community.members : posts);
  const error = opened.error || unread;

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        {showsMembers ? (
          <DetailsHeader name={community.name} onBack={closeMembers} />
        ) : (
          <CommunityHeader
            community={community}
            busy={busy}
            onBack={onBack}
            onDetails={() => setShowsMembers(true)}
            onFollow={isOwn || isFighter ? undefined : opened.onFollow}
          />
        )}
      </View>
      <AboveKeyboard>
        {showsMembers ? (
          <MemberList
            members={community.members}
            isKnown={!unread}
            onLoadMore={opened.hasMoreMembers ? opened.onLoadMembers : undefined}
          />
        ) : canRead ? (
          <CommunityThread {...opened} isKnown={!unread} sending={post.sending} />
        ) : (
          <QuietNote title="Join to watch" cue="Posts and recordings stay with members.">
            <ZonePress
              isFilled
              label="Join community"
              aria-label={`Join ${community.name}'s community`}
              isBusy={busy === "join"}
              disabled={busy !== ""}
              onPress={opened.onJoin}
            />
          </QuietNote>
        )}
        <Dock space={12} style={styles.dock}>
          {!canWrite && <ErrorNote error={error} />}
          {showsMembers && community.you_joined && !isOwn && (
            <ZonePress
              label="Leave community"
              isBusy={busy === "leave"}
              disabled={busy !== ""}
              onPress={opened.onLeave}
            />
          )}
          {canWrite && (
            <FootScroll gap={8}>
              <PostComposer {...{ post, busy, error }} />
            </FootScroll>
          )}
        </Dock>
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { borderBottomWidth: 1, borderColor: homeOnGlow.line },
  dock: { flexShrink: 1 },
});
