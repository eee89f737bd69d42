/*
 * Shows tutorials in five settings: two stories of its own as TutorialStory, one of them again in
 * a TutorialGuide above a list, the explanation before a game, and TutorialPreview in a clipped
 * box. The stories are plain data, built once. Only GameStart keeps state here, which decides
 * whether its tutorial is there at all.
 */
import { useState } from "react";
import { View } from "react-native";
import jack from "../../src/assets/games/jack.jpg";
import knees from "../../src/assets/games/knees.jpg";
import squat from "../../src/assets/games/squat.jpg";
import { GameStartTutorial } from "../../src/battlezone/core/tutorials/GameStartTutorial";
import { TutorialPreview } from "../../src/battlezone/core/tutorials/TutorialPreview";
import { BoardButton } from "../../src/ui/board/BoardButton";
import { useBoard } from "../../src/ui/board/board-theme";
import { EmptyNote } from "../../src/ui/glow/EmptyNote";
import { HOME_GLOW_CANVAS } from "../../src/ui/glow/glow";
import { Text } from "../../src/ui/text";
import { TUTORIAL_PLACEHOLDER_VIDEO } from "../../src/ui/tutorials/placeholder-clip";
import type { Story } from "../../src/ui/tutorials/story";
import { TutorialGuide } from "../../src/ui/tutorials/TutorialGuide";
import { TutorialStory } from "../../src/ui/tutorials/TutorialStory";

/**
 * Each slide is placed differently: the first names no placement, the second takes the middle and
 * the third the bottom. The last also sets its own duration of 6, against the story's
 * imageDuration of 3.
 */
const pictures: Story = {
  id: "catalogue-pictures",
  bannerTitle: "Three games to warm up with",
  action: { label: "Start", target: "warm-up" },
  imageDuration: 3,
  slides: [
    { id: "squat", media: { type: "image", source: squat }, title: "Squats", body: "At the top." },
    {
      id: "knees",
      media: { type: "image", source: knees },
      title: "High knees",
      body: "In the middle, centred.",
      placement: "middle",
      align: "center",
    },
    {
      id: "jack",
      media: { type: "image", source: jack },
      title: "Jumping jacks",
      body: "At the bottom, for six seconds.",
      placement: "bottom",
      duration: 6,
    },
  ],
};

/**
 * Used twice. The guide spreads it under a new id and title, so the two share slides and action
 * but not an id.
 */
const clip: Story = {
  id: "catalogue-clip",
  bannerTitle: "A clip that plays in its banner",
  action: { label: "Continue", target: "" },
  slides: [
    {
      id: "move",
      media: { type: "video", source: { uri: TUTORIAL_PLACEHOLDER_VIDEO }, poster: squat },
      title: "With sound",
      sound: true,
      placement: "bottom",
    },
  ],
};

function GameStart() {
  // Goes from "not started" to "explained" on the press, and to "playing" when the tutorial calls
  // onDone. The text shows this value as it is.
  const [state, setState] = useState("not started");
  // The tutorial is mounted only while the state is "explained", so onDone removes it, and another
  // press of the button mounts a fresh one.
  return (
    <View style={{ gap: 12 }}>
      <BoardButton label="Start blinking" onPress={() => setState("explained")} />
      <Text style={{ color: useBoard().ink }}>{state}</Text>
      {state === "explained" && (
        <GameStartTutorial gameId="blink" onDone={() => setState("playing")} />
      )}
    </View>
  );
}

export const tutorialSpecimens = [
  { title: "Pictures", node: <TutorialStory story={pictures} /> },
  {
    title: "A clip, playing, and repeated in full",
    node: <TutorialStory story={clip} bannerPlaying loop />,
  },
  {
    title: "At the top of a list, beside its first row once folded",
    node: (
      <TutorialGuide
        story={{ ...clip, id: "catalogue-guide", bannerTitle: "What this list is for" }}
      >
        <EmptyNote title="The list" />
      </TutorialGuide>
    ),
  },
  { title: "Before a game", node: <GameStart /> },
  {
    title: "Every game's story",
    node: (
      <View style={{ height: 480, overflow: "hidden", backgroundColor: HOME_GLOW_CANVAS }}>
        <TutorialPreview />
      </View>
    ),
  },
];
