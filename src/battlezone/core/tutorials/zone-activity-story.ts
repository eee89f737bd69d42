import squat from "../../../assets/games/squat.jpg";
import { activityStory } from "../../../ui/tutorials/activity-story";

/** What Vazuva Vive is for. */
export const zoneActivityStory = activityStory({
  id: "zone-activity",
  bannerTitle: "How the zone works",
  target: "zone",
  poster: squat,
  title: "Fight, practice, and follow",
  body: "Open a fight, practice a move, then find a fighter.",
});
