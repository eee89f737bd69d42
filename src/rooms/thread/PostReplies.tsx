import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { SteadyView } from "../../platform/drawing/steady-view";
import type { RoomComment } from "../../services/rooms/room-records";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { homeGlowCardPlate } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Rows } from "../../ui/Rows";
import { Text } from "../../ui/text";
import { OnItsWay } from "../../ui/thread/OnItsWay";
import { ReportAndBlock } from "./ReportAndBlock";
import type { OpenReplies, PostActions } from "./room-view.types";

interface PostRepliesProps {
  replies: OpenReplies;
  actions: PostActions;
  busyIds: ReadonlySet<string>;
}

/** The replies to a post, and a field for one more. The newest stands right above that. */
export function PostReplies({ replies, actions, busyIds }: PostRepliesProps) {
  return (
    <View style={styles.replies}>
      {replies.hasMore && (
        <GlowButton label="More replies" onPress={replies.loadMore} style={styles.more} />
      )}
      <Rows style={styles.replies}>
        {[...replies.items].reverse().map((reply) => (
          <OnItsWay key={reply.id} line={reply}>
            <Reply reply={reply} actions={actions} isBusy={busyIds.has(reply.id)} />
          </OnItsWay>
        ))}
      </Rows>
      <ReplyField {...replies} />
    </View>
  );
}

interface ReplyProps extends Pick<PostRepliesProps, "actions"> {
  reply: RoomComment;
  isBusy: boolean;
}

const Reply = memo(function Reply({ reply, actions, isBusy }: ReplyProps) {
  return (
    <View style={styles.reply}>
      <Text style={glowText.caption}>{reply.author_name}</Text>
      <Text selectable style={glowText.line}>
        {reply.body}
      </Text>
      {!reply.mine && (
        <SteadyView style={[styles.words, isBusy && styles.busy]}>
          <ReportAndBlock
            author={reply.author_name}
            reportLabel="Report reply"
            disabled={isBusy}
            onReport={() => actions.reportReply(reply)}
            onBlock={() => actions.block(reply)}
          />
        </SteadyView>
      )}
    </View>
  );
});

function ReplyField({ draft, isSending, type, send, onTyping }: OpenReplies) {
  return (
    <View style={glowLook.row}>
      <GlowField
        aria-label="Your reply"
        placeholder="Reply"
        value={draft}
        onChangeText={type}
        onFocus={() => onTyping(true)}
        onBlur={() => onTyping(false)}
        fieldStyle={styles.field}
      />
      <GlowButton
        label="Reply"
        aria-label="Send reply"
        busy={isSending}
        disabled={!draft.trim()}
        tone="bright"
        onPress={send}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  replies: { gap: 8 },
  reply: {
    alignSelf: "flex-start",
    maxWidth: "100%",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 18,
    backgroundColor: homeGlowCardPlate,
  },
  words: { marginStart: -6 },
  busy: { opacity: 0.5 },
  more: { alignSelf: "flex-start" },
  field: { flex: 1 },
});
