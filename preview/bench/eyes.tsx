import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { askCamera } from "../../src/battlezone/core/fight-media";
import { ALL_LIFTS, fightLabel } from "../../src/battlezone/core/lifts";
import { stan } from "../../src/battlezone/core/look/stan";
import { ZONE_GAMES } from "../../src/battlezone/core/zone-game-table";
import { FACE_RULES, type FaceMode } from "../../src/battlezone/detect/face-rules";
import type { FaceSignal } from "../../src/battlezone/detect/readers/face-signal";
import { PoseCall } from "../../src/battlezone/detect/readers/PoseCall";
import { PoseMarks } from "../../src/battlezone/detect/readers/PoseMarks";
import { PoseWatch } from "../../src/battlezone/detect/readers/PoseWatch";
import { ReadGauges } from "../../src/battlezone/detect/readers/ReadGauges";
import { ReadyLamp } from "../../src/battlezone/detect/readers/ReadyLamp";
import { createSight } from "../../src/battlezone/detect/readers/sight";
import { tellPlayer } from "../../src/battlezone/detect/readers/tell-player";
import { useHeldLevels } from "../../src/battlezone/detect/readers/use-held-levels";
import { ZoneFaceLandmarker } from "../../src/battlezone/detect/readers/ZoneReaders";
import { attachFrameTap } from "../../src/platform/battlezone/frame-tap";
import { pulseRep } from "../../src/platform/battlezone/speech";
import { useStore, useStoreText } from "../../src/platform/store";
import { ChoiceChips } from "../../src/ui/glow/ChoiceChips";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { Text } from "../../src/ui/text";
import { cameraPlayer } from "../camera/camera-player";
import { BeforeCamera } from "../host/BeforeCamera";
import { phone } from "../phone";
import type { BenchParts } from "./bench-part";

/** The visitor's camera where it is wanted, else an empty picture for the scripted players. */
const openCamera = (isOwn: boolean): Promise<MediaStream> =>
  isOwn
    ? navigator.mediaDevices.getUserMedia({ video: true })
    : Promise.resolve(document.createElement("canvas").captureStream());

/** The camera's picture, through which the detector looks. */
function Camera() {
  const isOwn = useStore(cameraPlayer).name === "My camera";
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    let close = () => {};
    let isOver = false;
    void openCamera(isOwn).then((stream) => {
      const [track] = stream.getVideoTracks();
      if (isOver || !track) return track?.stop();
      const detach = attachFrameTap(track);
      close = () => {
        detach();
        track.stop();
      };
      if (video.current) video.current.srcObject = stream;
    });
    return () => {
      isOver = true;
      close();
    };
  }, [isOwn]);
  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{ width: "100%", height: "100%", objectFit: "cover", transform: "scaleX(-1)" }}
    />
  );
}

const LIFT_CHOICES = ALL_LIFTS.map((id) => ({ id, label: fightLabel(id) }));

function BodyGame() {
  const [sight] = useState(createSight);
  const [fightType, setFightType] = useState("squat");
  const [count, setCount] = useState(0);
  const line = useStoreText(sight, (seen) => tellPlayer(seen, fightType).line ?? "");
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.picture}>
        <Camera />
        <PoseMarks sight={sight} isMirrored />
        <View style={styles.call}>
          <PoseCall sight={sight} fightType={fightType} />
        </View>
        <View style={styles.lamp}>
          <ReadyLamp sight={sight} />
        </View>
        <Text aria-label="Reps" style={styles.count}>
          {count}
        </Text>
      </View>
      <Text role="status" style={styles.line}>
        {line || "All is well"}
      </Text>
      <PoseWatch
        fightType={fightType}
        isActive
        isCounting
        sight={sight}
        onRep={() => {
          pulseRep();
          setCount((before) => before + 1);
        }}
      />
      <ChoiceChips
        choices={LIFT_CHOICES}
        chosen={fightType}
        onChoose={(lift) => {
          setFightType(lift);
          setCount(0);
        }}
      />
      <GlowButton label="Allow the camera" onPress={() => void askCamera()} />
      <BeforeCamera reach={(act) => act(phone)} />
    </ScrollView>
  );
}

const FACE_CHOICES = (Object.keys(FACE_RULES) as FaceMode[]).map((id) => ({
  id,
  label: ZONE_GAMES[id].label,
}));

function FaceGame() {
  const [mode, setMode] = useState<FaceMode>("blink");
  const [signal, setSignal] = useState<Partial<FaceSignal>>({});
  const [count, setCount] = useState(0);
  const { shown, take } = useHeldLevels();
  const { gauge, sign } = FACE_RULES[mode];
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.picture}>
        <Camera />
        <Text aria-label="Seen" style={styles.count}>
          {count}
        </Text>
      </View>
      {shown && gauge && <ReadGauges shown={shown} game={gauge} />}
      <Text role="status" style={styles.line}>
        {signal.issue || "All is well"}
      </Text>
      <Text style={styles.line}>{signal.detail}</Text>
      <ZoneFaceLandmarker
        isActive
        mode={mode}
        onNote={({ text }) => setSignal({ issue: text })}
        onFrame={(next) => {
          setSignal(next);
          take(next.meters ?? null);
          if (next[sign]) setCount((seen) => seen + 1);
        }}
      />
      <ChoiceChips
        choices={FACE_CHOICES}
        chosen={mode}
        onChoose={(game) => {
          setMode(game);
          setCount(0);
        }}
      />
      <GlowButton label="Allow the camera" onPress={() => void askCamera()} />
      <BeforeCamera reach={(act) => act(phone)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  picture: {
    aspectRatio: 9 / 16,
    borderRadius: 24,
    overflow: "hidden",
    backgroundColor: stan.page,
  },
  call: { position: "absolute", top: 64, right: 12, left: 12 },
  lamp: { position: "absolute", left: 12, top: 64 },
  count: { position: "absolute", left: 20, bottom: 12, color: stan.ink, fontSize: 48 },
  line: { color: stan.ink, fontSize: 16 },
});

export const eyeParts: BenchParts = {
  "A body game": BodyGame,
  "A face game": FaceGame,
};
