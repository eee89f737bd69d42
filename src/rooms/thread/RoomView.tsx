import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { Hush } from "../../ui/Hush";
import { dusk } from "./dusk";
import { MessageThread } from "./MessageThread";
import { RoomDock } from "./RoomDock";
import { RoomHeader } from "./RoomHeader";
import { RoomRails } from "./RoomRails";
import type { RoomViewProps } from "./room-view.types";
import { headCount, roomSubtitle } from "./room-words";

/** An open room: what is said and shared in it, and where the user joins in. */
export function RoomView(props: RoomViewProps) {
  const { room, posts, actions, error, onOpenZone } = props;
  useEffect(() => loadWebFonts("kiru-room-type", ["Newsreader", "Plus Jakarta Sans"]), []);
  return (
    <GlowFrame
      onBack={props.onBack}
      header={
        // Until the room has come, its name isn't known.
        <Hush isHidden={!room}>
          <RoomHeader
            title={room?.name.trim() || "Room"}
            subtitle={room ? roomSubtitle(headCount(room), room.description) : ""}
            onBack={props.onBack}
            onOpenDetails={props.onOpenDetails}
          />
        </Hush>
      }
    >
      {room ? (
        <>
          <RoomRails
            posts={posts}
            liveZones={props.liveZones}
            onOpenFind={actions.openFind}
            onOpenZone={onOpenZone}
          />
          <View style={styles.talk}>
            <MessageThread
              room={room}
              onToggleMute={props.onToggleMute}
              posts={posts}
              isKnown={props.isKnown}
              sending={props.sending}
              replies={props.replies}
              actions={actions}
              busyIds={props.busyIds}
              thread={props.thread}
            />
            <ErrorNote error={error} style={styles.error} />
          </View>
          <RoomDock
            composer={props.composer}
            onShareFind={props.onShareFind}
            onOpenZone={onOpenZone}
          />
        </>
      ) : (
        <Opening error={error} onTryAgain={props.onTryAgain} />
      )}
    </GlowFrame>
  );
}

const Opening = ({ error, onTryAgain }: Pick<RoomViewProps, "error" | "onTryAgain">) => (
  <>
    <ErrorNote error={error} onTryAgain={onTryAgain} style={styles.error} />
    {!onTryAgain && (
      <View style={styles.wheel}>
        <DsLoadingWheel blocking label="Opening" />
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  talk: { flex: 1, backgroundColor: dusk },
  error: { marginHorizontal: 16, marginVertical: 4, paddingVertical: 8 },
  wheel: { flex: 1 },
});
