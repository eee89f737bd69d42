/*
 * Shows a row of game chips, the story of the chosen game and a note below it. Two pieces of state
 * drive the page: the story on show and the target of the last action pressed. A chip replaces the
 * first and clears the second; the story's action only fills the second, so nothing is really
 * opened here. The story is keyed by its id, so another choice mounts it anew instead of carrying
 * over its progress.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { homeGlowCardPlate, homeOnGlow } from "../../../ui/glow/glow";
import { glowLook } from "../../../ui/glow/glow-look";
import { HomeGlowFill } from "../../../ui/glow/HomeGlowFill";
import { homeDisplayFace, homeUiFace } from "../../../ui/look/home-look";
import { PageTitle } from "../../../ui/PageTitle";
import { Text } from "../../../ui/text";
import { TutorialStory } from "../../../ui/tutorials/TutorialStory";
import { fightLabel, isLift } from "../lifts";
import { zoneGameLabel } from "../zone-games";
import { GAME_STORIES, GAME_STORY_ORDER, squatPracticeStory } from "./game-stories";

/** A page on which every game's story can be tried. */
export function TutorialPreview() {
  // The chosen game is not kept apart: a chip is selected when its game equals
  // `story.action.target`. A story whose target differed from its key in `GAME_STORIES` would
  // leave its chip unmarked.
  const [story, setStory] = useState(squatPracticeStory);
  // Empty until an action is pressed, which brings back the note's standing text.
  const [opened, setOpened] = useState("");
  return (
    <View style={styles.page}>
      <HomeGlowFill />
      <PageTitle style={styles.title}>Practice zone</PageTitle>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.games}
        contentContainerStyle={styles.chips}
      >
        {GAME_STORY_ORDER.map((game) => (
          <GameChip
            key={game}
            label={isLift(game) ? fightLabel(game) : zoneGameLabel(game)}
            selected={game === story.action.target}
            onPress={() => {
              // Without this the note would go on naming the game opened before.
              setOpened("");
              setStory(GAME_STORIES[game]);
            }}
          />
        ))}
      </ScrollView>
      <TutorialStory
        key={story.id}
        story={story}
        bannerHeight={210}
        bannerStyle={styles.banner}
        presentation="inline"
        onAction={setOpened}
      />
      <View style={styles.note}>
        <Text style={styles.noteText}>
          {opened ? `Opens ${opened} practice.` : "One clip. The explanation sits at the bottom."}
        </Text>
      </View>
    </View>
  );
}

interface GameChipProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

/**
 * Holds no state of its own. The `hitSlop` of 4 makes the 36 points of height 44 to the touch, and
 * uses up the gap of 8 between two chips without overlapping.
 */
function GameChip({ label, selected, onPress }: GameChipProps) {
  return (
    <CalmButton
      aria-selected={selected}
      hitSlop={4}
      onPress={onPress}
      style={[styles.chip, selected && styles.selectedChip]}
    >
      <Text style={[styles.chipLabel, selected && styles.selectedChipLabel]}>{label}</Text>
    </CalmButton>
  );
}

/**
 * The row of games neither grows nor shrinks, since a scroll view would otherwise share the
 * column's free height with the story. Its 64 points leave 14 above and below a chip, enough for
 * the `hitSlop`. The selected styles name only colours and must come after the base ones to win.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  title: {
    ...homeDisplayFace(),
    marginTop: 12,
    marginHorizontal: 20,
    fontSize: 28,
    lineHeight: 32,
    color: homeOnGlow.ink,
  },
  games: { flexGrow: 0, flexShrink: 0, height: 64, marginTop: 14 },
  chips: { alignItems: "center", gap: 8, paddingHorizontal: 20 },
  chip: {
    justifyContent: "center",
    height: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: homeGlowCardPlate,
  },
  selectedChip: { backgroundColor: homeOnGlow.ink },
  chipLabel: { ...homeUiFace("600"), fontSize: 13, color: homeOnGlow.ink },
  selectedChipLabel: { color: homeOnGlow.plate },
  banner: { marginTop: 16, marginHorizontal: 20 },
  note: { ...glowLook.plate, marginTop: 14, marginHorizontal: 20 },
  noteText: { ...homeUiFace("400"), fontSize: 14, lineHeight: 20, color: homeOnGlow.muted },
});
