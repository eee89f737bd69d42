import { analyzing } from "./analyzing.mjs";
import { blink } from "./blink.mjs";
import * as brand from "./brand.mjs";
import { collecting } from "./collecting.mjs";
import { gathering } from "./gathering.mjs";
import { heroBanner } from "./hero-banner.mjs";
import { jack } from "./jack.mjs";
import { knees } from "./knees.mjs";
import { laugh } from "./laugh.mjs";
import { look } from "./look.mjs";
import { pasta } from "./pasta.mjs";
import { portraits, WORKOUT, workouts } from "./portraits.mjs";
import { room } from "./room.mjs";
import { savedShare } from "./saved-share.mjs";
import { centred, closeUp } from "./scene.mjs";
import { squat } from "./squat.mjs";
import * as staring from "./staring.mjs";
import { SECONDS, writerActivity } from "./writer-activity.mjs";
import { writing } from "./writing.mjs";

const games = { squat, knees, jack, blink, laugh, look };

/** Every picture of the app: its file, its width and height in pixels, and its drawing. */
export const pictures = [
  ["brand/app-icon.png", 512, 512, brand.iconSquare],
  ["brand/icon-home-glow.png", 400, 400, brand.iconSquare],
  ["brand/icon-rounded-red.png", 512, 512, brand.iconRoundedRed],
  ["brand/icon-rounded-dark.png", 512, 512, brand.iconRoundedDark],
  ["brand/icon-rounded-light.png", 512, 512, brand.iconRoundedLight],
  ["brand/icon-circle.png", 512, 512, brand.iconCircle],
  ["brand/mark-home-glow.png", 400, 400, brand.markOnDark],
  ["brand/wordmark.png", 660, 216, brand.wordmarkOnLight],
  ["brand/wordmark-dark.png", 660, 216, brand.wordmarkOnDark],
  ["brand/logo-master.png", 1720, 360, brand.logo],
  ["brand/logo-stacked.png", 1320, 960, brand.logoStacked],
  ["brand/login-banner.png", 1200, 480, brand.loginBanner],
  ["brand/kiru-chat-hero-banner.jpg", 1200, 675, heroBanner],
  ...Object.entries(games).flatMap(([name, drawing]) => [
    [`games/${name}.jpg`, 1170, 1266, drawing],
    [`games/cards/${name}.jpg`, 450, 306, closeUp(drawing)],
  ]),
  ...Object.entries({ squat, blink, laugh }).map(([name, drawing]) => [
    `games/reel/${name}.jpg`,
    1170,
    1266,
    centred(drawing),
  ]),
  ["places/cover.jpg", 450, 306, closeUp(room)],
  ["saves/pasta.jpg", 200, 200, pasta],
  ["saves/saved-share.jpg", 1040, 468, savedShare],
  ["stories/writing.jpg", 1170, 1266, writing],
  ["stories/analyzing.jpg", 1170, 1266, analyzing],
  ["stories/collecting.jpg", 1170, 1266, collecting],
  ["stories/gathering.jpg", 1170, 1266, gathering],
  ...portraits.map((drawing, at) => [`portraits/portrait-${at + 1}.jpg`, 512, 512, drawing]),
];

/**
 * Every clip of the app: its files without their endings, its width and height in pixels, its length
 * in seconds, and its drawing at a time.
 */
export const clips = [["clips/writer-activity", 1080, 1620, SECONDS, writerActivity]];

/** The same of the clips that the local server has, with what is heard, as a formula of ffmpeg. */
export const recordings = [
  [
    "../../preview/public/recordings/staring-contest",
    360,
    640,
    staring.SECONDS,
    staring.contest,
    staring.SOUND,
  ],
];

/** The same of what the local server shows in live rooms, of those who act by themselves. */
export const films = workouts.map((drawing, at) => [
  `../../server/live/films/workout-${at + 1}`,
  360,
  480,
  WORKOUT,
  drawing,
]);
