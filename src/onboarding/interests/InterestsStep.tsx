import { useRef } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import type { Session } from "../../services/http/session";
import { INTEREST_ROOMS_MIN_SELECT } from "../../services/rooms/interest-rooms";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeDisplayFace } from "../../ui/look/home-look";
import { geometry } from "../../ui/look/metrics";
import { PageTitle } from "../../ui/PageTitle";
import { Text } from "../../ui/text";
import { ContinueButton } from "../ContinueButton";
import { InterestTile } from "./InterestTile";
import { pickHint } from "./interest-picks";
import { useInterestRooms } from "./use-interest-rooms";

interface InterestsStepProps extends Session {
  /** How many rooms it takes to go on, where there are as many. */
  minSelect?: number;
  /** Called once the user is in all the rooms that they picked. */
  onFinished: () => void;
  /** Called instead when there is no telling which rooms there are: that must keep nobody out. */
  onPutOff: () => void;
}

/** Has the user pick the rooms that match their interests, and joins them. */
export function InterestsStep({
  minSelect = INTEREST_ROOMS_MIN_SELECT,
  onFinished,
  onPutOff,
  ...session
}: InterestsStepProps) {
  const { rooms, isUnknown, needed, picked, loading, joining, message, load, join, toggle } =
    useInterestRooms(session, minSelect);
  const body = useRef<ScrollView>(null);

  async function finish() {
    if (isUnknown) onPutOff();
    else if (await join()) onFinished();
    // The reason stands above the rooms.
    else body.current?.scrollTo({ y: 0, animated: false });
  }

  return (
    <View style={styles.page}>
      <PageTitle style={styles.title}>Your interests</PageTitle>
      <ScrollView ref={body} contentContainerStyle={styles.body}>
        <View style={glowLook.plate}>
          <Text style={glowText.title}>What are you into?</Text>
          {needed > 0 && (
            <Text style={glowText.lede}>
              Pick at least {needed === 1 ? "1 room" : `${needed} rooms`}. We add you so Finds and
              chats match what you care about.
            </Text>
          )}
        </View>
        {loading && <ActivityIndicator size="large" color={homeOnGlow.ink} />}
        {/* With rooms to pick from there is something else to do. */}
        <ErrorNote error={message} onTryAgain={rooms.length === 0 ? load : undefined} />
        <View style={styles.grid}>
          {rooms.map((room) => (
            <InterestTile
              key={room.id}
              room={room}
              selected={picked.includes(room.id)}
              onPress={() => toggle(room.id)}
            />
          ))}
        </View>
      </ScrollView>
      <View style={styles.footer}>
        {needed > 0 && (
          <Text accessibilityLiveRegion="polite" style={styles.hint}>
            {pickHint(picked.length, needed)}
          </Text>
        )}
        <ContinueButton
          disabled={picked.length < needed || joining}
          progress={joining ? "Joining…" : undefined}
          onPress={finish}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: {
    ...homeDisplayFace(),
    fontSize: 32,
    lineHeight: 36,
    letterSpacing: -0.8,
    paddingHorizontal: geometry.screenPadding,
    paddingVertical: 12,
    color: homeOnGlow.ink,
  },
  body: { gap: 12, paddingHorizontal: geometry.screenPadding, paddingBottom: 24 },
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 12 },
  footer: { gap: 8, paddingHorizontal: geometry.screenPadding, paddingTop: 12, paddingBottom: 8 },
  hint: {
    ...glowLook.tag,
    alignSelf: "center",
    fontSize: 14,
    lineHeight: 20,
    textAlign: "center",
    color: homeOnGlow.ink,
  },
});
