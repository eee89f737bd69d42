/** The pages of the intro, in order: one for each feature of the app. */
export const FEATURE_INTRO = [
  {
    id: "creator",
    kicker: "Content creator",
    title: "Turn a clip into a post",
    body: "A clip from your camera uploads. Then you get hooks, a caption, a cover line, a fix, and trending hashtags.",
  },
  {
    id: "analyzer",
    kicker: "Content analyzer",
    title: "See what the clip is doing",
    body: "The clip is read. Then you get the hook, the pace, the ask, what works, and the one fix.",
  },
  {
    id: "writer",
    kicker: "Content writer",
    title: "Clean the line, then send it",
    body: "Fix the grammar, rewrite it, translate it, or make it sound like you wrote it.",
  },
  {
    id: "suggest",
    kicker: "Suggest",
    title: "A reply that sounds like you",
    body: "The chat is already open. Then you get a few lines you might actually send.",
  },
  {
    id: "games",
    kicker: "Live games",
    title: "Play it on camera",
    body: "Practice a squat, or hold a straight face. Or step into a fight that is already going.",
  },
] as const;

export type IntroEntry = (typeof FEATURE_INTRO)[number];
