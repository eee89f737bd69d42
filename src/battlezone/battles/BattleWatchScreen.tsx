import { useEffect, useEffectEvent, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useStore } from "../../platform/store";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { bannerCopy, statusSentence } from "../core/battle-copy";
import { type Battle, battleToken, loadBattle, reportBattle } from "../core/battles-client";
import { useLiveRecord } from "../core/live/use-live-record";
import { ZoneReport } from "../core/look/ZoneReport";
import { useSecondsLeft } from "../core/use-seconds-left";
import type { VideoTile } from "../detect/room/live-room.types";
import { ZoneRoom } from "../detect/room/ZoneRoom";
import { ZoneVideo } from "../detect/room/ZoneVideo";

interface BattleWatchScreenProps {
  session: Session;
  battle: Battle;
  /** The server has told more of it. */
  onChange: (battle: Battle) => void;
  onBack: () => void;
}

/** How often a fight is asked for: every second while it counts. */
function pauseOf({ status, fight }: Battle): number | null {
  if (status === "ended") return null;
  return fight.phase === "check" || fight.phase === "live" ? 1000 : 5000;
}

/**
 * A fight, seen and heard by all who are in it. Counting reps, backing a fighter and the chat aren't
 * built yet: the page says so.
 */
export function BattleWatchScreen(props: BattleWatchScreenProps) {
  const { session, battle: first, onChange, onBack } = props;
  const read = () => loadBattle(session, first.id);
  const { value: battle, failure } = useLiveRecord(first, read, pauseOf);
  const [mediaError, setMediaError] = useState("");

  const tell = useEffectEvent(onChange);
  useEffect(() => tell(battle), [battle]);

  const error = useStore(failure);
  const isGone = error instanceof ApiError && error.status === 404;
  const leave = useEffectEvent(onBack);
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);

  const { challenger_name, opponent_name, fight, people } = battle;
  const toStart = useSecondsLeft(battle.starts_at, battle.countdown_seconds);
  const left = useSecondsLeft(fight.clock_ends_at, fight.clock_seconds, fight.phase === "live");
  const speaks = battle.you_are_host || battle.you_are_speaker;
  const nameOf = (tile: VideoTile) =>
    people.find((person) => person.identity === tile.id)?.display_name ?? "Listener";
  return (
    <View style={styles.page}>
      <GlowHeader title={`${challenger_name} · ${opponent_name}`} onBack={onBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={glowLook.card}>
          {fight.phase === "settled" && <Text style={glowText.headline}>{bannerCopy(battle)}</Text>}
          <Text role="status" style={glowText.line}>
            {statusSentence(battle, toStart, left)}
          </Text>
        </View>
        <ErrorNote error={mediaError} />
        {battle.status !== "ended" && (
          <ZoneRoom
            roomId={battle.id}
            isActive={battle.you_are_inside}
            loadToken={() => battleToken(session, battle.id)}
            mic={speaks}
            camera={speaks}
            onMediaError={setMediaError}
          >
            {(tiles, { flip, isFront }) => (
              <>
                <View style={styles.tiles}>
                  {tiles.map((tile) => (
                    <View key={tile.id} style={styles.tile}>
                      <ZoneVideo track={tile.track} mirror={tile.mirror} style={styles.video} />
                      <Text numberOfLines={1} style={glowText.caption}>
                        {nameOf(tile)}
                      </Text>
                    </View>
                  ))}
                </View>
                {tiles.some(({ local }) => local) && (
                  <GlowButton
                    label={isFront ? "Back" : "Front"}
                    aria-label={`Switch to the ${isFront ? "back" : "front"} camera`}
                    onPress={flip}
                  />
                )}
              </>
            )}
          </ZoneRoom>
        )}
        <EmptyNote
          title="Only the picture and the sound"
          text="Counting reps, backing a fighter and the chat aren't built yet."
        />
        <ZoneReport onSend={(reason, note) => reportBattle(session, battle.id, reason, note)} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, padding: 20 },
  tiles: { flexDirection: "row", flexWrap: "wrap", margin: -6 },
  tile: { width: "50%", padding: 6, gap: 4 },
  video: { aspectRatio: 3 / 4, borderRadius: 18, backgroundColor: "#000000" },
});
