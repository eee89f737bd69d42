import analyzing from "../../assets/stories/analyzing.jpg";
import collecting from "../../assets/stories/collecting.jpg";
import { activityStory } from "../../ui/tutorials/activity-story";

export const contentActivityStory = activityStory({
  id: "content-activity",
  bannerTitle: "How content works",
  target: "content",
  poster: analyzing,
  title: "Analyze, write, and keep",
  body: "Pull captions from a clip, fix a line, then save the find on a shelf.",
});

export const collectionsActivityStory = activityStory({
  id: "collections-activity",
  bannerTitle: "How a collection works",
  target: "collections",
  poster: collecting,
  title: "Keep it on a shelf",
  body: "Save a find, drop it in a collection, and open the stack again later.",
});
