import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { readLiveRoomToken } from "../../src/battlezone/core/clients/live-room";
import type { RoomStatus } from "../../src/battlezone/live-video/live-room.types";
import { releaseLiveVisit } from "../../src/battlezone/live-video/release-live-visit";
import { useLiveRoom } from "../../src/battlezone/live-video/use-live-room";
import { ZoneRoom } from "../../src/battlezone/live-video/ZoneRoom";
import { ZoneVideo } from "../../src/battlezone/live-video/ZoneVideo";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { glowLook } from "../../src/ui/glow/glow-look";
import { Text } from "../../src/ui/text";
import { useReturn } from "../../src/ui/user-here";
import { openRoom } from "../lab/screens/stage";
import type { BenchParts } from "./bench-part";

/** Each page with a name of its own in the address is one more person in the room. */
const identity = new URLSearchParams(window.location.search).get("who") ?? "Ana";

const loadToken = async () => readLiveRoomToken(await openRoom("bench", identity, true));

function wordOf({ joined, connecting }: RoomStatus): string {
  if (joined) return "In the room";
  return connecting ? "Opening" : "Outside";
}

function LiveRoom() {
  const [isIn, setIn] = useState(false);
  const [sends, setSends] = useState({ mic: true, camera: true });
  const room = useLiveRoom(loadToken);
  const { status, tiles, camera, error } = room;
  const speakers = [...room.openMics].sort();
  const leave = () => {
    releaseLiveVisit();
    setIn(false);
  };
  return (
    <ZoneRoom
      room={room}
      isActive={isIn}
      isBack={useReturn().isBack}
      {...sends}
      onMicFailed={() => setSends({ ...sends, mic: false })}
    >
      <View style={styles.room}>
        <Text role="status" style={styles.text}>
          {wordOf(status)}
        </Text>
        <Text style={styles.text}>{`Open microphones: ${speakers.join(", ") || "none"}`}</Text>
        {error !== "" && (
          <Text role="alert" style={styles.text}>
            {error}
          </Text>
        )}
        <View style={glowLook.wrap}>
          {tiles.map(({ id, track, mirror }) => (
            <View key={id} role="img" aria-label={id} style={styles.tile}>
              <ZoneVideo track={track} mirror={mirror} style={StyleSheet.absoluteFill} />
            </View>
          ))}
        </View>
        <GlowButton label={isIn ? "Leave" : "Join"} onPress={isIn ? leave : () => setIn(true)} />
        <GlowButton
          label={sends.mic ? "Turn your mic off" : "Turn your mic on"}
          onPress={() => setSends({ ...sends, mic: !sends.mic })}
        />
        <GlowButton
          label={sends.camera ? "Turn your camera off" : "Turn your camera on"}
          onPress={() => setSends({ ...sends, camera: !sends.camera })}
        />
        <GlowButton label={camera.isFront ? "Back camera" : "Front camera"} onPress={camera.flip} />
        {status.joined && !status.canHear && (
          <GlowButton label="Hear the room" onPress={room.visit.hear} />
        )}
      </View>
    </ZoneRoom>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, gap: 12, padding: 16 },
  text: { color: "#f7f2ea" },
  tile: { width: 160, height: 120 },
});

export const liveParts: BenchParts = { "Live room": LiveRoom };
