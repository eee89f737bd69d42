import poster from "../../assets/stories/writing.jpg";
import { activityStory } from "../../ui/tutorials/activity-story";

/** Explains what the writer's tools are for. */
export const writerActivityStory = activityStory({
  id: "writer-activity",
  bannerTitle: "How writing works",
  target: "write",
  poster,
  title: "Fix the line, then send it",
  body: "Write a line, then grammar, rewrite, or translate it before you send.",
});
