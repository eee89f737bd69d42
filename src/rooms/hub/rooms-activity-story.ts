import gathering from "../../assets/stories/gathering.jpg";
import { activityStory } from "../../ui/tutorials/activity-story";

export const roomsActivityStory = activityStory({
  id: "rooms-activity",
  bannerTitle: "How a room works",
  target: "rooms",
  poster: gathering,
  title: "Chat, share, and play",
  body: "Talk in the room, pass a find, then start a game together.",
});
