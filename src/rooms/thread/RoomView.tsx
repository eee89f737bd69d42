import { StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../../ui/DsLoadingWheel";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { KeyboardScrollView } from "../../ui/KeyboardScrollView";
import { Text } from "../../ui/text";
import { RoomDock } from "./RoomDock";
import { RoomHeader } from "./RoomHeader";
import { RoomRails } from "./RoomRails";
import { RoomShelf } from "./RoomShelf";
import { roomDatePill } from "./room-clock";
import type { RoomViewProps } from "./room-view.types";
import { roomSubtitle } from "./room-words";
import { ThreadPosts } from "./ThreadPosts";

/** An open room: what is said and shared in it, and where the user joins in. */
export function RoomView(props: RoomViewProps) {
  const { description, posts, error, onOpenZone } = props;
  const memberCount = Math.max(props.memberCount, props.members.length);
  const newZone = () => onOpenZone();
  return (
    <GlowFrame
      onBack={props.onBack}
      header={
        <RoomHeader
          title={props.title}
          subtitle={roomSubtitle(memberCount, description)}
          onBack={props.onBack}
          onOpenDetails={props.onOpenDetails}
          onNewZone={newZone}
        />
      }
    >
      {props.isOpening ? (
        <Opening error={error} />
      ) : (
        <>
          <RoomRails
            posts={posts}
            liveZones={props.liveZones}
            onOpenFind={props.actions.openFind}
            onOpenZone={onOpenZone}
          />
          <KeyboardScrollView
            {...props.scroll}
            showsVerticalScrollIndicator={false}
            style={styles.page}
            contentContainerStyle={styles.thread}
          >
            <RoomShelf
              description={description}
              memberNames={props.members.map(({ name }) => name)}
              memberCount={memberCount}
              isMuted={props.isMuted}
              onToggleMute={props.onToggleMute}
            />
            {posts.length > 0 ? (
              <Text style={styles.day}>{roomDatePill(posts[0].created_at, new Date())}</Text>
            ) : (
              <EmptyNote title="Nothing shared yet" text="Share a place find or type a message." />
            )}
            <ThreadPosts
              posts={posts}
              replies={props.replies}
              actions={props.actions}
              busyIds={props.busyIds}
            />
          </KeyboardScrollView>
          <ErrorNote error={error} style={styles.error} />
          <RoomDock composer={props.composer} onShareFind={props.onShareFind} onNewZone={newZone} />
        </>
      )}
    </GlowFrame>
  );
}

const Opening = ({ error }: { error: string }) => (
  <View style={styles.page}>
    <ErrorNote error={error} style={styles.error} />
    <View style={styles.page}>
      <DsLoadingWheel blocking label="Opening" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  thread: { gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  day: { ...glowText.caption, ...glowText.capitals, ...glowLook.tag, alignSelf: "center" },
  error: { marginHorizontal: 16, marginVertical: 8 },
});
