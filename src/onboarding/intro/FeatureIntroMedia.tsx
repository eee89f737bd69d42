import { AnalyzerIntro } from "./AnalyzerIntro";
import { CreatorIntro } from "./CreatorIntro";
import type { IntroEntry } from "./feature-intro";
import { GameReel } from "./GameReel";
import type { MediaMotion } from "./media-motion";
import { SuggestIntro } from "./SuggestIntro";
import { WriterClip } from "./WriterClip";

interface FeatureIntroMediaProps extends MediaMotion {
  id: IntroEntry["id"];
}

export function FeatureIntroMedia({ id, ...motion }: FeatureIntroMediaProps) {
  switch (id) {
    case "creator":
      return <CreatorIntro {...motion} />;
    case "analyzer":
      return <AnalyzerIntro {...motion} />;
    case "writer":
      return <WriterClip {...motion} />;
    case "suggest":
      return <SuggestIntro {...motion} />;
    default:
      return <GameReel {...motion} />;
  }
}
