import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { ZoneRecordingPlayer } from "../../battlezone/fighters/recording/ZoneRecordingPlayer";
import { SteadyView } from "../../platform/drawing/steady-view";
import type { RoomPost } from "../../services/rooms/room-records";
import { parseZoneRecording } from "../../services/rooms/zone-recording";
import { Dot } from "../../ui/Dot";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { MarkButton } from "../../ui/glow/MarkButton";
import { LineIcon } from "../../ui/LineIcon";
import { homeGlowCardShadow } from "../../ui/look/shadows";
import { Text } from "../../ui/text";
import { useLocalTime } from "../../ui/use-local-time";
import { countOf } from "../../words/count-of";
import { FindEmbed } from "./FindEmbed";
import { ReportAndBlock } from "./ReportAndBlock";
import { roomClock } from "./room-clock";
import type { PostActions } from "./room-view.types";
import { threadIcons } from "./thread-icons";
import { WordButton } from "./WordButton";

interface MessageCardProps {
  post: RoomPost;
  actions: PostActions;
  areRepliesOpen: boolean;
  /** Something is done to it: its buttons take no press. */
  isBusy: boolean;
}

/** A post of the thread, drawn anew only when it changes itself. */
export const MessageCard = memo(function MessageCard(props: MessageCardProps) {
  const { post } = props;
  const side = post.mine ? styles.mine : styles.theirs;
  const text = post.body.trim();
  const recording = parseZoneRecording(text);
  return (
    <View style={[styles.card, side, (post.save || recording) && styles.wide]}>
      <Meta post={post} />
      {recording ? (
        <ZoneRecordingPlayer recording={recording} loadReplay={props.actions.loadReplay} />
      ) : (
        <Content {...props} text={text} />
      )}
      <Actions {...props} />
    </View>
  );
});

function Meta({ post: { mine, author_name, created_at, save } }: Pick<MessageCardProps, "post">) {
  const time = useLocalTime(() => roomClock(created_at));
  if (mine) {
    return (
      <View accessible style={[styles.meta, styles.myMeta]}>
        {time !== "" && <Text style={glowText.caption}>{`${time} •`}</Text>}
        <Text style={styles.author}>You</Text>
      </View>
    );
  }
  return (
    <View accessible style={styles.meta}>
      <Dot color={save ? undefined : homeOnGlow.muted} />
      <Text numberOfLines={1} style={styles.author}>
        {author_name || "Member"}
      </Text>
      {time !== "" && <Text style={glowText.caption}>{`• ${time}`}</Text>}
    </View>
  );
}

function Content({ post, text, actions, isBusy }: MessageCardProps & { text: string }) {
  if (!text && !post.save) return null;
  return (
    <View style={[styles.bubble, post.mine ? styles.myCorner : !post.save && styles.theirCorner]}>
      {text !== "" && (
        <Text selectable style={styles.text}>
          {text}
        </Text>
      )}
      <FindEmbed post={post} actions={actions} isBusy={isBusy} />
    </View>
  );
}

function Actions({ post, actions, areRepliesOpen, isBusy }: MessageCardProps) {
  return (
    <SteadyView style={[styles.actions, post.mine && styles.myActions, isBusy && styles.busy]}>
      <MarkButton
        aria-label={post.liked ? "Unlike" : "Like"}
        aria-valuetext={post.like_count > 0 ? countOf(post.like_count, "like") : undefined}
        isOn={post.liked}
        disabled={isBusy}
        onPress={() => actions.toggleLike(post)}
      >
        <Text style={glowText.label}>{post.like_count > 0 ? `🔥 ${post.like_count}` : "🔥"}</Text>
      </MarkButton>
      <MarkButton
        aria-label="Reply"
        aria-expanded={areRepliesOpen}
        isOn={areRepliesOpen}
        disabled={isBusy}
        onPress={() => actions.toggleReplies(post.id)}
      >
        <LineIcon path={threadIcons.smile} size={18} color={homeOnGlow.ink} />
      </MarkButton>
      {!post.mine && (
        <>
          {post.save && (
            <>
              <Text style={glowText.caption}>|</Text>
              <WordButton
                label="SAVE TO CURATORIX"
                aria-label="Save to Curatorix"
                disabled={isBusy}
                onPress={() => actions.save(post)}
              />
            </>
          )}
          <ReportAndBlock
            author={post.author_name || "Member"}
            reportLabel="Report"
            disabled={isBusy}
            onReport={() => actions.report(post)}
            onBlock={() => actions.block(post)}
          />
        </>
      )}
    </SteadyView>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  mine: { alignSelf: "flex-end", alignItems: "flex-end", maxWidth: "85%" },
  theirs: { alignSelf: "flex-start", alignItems: "flex-start", maxWidth: "94%" },
  wide: { alignItems: "stretch", width: "94%", maxWidth: "94%" },
  meta: { ...glowLook.row, gap: 6, paddingHorizontal: 6, maxWidth: "100%" },
  myMeta: { alignSelf: "flex-end" },
  author: { ...glowText.caption, flexShrink: 1, color: homeOnGlow.ink },
  bubble: {
    ...homeGlowCardShadow,
    gap: 10,
    maxWidth: "100%",
    padding: 12,
    borderRadius: 20,
    backgroundColor: homeGlowCardPlate,
  },
  myCorner: { borderTopEndRadius: 4 },
  theirCorner: { borderTopStartRadius: 4 },
  text: { ...glowText.line, paddingHorizontal: 2 },
  actions: { ...glowLook.wrap, columnGap: 4, rowGap: 6, maxWidth: "100%" },
  myActions: { justifyContent: "flex-end" },
  busy: { opacity: 0.5 },
});
