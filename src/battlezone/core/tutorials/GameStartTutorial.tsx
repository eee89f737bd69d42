import { useEffect, useEffectEvent, useRef, useState } from "react";
import { FullScreenTutorial } from "../../../ui/tutorials/FullScreenTutorial";
import { gameTutorialHidden, hideGameTutorial } from "../../../ui/tutorials/tutorial-memory";
import { gameStory } from "./game-stories";

interface GameStartTutorialProps {
  gameId: string;
  /** Called once for each game: when the user leaves its story, or as soon as none is to be shown. */
  onDone: () => void;
}

/** Explains a game before it starts, unless the user asked not to see that again. */
export function GameStartTutorial(props: GameStartTutorialProps) {
  return <GameStart key={props.gameId} {...props} />;
}

function GameStart({ gameId, onDone }: GameStartTutorialProps) {
  const story = gameStory(gameId);
  const [shown, setShown] = useState(false);
  const done = useRef(false);

  const finish = () => {
    if (done.current) return;
    done.current = true;
    setShown(false);
    onDone();
  };
  const begin = useEffectEvent((hidden: boolean) => {
    if (hidden) finish();
    else setShown(true);
  });
  const hasStory = story !== null;
  useEffect(() => {
    let waiting = true;
    if (!hasStory) begin(true);
    else gameTutorialHidden(gameId).then((hidden) => waiting && begin(hidden));
    return () => {
      waiting = false;
    };
  }, [gameId, hasStory]);

  if (!story || !shown) return null;
  return (
    <FullScreenTutorial
      story={{ ...story, action: { label: "Continue", target: gameId } }}
      loop
      quietLabel="Don't show again"
      onAction={finish}
      onQuiet={() => {
        hideGameTutorial(gameId);
        finish();
      }}
      onClose={finish}
    />
  );
}
