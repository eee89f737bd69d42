import poster from "../../assets/stories/writing.jpg";
import { TUTORIAL_PLACEHOLDER_VIDEO } from "../../ui/tutorials/game-stories";
import type { Story } from "../../ui/tutorials/story";

/** Explains what the writer's tools are for. */
export const writerActivityStory: Story = {
  id: "writer-activity",
  bannerTitle: "How writing works",
  action: { label: "Continue", target: "write" },
  slides: [
    {
      id: "move",
      media: { type: "video", source: { uri: TUTORIAL_PLACEHOLDER_VIDEO }, poster },
      title: "Fix the line, then send it",
      body: "Write a line, then grammar, rewrite, or translate it before you send.",
      placement: "bottom",
      align: "left",
      sound: false,
    },
  ],
};
