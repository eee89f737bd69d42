import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { homeGlowCardPlate, homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { homeSoftShadow } from "../../../ui/look/shadows";
import { Pressable } from "../../../ui/pressable";
import { Text } from "../../../ui/text";
import { useNow } from "../../../ui/use-now";
import { weekDayClock } from "../../../words/week-day-clock";
import type { CommunityPost } from "../../core/clients/fighters-client";
import type { ReactionKind } from "../../core/reactions";
import { LinkRow } from "./LinkRow";
import { PostPicture } from "./PostPicture";
import { PostReactions } from "./PostReactions";
import { PostWords } from "./PostWords";
import { RecordingPost } from "./RecordingPost";

interface PostLineProps {
  post: CommunityPost;
  /** Whose community it is: recordings are theirs, and posts without an author. */
  fighterName: string;
  /** The reactions to choose from show. */
  isPickerOpen: boolean;
  onTogglePicker: (postId: number) => void;
  onReact: (postId: number, kind: ReactionKind) => void;
  /** Its recording takes more room from now on. */
  onStart: (postId: number) => void;
}

/** A post in a fighter's community, drawn anew only when it changes itself. */
export const PostLine = memo(function PostLine(props: PostLineProps) {
  const { post, fighterName, isPickerOpen, onTogglePicker, onReact, onStart } = props;
  const isOwn = post.mine && !post.is_recording;
  const togglePicker = () => onTogglePicker(post.id);
  return (
    <View style={[styles.line, isOwn && styles.own, post.is_recording && styles.wide]}>
      {post.is_recording ? (
        <View style={styles.recording}>
          <Words {...post} speaker={fighterName} />
          <RecordingPost {...post} onStart={() => onStart(post.id)} />
          <Time {...post} />
        </View>
      ) : (
        // For screen readers there is the button below: this one would hide the links.
        <Pressable
          accessible={false}
          delayLongPress={280}
          onLongPress={togglePicker}
          style={[styles.bubble, isOwn && styles.ownBubble]}
        >
          <Words {...post} speaker={isOwn ? "" : post.author_name || fighterName} />
          {post.image_url !== "" && <PostPicture url={post.image_url} />}
          {post.link_url !== "" && <LinkRow url={post.link_url} />}
          <Time {...post} />
        </Pressable>
      )}
      <PostReactions
        reactions={post.reactions}
        isPickerOpen={isPickerOpen}
        onTogglePicker={togglePicker}
        onReact={(kind) => onReact(post.id, kind)}
      />
    </View>
  );
});

const Words = ({ speaker, text }: { speaker: string; text: string }) => (
  <>
    {speaker !== "" && <Text style={glowText.label}>{speaker}</Text>}
    {text !== "" && <PostWords text={text} />}
  </>
);

const Time = ({ posted_at, mine, is_recording }: CommunityPost) => (
  <Text style={[glowText.caption, mine && !is_recording && styles.ownTime]}>
    {weekDayClock(posted_at, useNow())}
  </Text>
);

const styles = StyleSheet.create({
  line: { alignSelf: "flex-start", alignItems: "flex-start", gap: 6, maxWidth: "82%" },
  wide: { width: "82%" },
  own: { alignSelf: "flex-end", alignItems: "flex-end" },
  bubble: {
    ...homeSoftShadow,
    gap: 6,
    // A word without end breaks, in a browser too.
    maxWidth: "100%",
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: homeGlowCardPlate,
  },
  ownBubble: { backgroundColor: homeOnGlow.chip },
  ownTime: { alignSelf: "flex-end" },
  recording: { ...glowLook.plate, alignSelf: "stretch", gap: 8 },
});
