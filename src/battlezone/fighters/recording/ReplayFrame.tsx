import { StyleSheet, View } from "react-native";
import { Recording } from "../../../platform/clips/recording";
import type { ReplayCue } from "../../../services/rooms/zone-replay";
import { CalmButton } from "../../../ui/CalmButton";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowText } from "../../../ui/glow/glow-look";
import { LineIcon } from "../../../ui/LineIcon";
import { disc } from "../../../ui/look/disc";
import { NewsView } from "../../../ui/NewsView";
import { Text } from "../../../ui/text";
import { RoomMark } from "../../core/look/RoomMark";
import { stan } from "../../core/look/stan";
import type { usePlayback } from "./use-playback";

interface ReplayFrameProps {
  playback: ReturnType<typeof usePlayback>;
  /** There is a video. */
  canPlay: boolean;
  /** What is being said. */
  cues: readonly ReplayCue[];
}

/** Of its width to its height. */
export const PORTRAIT = 9 / 16;

/** The video in its portrait frame, or what stands in its place. */
export function ReplayFrame({ playback, canPlay, cues }: ReplayFrameProps) {
  const { playing, hasFailed, play, events } = playback;
  return (
    <View style={styles.frame}>
      {playing ? (
        <>
          <Recording uri={playing} {...events} />
          <Cues cues={cues} />
        </>
      ) : hasFailed ? (
        <Waiting mark="failed" title="Could not play" text="this recording could not play" />
      ) : canPlay ? (
        <CalmButton aria-label="Play recording" onPress={play} style={styles.middle}>
          <View style={styles.disc}>
            <LineIcon path="M9 6.5v11l9-5.5z" size={32} color={homeOnGlow.plate} />
          </View>
          <Text style={glowText.label}>Play</Text>
        </CalmButton>
      ) : (
        <Waiting mark="quiet" title="On its way" text="The recording lands in this frame." />
      )}
    </View>
  );
}

interface WaitingProps {
  mark: "failed" | "quiet";
  title: string;
  text: string;
}

const Waiting = ({ mark, title, text }: WaitingProps) => (
  <NewsView news={mark === "failed" ? `${title}. ${text}` : ""} style={styles.middle}>
    <View>
      <RoomMark label={mark} tone={mark} />
    </View>
    <Text style={glowText.title}>{title}</Text>
    <Text style={styles.text}>{text}</Text>
  </NewsView>
);

const Cues = ({ cues }: Pick<ReplayFrameProps, "cues">) => (
  <View style={styles.cues}>
    {cues.map(({ name, text }, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: somebody may say the same twice at once
      <Text key={place} style={styles.cue}>
        <Text style={[styles.name, place > 0 && styles.later]}>{name}</Text> {text}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    aspectRatio: PORTRAIT,
    overflow: "hidden",
    borderRadius: 16,
    backgroundColor: stan.page,
  },
  middle: { flex: 1, alignItems: "center", justifyContent: "center", gap: 10, padding: 20 },
  disc: { ...disc(64), backgroundColor: homeOnGlow.ink },
  text: { ...glowText.lede, textAlign: "center" },
  // Above the video's controls, which take the touches.
  cues: {
    position: "absolute",
    right: 8,
    bottom: 72,
    alignItems: "flex-end",
    gap: 4,
    maxWidth: "58%",
    pointerEvents: "none",
  },
  cue: {
    ...glowText.caption,
    overflow: "hidden",
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 14,
    color: stan.ink,
    backgroundColor: homeOnGlow.plate,
  },
  name: { ...glowText.label, fontSize: 12, lineHeight: 16, color: stan.ink },
  later: { color: stan.muted },
});
