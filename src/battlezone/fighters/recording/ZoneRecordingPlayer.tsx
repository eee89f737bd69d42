import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { usePageHeight } from "../../../ui/use-page-height";
import { clock } from "../../../words/clock";
import { isolated } from "../../../words/isolated";
import { RoomMark } from "../../core/look/RoomMark";
import { stan } from "../../core/look/stan";
import { ReplayBoard } from "./ReplayBoard";
import { PORTRAIT, ReplayFrame } from "./ReplayFrame";
import { cuesAt, fightAt, peopleAt } from "./replay-timeline";
import { usePlayback } from "./use-playback";
import { type KnownReplay, type LoadReplay, useReplay } from "./use-replay";

interface ZoneRecordingPlayerProps {
  recording: KnownReplay;
  /** One and the same for as long as it shows: it is asked again when it changes. */
  loadReplay?: LoadReplay;
  /** Without waiting for a press. */
  startPlaying?: boolean;
}

/** The video of a private zone or a fight, with what was said over it and who was there below. */
export const ZoneRecordingPlayer = (props: ZoneRecordingPlayerProps) => (
  // Another recording begins anew.
  <Player key={props.recording.zoneId} {...props} />
);

function Player({ recording, loadReplay, startPlaying = false }: ZoneRecordingPlayerProps) {
  const replay = useReplay(recording, loadReplay);
  const playback = usePlayback(replay.url, startPlaying, replay.askAgain);
  const { position, length } = playback;
  const people = peopleAt(replay.people, position);
  // Across a wide screen a portrait video would be higher than what a thread shows at once.
  const maxWidth = Math.max(LEAST_WIDTH, usePageHeight() * THREAD_OF_PAGE * PORTRAIT);
  const title =
    people.length > 0 ? `${isolated(replay.zoneName)} · ${people.length}` : replay.zoneName;
  return (
    <View role="region" aria-label="Zone recording" style={styles.player}>
      <View style={[glowLook.card, styles.card]}>
        <View style={styles.caption}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <View>
            <RoomMark label="replay" tone="quiet" />
          </View>
        </View>
        <View style={[styles.frame, { maxWidth }]}>
          <ReplayFrame
            playback={playback}
            canPlay={replay.url !== ""}
            cues={cuesAt(replay.messages, position)}
          />
        </View>
        <ReplayBoard people={people} fight={fightAt(replay.fights, position)} />
      </View>
      <View style={[glowLook.tag, styles.meta]}>
        {length !== undefined && <Text style={styles.length}>{clock(Math.round(length))}</Text>}
        <Text style={glowText.caption}>sent when the zone ended</Text>
      </View>
    </View>
  );
}

/** How much of a page's height its header and its field leave to the thread. */
const THREAD_OF_PAGE = 0.65;
/** What stands in the video's place needs so much. */
const LEAST_WIDTH = 240;

const styles = StyleSheet.create({
  player: { gap: 6, width: "100%" },
  card: { gap: 10, padding: 12 },
  caption: { ...glowLook.row, justifyContent: "space-between" },
  title: { ...glowText.label, flexShrink: 1 },
  frame: { alignSelf: "center", width: "100%" },
  meta: { flexDirection: "row", gap: 8 },
  length: { ...glowText.caption, color: stan.lime },
});
